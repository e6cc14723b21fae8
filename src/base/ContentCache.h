#pragma once

#include <map>
#include <memory>
#include <string>

#include "base/Context.h"

/// Parsed content: tables, layouts, fonts, animation data. It never changes once built, so the test harness hands one
/// cache to all of its clients. Key an entry by the file's resolved path, so that an updated file is another entry.
class ContentCache : public LazyService<ContentCache> {
public:
    /// The `T` under that key, built by `parse` when there is none. A `parse` that throws caches nothing.
    template <class T, class Parse>
    std::shared_ptr<const T> load(const std::string& key, Parse&& parse) {
        std::shared_ptr<const void> entry = find(typeKey<T>(), key);
        if (!entry) entry = store(typeKey<T>(), key, std::shared_ptr<const T>(new T(parse())));
        return std::static_pointer_cast<const T>(entry);
    }

    std::shared_ptr<const void> find(TypeKey type, const std::string& key) const;
    std::shared_ptr<const void> store(TypeKey type, const std::string& key, std::shared_ptr<const void> entry);

private:
    std::map<std::pair<TypeKey, std::string>, std::shared_ptr<const void>> _entries;
};
