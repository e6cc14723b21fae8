#pragma once

#include "base/Json.h"

/// The phone's device services. On the desktop they do nothing.
namespace SdkUtil {

enum class IOS_NET_STATE { TYPE_NONE, TYPE_3G, TYPE_WIFI };
enum class ADNROID_NET_STATE { WIFI_STATE_DISABLING, WIFI_STATE_DISABLED, WIFI_STATE_ENABLING, WIFI_STATE_ENABLED };

Json getDeviceInfo();
Json getSignalPower();
/// One of the two enumerations above, by platform.
std::optional<int> getWifiState();
bool isWifiEnabled();
/// Only Android can tell that there is no network.
bool getNetWorkState();
double getUsedMemory();
void setClipboard(const std::string& text);
void openUrl(const std::string& url);

}  // namespace SdkUtil
