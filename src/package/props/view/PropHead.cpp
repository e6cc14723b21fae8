/*
 * Assembles a player's head from a clipped portrait, a frame with an optional looping effect, a
 * level badge and a sex mark. createHead runs the steps in turn on a root that the base class has
 * already reset, and binds the tap last. Each step also handles the missing value, because the
 * cell may have shown another player before. The frame can be drawn alone on any widget, without a
 * cell around it.
 */
#include "package/props/view/PropHead.h"

#include "core/GameMode.h"
#include "package/common/RowPaths.h"
#include "package/friend/FriendController.h"
#include "package/global/GameDefine.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr Size kSize = PropHead::kSize;
constexpr Vec2 kMiddle = kSize.center();

constexpr CellPart kClip{"cw_head", kMiddle, 200, CellPart::kCenter, kSize};
constexpr CellPart kIcon{"imgIcon", kMiddle, 200, CellPart::kCenter, Size{105, 105}};
constexpr CellPart kBorder{"wt_headBorder", kMiddle, 300, CellPart::kCenter, kSize};
constexpr CellPart kFrame{"img_headBorder", kMiddle, 300};
constexpr CellPart kFrameEffect{"wt_headBorderEff", kMiddle, 301, CellPart::kCenter, kSize};
constexpr CellPart kLevelBadge{"img_lvBg", {24, 105}, 400};
// Has no position here, since createLv centres it on the badge.
constexpr CellPart kLevel{"lab_lv", {}, 10};
constexpr CellPart kSex{"img_sex", {106, 31}, 400};

constexpr std::string_view kHeadShape = "define_headBg.png";
constexpr int kLastPlainFrame = 1;

Vec2 effectOffsetOf(int frameId) {
    return frameId >= 10 && frameId <= 13 ? Vec2(0, -10) : Vec2();
}

}  // namespace

PropHead PropHead::createHead(const Ref<Widget>& parent, int headId, const PropHeadOptions& options) {
    // With fit, a placeholder 69 wide gives 69 / 138 = 0.5, and options.scale is ignored.
    PropHead head(parent, "head", kSize, options.place, options.fit ? parent->getWidth() / kSize.width : options.scale);
    head.createIcon(options.isHero ? PathUtil::getHeroIcon(headId) : PathUtil::getHeadIcon(headId));
    showFrame(*showBox(head.root(), kBorder), options.frameId);
    head.createLv(options.lv);
    head.createSex(options.sex);
    head.bindEvent(options);
    return head;
}

void PropHead::createIcon(const std::string& picture) {
    const auto clip = showBox(root(), kClip);
    // An empty picture means the clip was just made; later builds keep its shape and change only
    // the icon inside.
    if (clip->getPicture().empty()) {
        clip->setPicture(kHeadShape);
        clip->setClipShape(kHeadShape);
    }
    showPicture(*clip, kIcon, picture);
}

void PropHead::showFrame(Widget& border, int frameId, bool withEffect) {
    showPicture(border, kFrame, PathUtil::getHeadFrame(frameId));
    // The old effect goes before the early return, so a change to a plain frame does not leave it
    // running. Effects differ by frame, so one is never reused.
    if (const auto effect = border.getChild(kFrameEffect.name)) effect->destroy();
    if (frameId <= kLastPlainFrame || !withEffect) return;
    Game().UIEffect.addSpineRo(*showBox(border, kFrameEffect), PathUtil::getHeadFrameEff(frameId),
                               {.offset = effectOffsetOf(frameId), .loop = true});
}

// Hiding the badge hides the number too, as the label is its child.
void PropHead::createLv(std::optional<int> level) {
    if (!level) return hide(root(), kLevelBadge);
    const auto badge = showPicture(root(), kLevelBadge, "common_1030.png");
    showLabel(*badge, kLevel, std::to_string(*level))->setPosition(badge->getSize().center());
}

void PropHead::createSex(std::optional<int> sex) {
    showMark(kSex, !sex ? "" : *sex == SEX_MAN ? "common_sex1.png" : "common_sex0.png");
}

void PropHead::bindEvent(const PropHeadOptions& options) {
    // With neither a player nor a handler, the cell stays deaf to touches, as the constructor left
    // it.
    if (!options.playerId && !options.onTap) return;
    // The options are captured by copy, because the caller's object may be a temporary that is
    // gone when the tap comes.
    setTap(detached([options] {
        if (options.onTap)
            options.onTap();
        else
            FriendController::get().reqPlayerInfo(options.playerId, options.source, options.funType);
        Game().Audio.play(CommonSound::kClick);
    }));
}
