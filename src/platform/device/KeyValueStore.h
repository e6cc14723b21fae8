#pragma once

#include <filesystem>

#include "base/Context.h"
#include "base/Json.h"

/// Small values that outlive the run. Every change is on disk when its call returns, and a kill in mid-write leaves the
/// earlier file. A key that is missing, or holds another kind of value, gives the fallback.
class KeyValueStore : public LazyService<KeyValueStore> {
public:
    /// In the writable folder.
    KeyValueStore();
    /// With an empty path the values stay in memory.
    explicit KeyValueStore(std::filesystem::path file);

    std::string getStringForKey(std::string_view key, std::string_view fallback = {}) const;
    std::int64_t getIntegerForKey(std::string_view key, std::int64_t fallback = 0) const;
    bool getBoolForKey(std::string_view key, bool fallback = false) const;

    void setStringForKey(std::string_view key, std::string_view value) { set(key, value); }
    void setIntegerForKey(std::string_view key, std::int64_t value) { set(key, value); }
    void setBoolForKey(std::string_view key, bool value) { set(key, value); }

private:
    Json find(std::string_view key) const;
    void set(std::string_view key, Json value);
    void save() const;

    std::filesystem::path _file;
    std::map<std::string, Json, std::less<>> _values;
};
