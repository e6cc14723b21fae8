/*
 * Shows a hero's five gift skills as nodes on a ring and explains each on a tap. The first redraw
 * builds the ring segments; later ones just switch nodes, segments and effects to match the open
 * levels. deactive() destroys the segments and empties the map, and the empty map is what makes
 * the next redraw build them anew. A separate view is opened for changing a skill.
 */
#include "package/hero/detail/view/HeroGiftPage.h"

#include <numbers>

#include "core/mvc/ViewKit.h"
#include "package/common/KnownKeys.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/tips/TipsController.h"

using HeroDefine::GIFT_SKILL_STATE;

namespace {

constexpr TextId kHidden{53004}, kPreviewOnly{602247};
/// From here on the player learns what a hidden level waits for.
constexpr int kTellsHiddenFromLevel = 160;

constexpr auto kNodeEffect = "E50120_QM", kPanelEffect = "E50121_QM", kSegmentEffect = "E50122_QM";
using Motion = SpineAnimationRo::ActionName;

// redraw() indexes _nodes up to this count without a check, so the layout needs at least five
// wt_gift nodes.
constexpr int kLevels = 5;
/// The segment that lies at each place of the ring.
constexpr std::array kSegments{2, 1, 5, 4, 3};

}  // namespace

void HeroGiftPage::setUp() {
    for (int level = 1; level <= std::ssize(_nodes); ++level)
        onClick(_nodes[level - 1], [this, level] { onClickGiftNode(level); });
    onClick(find("btn_changeGift"), [this] { onClickChangeGift(); });
}

void HeroGiftPage::deactive() {
    // The map is emptied by the exchange, so no destroyed segment stays behind in _ring.
    for (const auto& [number, segment] : std::exchange(_ring, {})) segment->destroy();
    Game().UIEffect.removeSpine(*_panel, kPanelEffect);
    for (const Ref<Widget>& node : _nodes) Game().UIEffect.removeSpine(*node->find("img_icon"), kNodeEffect);
}

void HeroGiftPage::redraw() {
    if (_ring.empty()) initGiftRing();
    bool isAnyOpen = false;
    for (int level = 1; level <= kLevels; ++level) {
        const bool isOpen = hero()->isGiftSkillOpen(level);
        isAnyOpen = isAnyOpen || isOpen;
        showNode(level);
        // A segment leads to its node, and the last one closes the ring.
        if (level > 1) _ring.at(level - 1)->setVisible(isOpen);
        // With levels 1 to 3 open, segments 1 and 2 show; level 5 switches both segment 4 and
        // segment 5. Level 1 has no segment of its own.
        if (level == kLevels) _ring.at(level)->setVisible(isOpen);
    }
    showPanelEffect(isAnyOpen);
}

void HeroGiftPage::showNode(int level) {
    const Widget& node = *_nodes[level - 1];
    const int skillId = hero()->getGiftSkillId(level);
    // A hidden level or an unknown skill id shows no icon, and HeroSkillVo is not built for it.
    const bool isSeen = isKnownSkill(skillId) && hero()->getGiftSkillState(level) != GIFT_SKILL_STATE::NoSee;
    const bool isOpen = hero()->isGiftSkillOpen(level);
    const Ref<Widget> icon = node.find("img_icon");
    icon->setVisible(isSeen);
    if (isSeen) icon->setPicture(HeroSkillVo(skillId).getIconPath());
    node.find("img_lock")->setVisible(!isOpen);
    node.find("img_mask")->setVisible(!isOpen);

    // An existing effect is hidden or shown rather than removed, and a new one is made only for an
    // open level that has none.
    if (const auto glow = Game().UIEffect.findSpine(*icon, kNodeEffect))
        glow->setVisible(isOpen);
    else if (isOpen)
        Game().UIEffect.addSpineRo(*icon, kNodeEffect, {.loop = true});
}

// The effect is removed and added again on each redraw, so the opening motion plays from its
// start.
void HeroGiftPage::showPanelEffect(bool isAnyOpen) {
    Game().UIEffect.removeSpine(*_panel, kPanelEffect);
    if (!isAnyOpen) return;
    const Ref<SpineWidget> effect = Game().UIEffect.addSpineRo(*_panel, kPanelEffect, {.action = Motion::action_2});
    effect->setZOrder(-1);
    SpineAnimationRo& animation = *effect->animation;
    // Plays action_2 once and then changes to action. The handler unregisters itself first,
    // otherwise it would restart action after every loop. It holds a bare reference to the
    // animation, hence the whileAlive wrapper.
    animation.registerOneLoopCompleteHandler(animation.whileAlive([&animation] {
        animation.unregisterOneLoopCompleteHandler();
        animation.playCustom(Motion::action);
    }));
}

// Takes the radius from the layout: the distance from the panel's centre to the last node, less
// 30. The panel and nodes must therefore have their places already.
void HeroGiftPage::initGiftRing() {
    const Vec2 center = _panel->getSize().center();
    const Vec2 spoke = _nodes.back()->getPosition() - center;
    const double radius = std::hypot(spoke.x, spoke.y) - 30;
    for (int place = 1; place <= kLevels; ++place) {
        // Places are 72 degrees apart, a fifth of a circle. Place 1 lies at -18 degrees and place
        // 5 at 270, where the cosine is practically zero, so the extra 4 below is nearly all of
        // its x offset.
        const double angle = (place * 72 - 90) * std::numbers::pi / 180;
        const Ref<Widget> segment = _panel->createChild("wt_segment");
        const double x = radius * std::cos(angle) + (place == kLevels ? 4 : 0);
        segment->setPosition(center + Vec2(x, radius * std::sin(angle)));
        segment->setRotation(-72 * place);
        segment->setZOrder(-1);
        Game().UIEffect.addSpineRo(*segment, kSegmentEffect, {.loop = true});
        // Stored by segment number, not by place: place 1 holds segment 2, place 3 holds segment
        // 5. redraw() relies on these numbers.
        _ring[kSegments[place - 1]] = segment;
    }
}

void HeroGiftPage::onClickGiftNode(int level) const {
    const GIFT_SKILL_STATE state = hero()->getGiftSkillState(level);
    if (state == GIFT_SKILL_STATE::Open)
        return HeroController::get().openHeroSkillTipsView(hero()->getGiftSkillId(level));
    const TextId lockTip = hero()->getGiftSlot(level).lockTip;
    // A locked level gives its tip at any player level. One in another state that is not open does
    // so from player level 160; at 159 the general text appears, as it does whenever there is no
    // lockTip.
    const bool tells = state == GIFT_SKILL_STATE::Lock || KingData::get().getLevel() >= kTellsHiddenFromLevel;
    TipsController::get().showTips(lockTip && tells ? lockTip : kHidden);
}

void HeroGiftPage::onClickChangeGift() const {
    // A preview has nothing to change, so the tap ends in a tip.
    if (shown().isSwornPreview) return TipsController::get().showTips(kPreviewOnly);
    Game().UI.openUI(UI::HeroGiftChangeView, hero());
}
