/*
 * Queues the numbers of hits and lets them fly one at a time from a hidden template label.
 * playHurtFlyNum prepares a request, update releases the oldest when the interval has passed, and
 * fly clones the template, animates the copy and removes it at the end. A correction that runs
 * beside the movement keeps wide numbers within the screen.
 */
#include "package/battle/view/BattleFlyTextLayer.h"

#include "base/Text.h"
#include "core/GameMode.h"
#include "package/battle/model/vo/HurtVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/battle/view/scene/BattleSceneParts.h"
#include "platform/engine/Action.h"
#include "platform/qx/BitmapLabel.h"

namespace {

enum FlyType { kSwingRight = 1, kLeap, kDrift, kSwingLeft };

constexpr std::string_view kDefaultFont = "num4.fnt";

/// The font "num4.fnt" is the folder "fonts/num4", with a picture for each character.
std::string glyphsOf(std::string_view font) {
    // An empty font name falls back to the default. The braces stay in the path as the place for a
    // character.
    return "fonts/" + replaceFirst(font.empty() ? kDefaultFont : font, ".fnt", "/{}.png");
}

Ref<Action> step(double time, Vec2 offset, double scale) {
    return act::spawn(act::moveBy(time, offset), act::scaleTo(time, scale));
}

Ref<Action> movementOf(int flyType) {
    const auto rise = [] { return step(1, {0, 80}, 0.95); };
    switch (flyType) {
        case kLeap: return act::sequence(step(0.1, {0, 100}, 2.2), step(0.15, {0, -90}, 1), rise());
        case kDrift:
            return act::sequence(act::spawn(act::moveBy(0.4, {0, 50}), act::scaleTo(0.1, 1)),
                                 act::spawn(act::moveBy(1.1, {0, 75}), act::fadeOut(1.1)));
        case kSwingLeft: return act::sequence(step(0.2, {-30, 30}, 2.2), step(0.3, {30, -25}, 1), rise());
        // Also takes types without a case. The swing goes out and nearly back, (100, 60) then
        // (-100, -50), so the number rises from 10 above its start.
        default: return act::sequence(step(0.1, {100, 60}, 2.2), step(0.15, {-100, -50}, 1), rise());
    }
}

/// A long number at the side of the field would swell past the edge of the screen. Its anchor gives way, so that its
/// path stays as it is.
void keepOnScreen(Widget& label) {
    // Centred again before measuring, or the last correction would count towards the new one.
    label.setAnchorPoint(0.5, 0.5);
    const Rect box = label.getScreenRect();
    if (box.width <= 0) return;
    // In a frame 1000 wide, a box from 900 to 1100 has an excess of 100; at a width of 200 the
    // anchor becomes 1, which shifts the label 100 to the left. A negative excess at the left edge
    // shifts it to the right.
    const double excess = std::max(box.right() - Game().getFrameSize().width, 0.0) + std::min(box.x, 0.0);
    label.setAnchorPoint(0.5 + excess / box.width, 0.5);
}

}  // namespace

BattleFlyTextLayer::BattleFlyTextLayer(const Ref<Widget>& holder)
    : _template(holder->find<BitmapLabel>("blab_tempNumTxt")) {
    _template->setVisible(false);
}

void BattleFlyTextLayer::playHurtFlyNum(const HurtVo& hurt, const HeroBattleSo& figure, double delay) {
    const HurtTraits& style = hurt.getTraits();
    std::string text = std::string(style.pre) + (hurt.getValue() == 0 ? "" : toText(hurt.getValue()));
    // A value of zero leaves just the prefix, so a word still flies, but a bare minus sign has
    // nothing to tell. The position is taken now, so the number starts where the unit was when
    // hit.
    if (text == "-") return;
    _flyList.push_back({glyphsOf(style.fnt), std::move(text), style.flyType, figure.getShowPosition(), delay});
}

void BattleFlyTextLayer::update(double delta) {
    _updateTime += delta;
    // Time also adds up while the queue is empty, so a number that arrives after a lull leaves at
    // the next update. With an interval of 0, each update releases one.
    if (_updateTime < _flyInterval || _flyList.empty()) return;
    _updateTime = 0;
    const Request request = std::move(_flyList.front());
    _flyList.pop_front();
    fly(request);
}

void BattleFlyTextLayer::fly(const Request& request) {
    const auto label = cloneBeside(*_template, fmt::format("txt+{}", ++_flyTxtIndex)).as<BitmapLabel>();
    label->setGlyphs(request.glyphs);
    label->setText(request.text);
    const bool startsLow = request.flyType == kDrift;
    label->setPosition(request.feet + Vec2{0, BattleDefine::HERO_BODY_HEIGHT - (startsLow ? 50 : 0)});
    if (startsLow) label->setScale(0.8);
    // Needed once here for the time of the delay, when the progress action is not yet running.
    keepOnScreen(*label);

    const Ref<Action> movement = movementOf(request.flyType);
    // Lasts as long as the movement, because a label that grows to 2.2 times its size can cross
    // the edge on the way.
    const Ref<Action> staying =
        act::progress(movement->getDuration(), label->whileAlive([&label = *label](double) { keepOnScreen(label); }));
    label->runAction(act::sequence(act::delay(request.delay), act::spawn(movement, staying), act::removeSelf()));
}
