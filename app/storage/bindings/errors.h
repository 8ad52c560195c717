// What can go wrong between the application and its store.
#pragma once

#include <stdexcept>

namespace tarnwick
{

/// The file can't be used as asked.
class StoreError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

/// The file isn't what was written.
class DamagedFileError : public StoreError
{
public:
    using StoreError::StoreError;
};

/// A stored value can't be what was written.
class DamagedObjectError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

/// There are several where at most one belongs.
class NotUniqueError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

} // namespace tarnwick
