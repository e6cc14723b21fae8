/*
 * Asks the phone's utility class for device facts and small services, mostly through one native
 * call each, and converts the answers to plain C++ values where a caller needs them. The desktop
 * gets null, nullopt or a fixed answer instead.
 */
#include "package/sdk/SdkUtil.h"

#include "core/Config.h"
#include "package/sdk/NativeClass.h"
#include "package/sdk/Sdk.h"
#include "package/web/LooseJson.h"
#include "platform/device/Device.h"

namespace SdkUtil {

namespace {

/// The positions in `IOSUtilSdkFuncReplace`.
enum Position { kDeviceInfo = 1, kWifiState, kClipboard, kOpenUrl, kOtherInfo, kClassName };

NativeClass native() {
    return {"com/trnvgame/UtilSdk", "UtilSdk", &Config::get().IOSUtilSdkFuncReplace, kClassName};
}

}  // namespace

Json getDeviceInfo() {
    return native().callForRecord("getDeviceInfo", kDeviceInfo);
}

Json getSignalPower() {
    return native().callForRecord("getOtherInfo", kOtherInfo);
}

std::optional<int> getWifiState() {
    if (Sdk::isWin32()) return std::nullopt;
    return looseInt(Sdk::isAndroid() ? native().android("getWifiState", "()I")
                                     : native().ios("getWifiState", kWifiState));
}

bool isWifiEnabled() {
    // Each platform has its own numbering, so the state is compared with that platform's value. On
    // the desktop getWifiState() gives nullopt, which equals neither, so the result is false.
    return getWifiState() == (Sdk::isAndroid() ? static_cast<int>(ADNROID_NET_STATE::WIFI_STATE_ENABLED)
                                               : static_cast<int>(IOS_NET_STATE::TYPE_WIFI));
}

bool getNetWorkState() {
    // Platforms other than Android count as connected without being asked.
    return !Sdk::isAndroid() || native().android("isNetworkAvailable", "()Z") == Json(true);
}

double getUsedMemory() {
    // The divisor depends on the platform: a reading of 250000 on Android and one of 250000000
    // elsewhere both give 250.
    return static_cast<double>(device::getUsedMemory()) / (Sdk::isAndroid() ? 1e3 : 1e6);
}

void setClipboard(const std::string& text) {
    native().callWithText("setClipboard", kClipboard, "txtStr", text);
}

void openUrl(const std::string& url) {
    native().callWithText("openUrl", kOpenUrl, "urlStr", url);
}

}  // namespace SdkUtil
