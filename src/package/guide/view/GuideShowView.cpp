/*
 * Shows a guide's icon, name and description over a looping light for two seconds. active starts
 * the light and the timer, the timer calls finish, and deactive removes the light.
 */
#include "package/guide/view/GuideShowView.h"

#include "core/mvc/ViewKit.h"

namespace {

constexpr auto kLight = "E25121_QM";
constexpr double kShowTime = 2;

}  // namespace

void GuideShowView::active(const GuideShowArgs& args) {
    _onDone = args.onDone;
    find("img_icon")->setPicture(PathUtil::getGuideIcon(static_cast<int>(args.guide)));
    find("img_name")->setPicture(PathUtil::getGuideName(static_cast<int>(args.guide)));
    for (const auto picture : {"img_icon", "img_name"}) find(picture)->sizeToPicture();
    find<Label>("rlbl_desc")->setText(args.description ? lang(args.description) : "");
    Game().UIEffect.addSpineRo(*find("img_light_anim"), kLight, {.loop = true, .scale = 2});
    delayCallback(kShowTime, &GuideShowView::finish);
}

void GuideShowView::deactive() {
    Game().UIEffect.removeSpine(*find("img_light_anim"), kLight);
}

void GuideShowView::finish() {
    const auto onDone = std::exchange(_onDone, nullptr);
    // Measured while the view is still open, since the callback needs the place where the player
    // saw the icon.
    const Vec2 iconPlace = find("img_icon")->getScreenRect().center();
    close();
    if (onDone) onDone(iconPlace);
}
