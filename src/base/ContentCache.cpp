/*
 * Looks up and stores type-erased entries by type and key together, so one file can be cached as
 * several types.
 */
#include "base/ContentCache.h"

std::shared_ptr<const void> ContentCache::find(TypeKey type, const std::string& key) const {
    const auto found = _entries.find({type, key});
    return found == _entries.end() ? nullptr : found->second;
}

// Replaces an existing entry; earlier holders keep theirs.
std::shared_ptr<const void> ContentCache::store(TypeKey type, const std::string& key,
                                                std::shared_ptr<const void> entry) {
    return _entries[{type, key}] = std::move(entry);
}
