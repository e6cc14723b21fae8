/*
 * Tells which platform the client runs on and starts the SDK layer: init installs two game hooks,
 * stores the device info and then starts SdkUser.
 */
#include "package/sdk/Sdk.h"

#include "core/GameHooks.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/sdk/SdkUtil.h"
#include "package/web/WebUtil.h"
#include "platform/device/NativeBridge.h"

namespace Sdk {

bool isAndroid() {
    return NativeBridge::get().getTargetPlatform() == TargetPlatform::Android;
}

bool isIos() {
    return NativeBridge::get().getTargetPlatform() == TargetPlatform::Ios;
}

bool isWin32() {
    return NativeBridge::get().getTargetPlatform() == TargetPlatform::Desktop;
}

void init() {
    // The hook reads SdkInfo when it is called, so it can be installed before setDeviceInfo has
    // run.
    GameHooks::get().isIphoneBorder = detached([] { return SdkInfo::get().getIsIphoneBorder(); });
    GameHooks::get().uploadError = detached(&WebUtil::uploadError);
    SdkInfo::get().setDeviceInfo(SdkUtil::getDeviceInfo());
    SdkUser::init();
}

}  // namespace Sdk
