/*
 * Plays the animation of one skill at a time under a row of tabs. show() stores the skin and fills
 * the tabs, a chosen tab leads to renew() in the next frame, and renew() replaces the animation
 * and starts it.
 */
#include "package/fashion/view/SkillSkinPreview.h"

#include "core/Audio.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/common/Figures.h"
#include "package/fashion/FashionTables.h"

namespace {

/// From the middle of the video area.
constexpr Vec2 kOffset{190, -30};
constexpr double kScale = 10.0 / 7;

}  // namespace

void SkillSkinPreview::setUp() {
    _tabs = TabStrip::create(find<List>("lv_tab"));
    onClick("btn_play", [this] { play(); });
}

void SkillSkinPreview::show(ConfigRow<SkillFashionCfg> skin) {
    clear();
    _skin = skin;
    // _skin has to be set before this, since choosing a tab leads to renew(), which reads it.
    _tabs->show(
        {.titles = mapped(skin->skill_name, [](TextId name) { return lang(name); }),
         .sound = CommonSound::kTab,
         .onChosen = whileAlive([this] { TimerManager::get().delayToNextFrame(whileAlive([this] { renew(); })); })});
}

void SkillSkinPreview::clear() {
    // With no skin set, a renew() still waiting for the next frame does nothing.
    _skin = {};
    if (_animation) std::exchange(_animation, nullptr)->destroy();
}

void SkillSkinPreview::renew() {
    if (!_skin) return;
    if (_animation) std::exchange(_animation, nullptr)->destroy();
    // Pictures are matched to tabs by position; a tab without one stays empty.
    const std::string* id = tryAt(_skin->picture, _tabs->getChosen().value_or(0));
    if (!id) return;
    const Vec2 place = find("wt_video")->getSize().center() + kOffset;
    _animation = addSpineToNode(*find("wt_eff"), *id, {.scale = kScale, .position = place});
    _animation->registerOneLoopCompleteHandler(whileAlive([this] {
        _animation->stop();
        showPlayButton(true);
    }));
    play();
}

void SkillSkinPreview::play() {
    // The button can be pressed while no animation is there.
    if (!_animation) return;
    showPlayButton(false);
    _animation->playCustom(SpineAnimationRo::ActionName::action, {.loop = false, .setupPose = true});
}

void SkillSkinPreview::showPlayButton(bool visible) {
    find("btn_play")->setVisible(visible);
    find("img_mask")->setVisible(visible);
}
