.pragma library

// The first item below `item` that matches, or null.
function find(item, matches) {
    for (const child of Array.from(item.children)) {
        const found = matches(child) ? child : find(child, matches)
        if (found)
            return found
    }
    return null
}
