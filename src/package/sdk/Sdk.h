#pragma once

#include <string>

/// The phone's native side: the publisher's SDK, the device's services, push and speech.
namespace Sdk {

bool isAndroid();
bool isIos();
/// The desktop build, whatever its operating system. It makes no native call.
bool isWin32();

/// At start-up: fills `SdkInfo` from the native side, and registers the callbacks.
void init();

}  // namespace Sdk

/// The push service. This client makes no native call for it.
namespace SdkPush {
inline void setAccount(const std::string& /*account*/) {}
inline void setTag(const std::string& /*tag*/) {}
inline void delTag(const std::string& /*tag*/) {}
}  // namespace SdkPush
