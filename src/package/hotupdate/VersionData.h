#pragma once

#include <map>
#include <optional>

#include "base/Context.h"
#include "base/Json.h"

/// A version record.
struct VersionInfo {
    /// That of the installed application package; it survives every update.
    int originVersion = 0;
    int packageVersion = 0;
    std::string fileMapMd5;
    /// The version of each extension pack: those on offer in the server's record, those installed in the local one.
    std::map<std::string, std::string> extList;
    /// The resources never count as newest.
    bool dirty = false;

    /// Asks only for a `packageVersion`.
    static std::optional<VersionInfo> read(const Json& record);
};

/// The local version record and the server's. Each save tells whether the record could be written.
class VersionData : public LazyService<VersionData> {
public:
    static std::string_view getVersionPath();

    /// Does nothing while a record is held. A saved record that is unusable gives way to the packaged one.
    void loadVersion();
    const std::optional<VersionInfo>& getVersionInfo() const { return _local; }
    const std::optional<VersionInfo>& getServerVersionInfo() const { return _server; }
    void setServerVersionInfo(VersionInfo record) { _server = std::move(record); }

    /// Needs the server's record.
    bool checkIsNewest() const;
    bool isExtInstalled(const std::string& pack) const { return _local && _local->extList.contains(pack); }
    bool isExtOffered(const std::string& pack) const { return _server && _server->extList.contains(pack); }
    /// Installed, at another version than the server offers.
    bool isExtOutdated(const std::string& pack) const;

    bool saveVersion() const;
    /// After a complete update: takes the server's version, but not its packs.
    bool saveAllVersion();
    /// Records the pack as installed at the server's version.
    bool saveExtVersion(const std::string& pack);
    void forgetExt(const std::string& pack);

private:
    bool readLocal();

    std::optional<VersionInfo> _local, _server;
    /// The local record as it was loaded, for the keys that only pass through.
    Json _loaded = Json::object();
};
