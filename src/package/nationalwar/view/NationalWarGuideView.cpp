/*
 * Draws one step of the guide: a dim layer with a hole over the target, a frame, and a bubble and
 * finger where the step has them. active sets up a step and may run again on the open screen, so
 * it replaces or reuses what the last step left. onTap hands the first tap on to the step's
 * callback, then only counts taps until active resets the count.
 */
#include "package/nationalwar/view/NationalWarGuideView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "platform/engine/ClippingNode.h"
#include "platform/engine/Shapes.h"

namespace {

constexpr auto kFinger = "E55000_QM";
constexpr int kFingerOrder = 1000;
constexpr double kGlideTime = 0.3, kFrameMargin = 15;
constexpr Color kDim{0, 0, 0, 128};

constexpr double kWidestText = 500, kBubblePaddingX = 40, kBubblePaddingY = 36, kBubbleGap = 14, kEdge = 12;
/// This many taps while it waits, and one more, close it.
constexpr int kPatience = 10;

}  // namespace

void NationalWarGuideView::bindAllEvents() {
    onClick(getRoot(), &NationalWarGuideView::onTap);
}

void NationalWarGuideView::active(const NationalWarGuideStep& step) {
    _onTap = step.onTap;
    _isWaiting = false;
    _impatientTaps = 0;
    // A step without a target gets an empty rectangle, which leaves the hole without size and the
    // frame with nothing but its margins.
    const Rect onScreen = step.target ? step.target->getScreenRect() : Rect{};
    // Both corners are converted, not just the position, so the size also comes out in the root's
    // own units when the root is scaled.
    const Vec2 corner = getRoot()->convertToNodeSpace({onScreen.x, onScreen.y});
    const Vec2 farCorner = getRoot()->convertToNodeSpace({onScreen.x + onScreen.width, onScreen.y + onScreen.height});
    const Rect area{corner.x, corner.y, farCorner.x - corner.x, farCorner.y - corner.y};

    dimAllBut(area);
    _frame->setSize(area.width + 2 * kFrameMargin, area.height + 2 * kFrameMargin);
    _frame->setPosition(area.center());
    _frame->setVisible(true);
    showBubble(step.text, area);
    if (step.showsFinger) return moveFinger(area.center());
    // The finger is kept between steps that show it, so that it glides on from the last target. It
    // is removed only when a step does without it.
    if (_finger) std::exchange(_finger, nullptr)->destroy();
}

void NationalWarGuideView::deactive() {
    // If the screen closes between a tap and the delayed call in onTap, that call finds nothing to
    // run.
    _onTap = nullptr;
}

void NationalWarGuideView::dimAllBut(const Rect& area) {
    if (_dim) std::exchange(_dim, nullptr)->destroy();
    // This layer serves only as the shape of the hole, so its colour is not seen.
    const auto hole = make<ColorLayer>(Color::hex(0xffffff), area.size());
    hole->setPosition({area.x, area.y});
    _dim = make<ClippingNode>(hole, true);
    _dim->addChild(make<ColorLayer>(kDim, getRoot()->getSize()));
    // Behind the root's other children, so that the frame, the bubble and the finger are not
    // dimmed.
    _dim->setZOrder(-1);
    getRoot()->addChild(_dim);
}

/// Above the target or, where there is no room, below it.
void NationalWarGuideView::showBubble(TextId text, const Rect& area) {
    _bubble->setVisible(static_cast<bool>(text));
    if (!text) return;
    const auto label = _bubble->find<Label>("lab_text");
    label->setText(lang(text));
    // The text is first wrapped at the widest width and measured, then the label shrinks to what
    // it really uses. Rounding up, as from 312.4 to 313, keeps the last word from wrapping anew.
    label->setWidth(kWidestText);
    const Size size = label->getTextSize();
    label->setWidth(std::ceil(size.width));
    _bubble->setSize(size.width + kBubblePaddingX, size.height + kBubblePaddingY);
    _bubble->restack();

    const Size screen = getRoot()->getSize();
    // Half the bubble plus the edge is the nearest its centre may come to a side. A bubble 300
    // wide on a root of 640 stays between 162 and 478. The clamp needs a root at least 24 wider
    // than the bubble.
    const double half = _bubble->getWidth() / 2 + kEdge, height = _bubble->getHeight();
    // For a target whose top is at 1000 and a bubble 100 high, the centre would be at 1079 and the
    // top at 1129. On a root 1100 high that does not fit, so the bubble goes below.
    const double above = area.y + area.height + kFrameMargin + kBubbleGap + height / 2;
    const double below = area.y - kFrameMargin - kBubbleGap - height / 2;
    _bubble->setPosition(std::clamp(area.center().x, half, screen.width - half),
                         above + height / 2 < screen.height ? above : below);
}

void NationalWarGuideView::moveFinger(Vec2 target) {
    if (!_finger) {
        _finger = SpineAnimationRo::create(kFinger, {.action = "action1"});
        _finger->setParent(getRoot(), kFingerOrder);
        _finger->setPosition(getRoot()->getSize().center());
    }
    // A glide that is still running must end first, or two moves would pull at the finger.
    _finger->stopAllActions();
    _finger->runAction(act::moveTo(kGlideTime, target));
}

void NationalWarGuideView::onTap() {
    if (_isWaiting) {
        if (++_impatientTaps > kPatience) close();
        return;
    }
    _isWaiting = true;
    _frame->setVisible(false);
    delayCallback(0, [this] {
        // The callback is taken out before it runs, because it may open the next step on this same
        // screen, and active then stores a new one that must not be lost.
        if (const Callback<> next = std::exchange(_onTap, nullptr)) next();
    });
}
