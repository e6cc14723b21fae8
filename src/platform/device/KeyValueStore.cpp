/*
 * Keeps a map of JSON values in memory and mirrors it to one file. The constructor loads the file,
 * the getters look only at the map, and each setter goes through `set`, which rewrites the whole
 * file when a value has changed.
 */
#include "platform/device/KeyValueStore.h"

#include "base/Log.h"
#include "platform/device/FileUtils.h"

KeyValueStore::KeyValueStore() : KeyValueStore(FileUtils::get().getWritablePath() / "store.json") {}

KeyValueStore::KeyValueStore(std::filesystem::path file) : _file(std::move(file)) {
    const auto text = _file.empty() ? std::nullopt : readFile(_file);
    // A missing file is the normal first run, so it brings no warning.
    if (!text) return;
    if (const auto stored = Json::tryParse(*text); stored && stored->isObject())
        _values.insert(stored->members().begin(), stored->members().end());
    else
        logWarn("{} is damaged; starting with no stored values", _file.string());
}

std::string KeyValueStore::getStringForKey(std::string_view key, std::string_view fallback) const {
    const Json value = find(key);
    return value.isText() ? value.asText() : std::string(fallback);
}

std::int64_t KeyValueStore::getIntegerForKey(std::string_view key, std::int64_t fallback) const {
    const Json value = find(key);
    return value.isInteger() ? value.asInteger() : fallback;
}

bool KeyValueStore::getBoolForKey(std::string_view key, bool fallback) const {
    const Json value = find(key);
    return value.isBool() ? value.asBool() : fallback;
}

Json KeyValueStore::find(std::string_view key) const {
    const auto found = _values.find(key);
    // A missing key gives a null value, which fails the type check of each getter and so leads to
    // its fallback.
    return found == _values.end() ? Json() : found->second;
}

void KeyValueStore::set(std::string_view key, Json value) {
    // Storing an equal value again costs no disk write.
    if (find(key) == value) return;
    _values[std::string(key)] = std::move(value);
    save();
}

void KeyValueStore::save() const {
    if (!_file.empty() && !writeFile(_file, Json::object({_values.begin(), _values.end()}).dump()))
        logError("cannot write {}", _file.string());
}
