/*
 * Plays a celebration in steps that follow each other by delays. Slimming first shows the beauty's
 * card, then swaps it for the stage with her figure and speech; other kinds go to the stage at
 * once. `_isPlaying` is set at the start and cleared when the burst on the stage is over, and
 * until then a tap on the background does not close the screen.
 */
#include "package/beauty/view/BeautyShowView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/BeautyParts.h"
#include "package/common/Figures.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLevel{37033};
constexpr auto kBurst = "E55020_QM", kHearts = "E55021_QM";
constexpr int kAboveCard = 100;
constexpr double kCardGrowth = 0.6, kCardStay = 0.7, kCardBurstScale = 0.7;
constexpr double kExpRise = 100, kExpTime = 1.8;

}  // namespace

void BeautyShowView::bindAllEvents() {
    onClick("img_bg", [this] {
        if (!_isPlaying) close();
    });
}

void BeautyShowView::active(const BeautyShowArgs& args) {
    _isPlaying = true;
    showBeauty(args.beautyId);
    playVoice(args.beautyId);
    find<Label>("lab_oldLv")->setText(lang(kLevel, args.oldLv));
    find<Label>("lab_newLv")->setText(lang(kLevel, args.newLv));
    find("wt_exp")->setVisible(false);
    if (args.kind == BeautyShowArgs::Kind::Slimming)
        showCard(args);
    else
        showStage(true);
    for (const std::string& gain : args.attrTipList) TipsController::get().showTips(gain);
}

void BeautyShowView::showCard(const BeautyShowArgs& args) {
    const Ref<Widget> card = find("wt_beauty_item");
    if (const Ref<BeautyVo> beauty = BeautyController::get().getModel().getBeautyVo(args.beautyId))
        showBeautyCard(*card, *beauty);
    // The card was just filled from the model. The level from the arguments goes on top, so that
    // the card agrees with the old and new level shown on the stage.
    card->find<Label>("lab_slim")->setText(lang(kLevel, args.newLv));

    find("img_bg")->setPicture("com_black.png");
    find("wt_beauty")->setVisible(false);
    playCard();
    // The stage follows after 0.6 + 0.7 = 1.3 seconds: the card's growth, then its rest. The
    // callback copies two values out of `args`, a reference that need not last that long.
    delayCallback(kCardGrowth + kCardStay, [this, hasNewLevel = args.oldLv != args.newLv, exp = args.addExp] {
        showStage(hasNewLevel);
        showExp(exp);
    });
}

void BeautyShowView::playCard() {
    const Ref<Widget> card = find("wt_beauty_item");
    card->stopAllActions();
    card->setVisible(true);
    card->setScale(0.5);
    card->setAlpha(0);
    card->runAction(act::spawn(act::scaleTo(kCardGrowth, 1), act::fadeIn(kCardGrowth)));
    playSpineOnce(*card, kBurst, {.scale = kCardBurstScale, .order = kAboveCard});
}

void BeautyShowView::showStage(bool hasNewLevel) {
    find("img_bg")->setPicture(PathUtil::getJpgPath("beauty/beauty_bg_1003"));
    find("wt_beauty_item")->setVisible(false);
    find("wt_beauty")->setVisible(true);
    find("wt_level")->setVisible(hasNewLevel);
    playHearts();
    fadeInSpeech();
}

void BeautyShowView::playHearts() {
    const Ref<Widget> behind = find("wt_hearts"), above = find("wt_burst");
    // The hearts are added once and stay; a later showing finds them there and plays just the
    // burst again.
    if (behind->getChildren().empty()) addSpineToNode(*behind, kHearts, {.position = behind->getSize().center()});
    delayCallback(playSpineOnce(*above, kBurst)->getDuration(), [this] { _isPlaying = false; });
}

void BeautyShowView::showExp(int gained) {
    const Ref<Widget> exp = find("wt_exp");
    exp->find<Label>("lab_exp")->setText(fmt::format("+{}", gained));
    exp->stopAllActions();
    // The move below is relative, so without this step back each showing would start where the
    // last one had ended, up to 100 higher.
    exp->setPosition(_expPlace);
    exp->setVisible(true);
    exp->setAlpha(1);
    exp->runAction(act::spawn(act::moveBy(kExpTime, {0, kExpRise}), act::fadeOut(kExpTime)));
}
