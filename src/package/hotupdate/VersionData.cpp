/*
 * Holds the local version record and the server's, decides from the two whether an update is due,
 * and writes the local one back. The local record is read once, from the saved copy or else the
 * packaged one. The comparisons and saves that take over server values need the server's record
 * set beforehand.
 */
#include "package/hotupdate/VersionData.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "package/hotupdate/UpdateStore.h"
#include "platform/device/FileList.h"
#include "platform/device/FileUtils.h"

namespace {

// Stricter than VersionInfo::read, which accepts a record with a `packageVersion` alone: a local
// record that lacks any of these is treated as unusable.
bool isCompleteRecord(const Json& record) {
    const Json& packs = record["extList"];
    return record["packageVersion"].isNumber() && record["fileMapMd5"].isText() && packs.isObject() &&
           std::ranges::all_of(packs.members(), [](const auto& pack) { return pack.second.isText(); });
}

}  // namespace

std::optional<VersionInfo> VersionInfo::read(const Json& record) {
    if (!record["packageVersion"].isNumber()) return std::nullopt;
    VersionInfo info{.packageVersion = toInt(record["packageVersion"].asNumber()),
                     .dirty = record["dirty"] == Json(true)};
    const Json& origin = record["originVersion"];
    // A record that names no origin counts as its own.
    info.originVersion = origin.isNumber() ? toInt(origin.asNumber()) : info.packageVersion;
    if (record["fileMapMd5"].isText()) info.fileMapMd5 = record["fileMapMd5"].asText();
    // Versions are compared as text, so one that is not text is kept in its JSON form: the number
    // 12 becomes "12".
    if (record["extList"].isObject())
        for (const auto& [pack, version] : record["extList"].members())
            info.extList[pack] = version.isText() ? version.asText() : version.dump();
    return info;
}

std::string_view VersionData::getVersionPath() {
    return kVersionRecordName;
}

void VersionData::loadVersion() {
    if (_local || readLocal()) return;
    std::error_code error;
    // The saved record hides the packaged one, so a second read finds the latter only after the
    // removal. If there was nothing to remove, the result would be the same, and the read is left
    // out.
    if (std::filesystem::remove(UpdateStore::installedPath(getVersionPath()), error)) readLocal();
}

bool VersionData::readLocal() {
    const auto path = FileUtils::get().resolve(getVersionPath());
    std::optional<Json> record = path ? Json::tryParse(readFile(*path).value_or("")) : std::nullopt;
    if (!record || !isCompleteRecord(*record)) return false;
    _local = VersionInfo::read(*record);
    _loaded = std::move(*record);
    return true;
}

bool VersionData::checkIsNewest() const {
    require(_server, "checkVersion before");
    if (!_local || _local->dirty) return false;
    // With origin 100 and package 118, a server at 120 means an update, and so does one at 110,
    // since only equality counts above the origin. A server at 90 is older than the installed
    // application, whose resources then count as newest.
    return _server->packageVersion < _local->originVersion || _server->packageVersion == _local->packageVersion;
}

bool VersionData::isExtOutdated(const std::string& pack) const {
    // The first two checks guarantee that both records and both entries exist for the look-ups
    // after them.
    return isExtInstalled(pack) && isExtOffered(pack) && _local->extList.at(pack) != _server->extList.at(pack);
}

bool VersionData::saveVersion() const {
    if (!_local) return false;
    // Starts from the record as it was loaded, so keys that VersionInfo does not know survive the
    // save.
    Json record = _loaded;
    record.set("packageVersion", _local->packageVersion).set("originVersion", _local->originVersion);
    record.set("fileMapMd5", _local->fileMapMd5);
    record.set("extList", Json::object({_local->extList.begin(), _local->extList.end()}));
    if (!_local->dirty) std::erase_if(record.members(), [](const auto& member) { return member.first == "dirty"; });
    return writeFile(UpdateStore::installedPath(getVersionPath()), record.dump());
}

bool VersionData::saveAllVersion() {
    require(_server, "checkVersion before");
    // Without a local record the server's version becomes the origin, and no pack counts as
    // installed.
    if (!_local) _local = VersionInfo{.originVersion = _server->packageVersion};
    // The pack versions stay as they are, so isExtOutdated still finds the packs that have to
    // follow.
    _local->packageVersion = _server->packageVersion;
    _local->fileMapMd5 = _server->fileMapMd5;
    _local->dirty = false;
    return saveVersion();
}

bool VersionData::saveExtVersion(const std::string& pack) {
    if (!_local || !isExtOffered(pack)) return false;
    _local->extList[pack] = _server->extList.at(pack);
    return saveVersion();
}

void VersionData::forgetExt(const std::string& pack) {
    if (_local && _local->extList.erase(pack)) saveVersion();
}
