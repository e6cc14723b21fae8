#pragma once

#include <span>

#include "base/Context.h"
#include "base/Geometry.h"
#include "base/Json.h"

/// What a settings file can set, with the defaults of a release build: a phone that lives on the web services.
struct ConfigBase {
    int FPS = 60;
    /// "desktop", "android" or "ios": which native bridges the client talks to.
    std::string platform = "desktop";
    /// The key of the window size in `Config::FRAM_SIZE_LIST`.
    std::string curGLViewSizeIndex = "NONE";

    /// Server lists, account login and bulletins come from the web services, not from `SvrList`.
    bool IsWebServer = true;
    /// The resource update runs before the game starts.
    bool IsUpdate = true;
    /// Extension packs are fetched on demand.
    bool IsExt = true;
    /// A small archive is fetched before the version check.
    bool IsSmallPack = false;
    bool showGuide = true;

    bool Debug = false;
    bool ProfilerEnabled = false;
    bool disableAudio = false;
    std::string LogKeyword;
    std::string SKILL_EDITOR_PATH;

    std::string PfName = "VOLA";
    int pf_id = 3, channel = 3, subChannel = 3;
    int new_version_code = 2;
    std::vector<std::string> IOSUserSdkFuncReplace, IOSUtilSdkFuncReplace;

    /// Secrets: they come with the deployment and are never logged.
    std::string WEB_KEY, WEB_SIGN, LOGIN_KEY;
    std::string SDKWebUrl, MgrWebUrl, GmsWebUrl, VoiceWebUrl, UpdateUrl, PublisherWebUrl;
    std::string FirstPlayerAccount, RegistrationNumber;
    /// Servers {sid, name, state, recommend, group, ip, port} and their groups {gid, name}.
    std::vector<Json> SvrList, SvrGroupList;

    FIELDS(FPS, platform, curGLViewSizeIndex, IsWebServer, IsUpdate, IsExt, IsSmallPack, showGuide, Debug,
           ProfilerEnabled, disableAudio, LogKeyword, SKILL_EDITOR_PATH, PfName, pf_id, channel, subChannel,
           new_version_code, IOSUserSdkFuncReplace, IOSUtilSdkFuncReplace, WEB_KEY, WEB_SIGN, LOGIN_KEY, SDKWebUrl,
           MgrWebUrl, GmsWebUrl, VoiceWebUrl, UpdateUrl, PublisherWebUrl, FirstPlayerAccount, RegistrationNumber,
           SvrList, SvrGroupList)
};

struct DesktopWindowSize {
    std::string_view key;
    Size size;
    double zoom;
};

/// The build settings: a settings file over the defaults.
struct Config : ConfigBase, Service<Config> {
    static constexpr Size designSize{720, 1280};
    static constexpr int EngineVersion = 0;
    static const std::span<const DesktopWindowSize> FRAM_SIZE_LIST;

    /// Throws an error that names the key when one is unknown, wrongly typed or out of range.
    void apply(const Json& settings, std::string_view source);
    /// `ConfigHot`, which a resource update may deliver, is data that can set only `IsExt`.
    void applyConfigHot();
    const DesktopWindowSize& getCurGLViewData() const;

    /// The screen in pixels.
    double width = designSize.width, height = designSize.height;
    /// The whole screen in design units.
    Size adjustDesignSize = designSize;
};
