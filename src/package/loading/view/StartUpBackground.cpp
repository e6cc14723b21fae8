/*
 * Dresses a start-up screen: it chooses the picture, scales background and progress area to the
 * device, and on iOS sets the height of the progress area.
 */
#include "package/loading/view/StartUpBackground.h"

#include "core/utils/PathUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "package/sdk/Sdk.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/Widget.h"

bool dressStartUpScreen(Widget& background, Widget& progressArea) {
    constexpr auto kPlatformPicture = "platform/login_bg.jpg";
    constexpr double kIosProgressY = 34;
    // A picture at the platform path wins; without one the shared picture is used and the caller
    // gets false.
    const bool hasOwn = FileUtils::get().isFileExist(kPlatformPicture);
    background.setPicture(hasOwn ? kPlatformPicture : PathUtil::getJpgPath("hotupdatebg"));
    ScreenAdapter::get().scaleToNoBorder(background);
    ScreenAdapter::get().scaleToWith(progressArea);
    if (Sdk::isIos()) progressArea.setPositionY(kIosProgressY);
    return hasOwn;
}
