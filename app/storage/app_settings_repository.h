// The stored app-wide settings, one record.
#pragma once

#include "domain/people.h"
#include "storage/app_database.h"
#include "storage/model/people.h"

namespace tarnwick
{

AppSettings toRecord(const AppSettingsModel &entity);
AppSettingsModel toEntity(const AppSettings &settings);

class AppSettingsRepository
{
public:
    explicit AppSettingsRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    /// None before the first save.
    QFuture<std::optional<AppSettings>> readAppSettings();
    /// Over the stored ones, whatever their id.
    QFuture<void> saveAppSettings(const AppSettings &settings);

private:
    AppDatabase &m_database;
};

} // namespace tarnwick
