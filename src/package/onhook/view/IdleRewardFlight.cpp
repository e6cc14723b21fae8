/*
 * Throws a random handful of item icons from a given widget to the chest, in the coordinates of
 * the reward panel. flyFrom gets its icons from takeIcon, which reuses a hidden one or clones the
 * template. Visibility is the mark of use: an icon hides itself at the end of its flight and can
 * then be taken again.
 */
#include "package/onhook/view/IdleRewardFlight.h"

#include "core/mvc/ViewKit.h"
#include "platform/engine/Action.h"

using OnHookDefine::FLY_REWARD_ID_LIST;

namespace {

constexpr int kFewestIcons = 6, kMostIcons = 12;
constexpr double kStagger = 0.025, kFlightSeconds = 1, kEndScale = 0.2, kEaseRate = 2.5;

}  // namespace

void IdleRewardFlight::flyFrom(const Widget& source) {
    // Without a reward panel there is nothing to fly across, and the call has no effect.
    if (!_widgets.rewardPanel) return;
    const Widget &panel = *_widgets.rewardPanel, &chest = *_widgets.rewardChest;
    const Vec2 start = panel.convertToNodeSpace(source.getScreenPosition());
    const Vec2 target =
        panel.convertToNodeSpace(chest.getScreenPosition()) + Vec2(0.1 * chest.getWidth(), 0.7 * chest.getHeight());

    Random& random = Random::get();
    const int count = random.between(kFewestIcons, kMostIcons);
    for (int i = 0; i < count; ++i) {
        const Ref<Widget> icon = takeIcon();
        icon->setPicture(
            PathUtil::getItemIconPath(FLY_REWARD_ID_LIST[random.between(0, FLY_REWARD_ID_LIST.size() - 1)]));
        // A reused icon still has the end scale of 0.2 from its last flight.
        icon->setScale(1);
        icon->setPosition(start + Vec2{random.between(-150, 0), random.between(50, 150)});
        const auto flight = act::spawn(act::moveTo(kFlightSeconds, target), act::scaleTo(kFlightSeconds, kEndScale));
        // Icons set off 0.025 seconds apart, so the last of twelve starts after 0.275 seconds and
        // arrives at 1.275.
        icon->runAction(act::sequence(act::delay(kStagger * i), act::easeIn(flight, kEaseRate), act::hide()));
    }
}

Ref<Widget> IdleRewardFlight::takeIcon() {
    const Ref<Widget>* free = findIf(_icons, [](const Ref<Widget>& icon) { return !icon->isVisible(); });
    const Ref<Widget> icon = free ? *free : _icons.emplace_back(_widgets.rewardIcon->clone());
    if (!free) _widgets.rewardPanel->addChild(icon, 1);
    // Shown at once, even though its flight may start later; otherwise the next call in the same
    // handful would hand out the same icon.
    icon->setVisible(true);
    return icon;
}

void IdleRewardFlight::onDestroy() {
    for (const Ref<Widget>& icon : _icons) icon->destroy();
}
