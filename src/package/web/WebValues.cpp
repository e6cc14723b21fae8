/*
 * Gathers the values that requests are filled with from the login model, KingData, SdkInfo and
 * Config. Nothing is kept here: each call reads its source anew, so a value can differ between two
 * requests. Values that rest on the login controller or KingData fall back to empty text or 0
 * while these do not exist, so a request can be built before login.
 */
#include "base/Text.h"
#include "core/Config.h"
#include "package/global/KingData.h"
#include "package/hotupdate/VersionData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "package/web/WebUtil.h"

namespace WebUtil {

std::string getSrvId() {
    // Asks tryGet first because a request may be made before the login controller exists; the id
    // is then empty, not "0".
    return LoginController::tryGet() ? toText(LoginController::get().getModel().server_id) : "";
}

std::string getSrvIP() {
    return LoginController::tryGet() ? LoginController::get().getModel().server_ip : "";
}

std::string getSid() {
    // A missing token becomes empty text, so callers cannot tell it from a token that is empty.
    return SdkInfo::get().getLoginToken().value_or("");
}

std::string getAccountId() {
    return SdkInfo::get().getSdkUid().value_or("");
}

std::string getPlayerId() {
    return KingData::tryGet() ? KingData::get().getPlayerId().value : "";
}

std::string getPlayerName() {
    return KingData::tryGet() ? KingData::get().getPlayerName() : "";
}

int getPlayerLevel() {
    // 0 stands for a player whose data is not there yet.
    return KingData::tryGet() ? KingData::get().getLevel() : 0;
}

int getVIPLevel() {
    return KingData::tryGet() ? KingData::get().getVipLevel() : 0;
}

std::string getDevPhoneNumber() {
    return SdkInfo::get().getDeviceInfo().phoneNumber;
}

std::string getDevPhoneCode() {
    return SdkInfo::get().getDeviceInfo().phoneCode;
}

int getDevVersionCode() {
    // The version code comes from Config, while the version name below comes from the device
    // information; the two have separate sources.
    return Config::get().new_version_code;
}

std::string getDevVersionName() {
    return SdkInfo::get().getDeviceInfo().versionName;
}

std::string getDevVersion() {
    return SdkInfo::get().getDeviceInfo().versionRelease;
}

std::string getDevIP() {
    return SdkInfo::get().getDeviceInfo().IP;
}

std::string getPackageVersion() {
    const std::optional<VersionInfo> version = VersionData::get().getVersionInfo();
    if (!version) return "unknown";
    // packageVersion wins unless it is 0, in which case originVersion is reported: 0 and 12 give
    // "12".
    return toText(version->packageVersion ? version->packageVersion : version->originVersion);
}

int getTestMode() {
    return SdkInfo::get().getSdkInfo().isDebugMode ? 1 : 0;
}

int getPfid() {
    return SdkInfo::get().getSdkInfo().pf_id;
}

int getChannel() {
    return SdkInfo::get().getSdkInfo().channel;
}

int getSubChannel() {
    return SdkInfo::get().getSdkInfo().subChannel;
}

int getDevOS() {
    return Sdk::isAndroid() ? 1 : Sdk::isIos() ? 2 : 3;
}

std::string getPfName() {
    return Config::get().PfName;
}

}  // namespace WebUtil
