/*
 * Points a finger at a target and runs the pointer's action when the target is tapped. active()
 * resets the view, then moves the finger and the hit button there together, and only after the
 * glide arms the button and shows the notice. A tap elsewhere brings up the focus effect and the
 * mask, unless the model lets a tap anywhere count. Since an action may call active() again while
 * it runs, _activations tells the tap handlers whether the pointer is still theirs.
 */
#include "package/guide/view/GuideView.h"

#include "core/mvc/ViewKit.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "platform/engine/ClippingNode.h"
#include "platform/engine/Shapes.h"
#include "platform/engine/Sprite.h"

namespace {

constexpr auto kFinger = "E55000_QM", kFocus = "E51111_QM";
constexpr auto kHole = "icons/item/1.png";
constexpr auto kHighlight = "#ffd25a";
constexpr int kFingerOrder = 1000;
constexpr double kGlideTime = 0.3, kSkipDelay = 8;
constexpr double kNoticeGap = 50, kNoticeMargins = 60, kNoticeFoot = 40;
constexpr Color kDim{0, 0, 0, 128};

GuideModel& model() {
    return GuideController::get().getModel();
}

// canBreak holds the text ids by kind: OpenUI reads entry 1 and Click entry 0. Another kind, or a
// missing entry, gives an empty id and so no notice.
TextId noticeOf(const GuideStepCfg* step) {
    using enum GuideDefine::SubType;
    if (!step || (step->subType != OpenUI && step->subType != Click)) return {};
    return TextId{atOr(step->canBreak, step->subType == OpenUI ? 1 : 0, 0)};
}

Ref<SpineAnimationRo> addEffect(const Ref<Widget>& parent, const char* id, const char* action) {
    const Ref<SpineAnimationRo> effect = SpineAnimationRo::create(id, {.action = action});
    effect->setParent(parent, kFingerOrder);
    return effect;
}

}  // namespace

void GuideView::bindAllEvents() {
    onClick(_hitButton, &GuideView::onTargetTap);
    onClick(getRoot(), &GuideView::onBackgroundTap);
    onClick(_skip, [this] {
        close();
        GuideController::get().saveGuideFinish();
        model().skipGuide();
    });
}

void GuideView::active(const GuidePointer& pointer) {
    ++_activations;
    _pointer = pointer;
    _target = getRoot()->convertToNodeSpace(pointer.position);
    _isArmed = _wasTapped = false;
    _notice->setVisible(false);
    _skip->setVisible(false);
    _hitButton->stopAllActions();
    _hitButton->setVisible(pointer.target != nullptr);
    setMasked(pointer.target && pointer.mask);
    for (const auto& effect : {std::exchange(_finger, nullptr), std::exchange(_focus, nullptr)})
        if (effect) effect->destroy();
    if (!pointer.target) return;

    moveFinger();
    if (model().getCfg() && model().getCfg()->jump) delayCallback(kSkipDelay, [this] { _skip->setVisible(true); });
}

void GuideView::moveFinger() {
    // Read before the update below, or the finger would start where it ends.
    const Vec2 from = model().getLastFingerPos();
    model().updateLastFigerPos(_target);
    _finger = addEffect(getRoot(), kFinger, "action1");
    _finger->setPosition(from);
    _finger->runAction(act::moveTo(kGlideTime, _target));
    _hitButton->setPosition(from);
    _hitButton->runAction(act::moveTo(kGlideTime, _target));
    delayCallback(kGlideTime, [this] {
        _isArmed = true;
        showNotice();
    });
}

void GuideView::showNotice() {
    const TextId text = _pointer.notice ? _pointer.notice : noticeOf(model().getGuideCfg());
    if (!text) return;
    const auto info = find<Label>("lab_info");
    const Ref<Widget> ground = find("img_bg");
    info->setText(lang(text, kHighlight));
    const double height = info->getTextSize().height, width = _notice->getWidth();
    // For a text 100 high the notice is 160 high and the label sits at 90, which with a centre
    // anchor leaves 40 below and 20 above.
    _notice->setHeight(height + kNoticeMargins);
    info->setHeight(height);
    info->setPositionY(height / 2 + kNoticeFoot);

    const Size screen = getRoot()->getSize();
    // On a screen 1000 wide, a notice 300 wide for a target at 700 would reach 1050, so it is
    // flipped and placed at 400.
    const bool isMirrored = _target.x + kNoticeGap + width > screen.width;
    ground->setFlippedX(isMirrored);
    _notice->setPosition(isMirrored ? std::max(_target.x - width, 0.0) : _target.x + kNoticeGap,
                         std::min(_target.y + kNoticeGap, screen.height - _notice->getHeight()));
    _notice->setVisible(true);
}

void GuideView::setMasked(bool masked) {
    if (_mask) std::exchange(_mask, nullptr)->destroy();
    if (!masked) return;
    const auto hole = make<Sprite>(kHole);
    hole->setPosition(_target);
    _mask = make<ClippingNode>(hole, true);
    _mask->addChild(make<ColorLayer>(kDim, getRoot()->getSize()));
    _mask->setZOrder(-1);
    getRoot()->addChild(_mask);
}

void GuideView::runAction() {
    // Both are read first, because the action may replace _pointer. Taking onTap out of it also
    // keeps a second tap from running the action again.
    const bool closes = _pointer.closeOnTap;
    const int activation = _activations;
    if (const Callback<> action = std::exchange(_pointer.onTap, nullptr)) action();
    // A finger that has moved on to the next target is still needed.
    if (closes && activation == _activations) close();
}

void GuideView::onTargetTap() {
    if (!_isArmed) return;
    const int activation = _activations;
    _wasTapped = true;
    _hitButton->setVisible(false);
    runAction();
    // If the same pointer is still shown, its action is spent, so the next full-screen tap only
    // closes the view.
    if (activation == _activations) _pointer.closeOnTap = true;
}

// isActive() matters at the end, as the tap may already have closed the view.
void GuideView::onBackgroundTap() {
    if (!_pointer.target) return;
    if (model().isFullScreenClick()) {
        onTargetTap();
    } else {
        if (!_focus) _focus = addEffect(getRoot(), kFocus, "action");
        _focus->setPosition(_target);
        _focus->play(false);
        if (!_mask) setMasked(true);
    }
    // With no guide left, nothing else would take it away.
    if (isActive() && _wasTapped && (model().isEnd() || !model().getCfg())) close();
}
