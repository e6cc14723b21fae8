/*
 * Lets the player choose between two images of a hero, and unlock the second by paying. selectCamp
 * fills the list, selectHero picks one of its heroes, and showImages draws his two images from
 * _tid, _side and the figures in HeroBagModel. Choosing a side only changes _side; nothing is sent
 * before change or unlock. The outcome returns through the figure event, upon which
 * onFiguresChanged redraws the list and the images.
 */
#include "package/hero/bag/view/HeroFigureChangeView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/Recharge.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToUnlock{618005}, kNeverOwned{618007}, kNothingToChange{618004};

constexpr CAMP kFirstCamp = CAMP::WEI;
constexpr Color kSelectedName = Color::hex(0xf3b23d), kPlainName = Color::hex(0xb5996c);

constexpr auto kUnlockEffect = "E55046_QM";
constexpr int kEffectOrder = 9999;
constexpr double kUnlockAfter = 0.8, kEffectEnds = 1.5;
constexpr double kPulseAfter = 1, kPulse = 0.8, kPulseScale = 0.9;

HeroBagModel& bag() {
    return HeroBagController::get().getModel();
}

void showSelection(Widget& frame, bool isSelected) {
    frame.setVisible(isSelected);
    // The row may have been drawn before, with the frame in the midst of its pulse.
    frame.stopAllActions();
    frame.setScale(1);
    frame.setAlpha(1);
    if (!isSelected) return;
    const auto shrink = act::spawn(act::scaleTo(kPulse, kPulseScale), act::fadeOut(kPulse));
    const auto grow = act::spawn(act::scaleTo(kPulse, 1), act::fadeIn(kPulse));
    frame.runAction(act::sequence(act::delay(kPulseAfter), act::call(frame.whileAlive([&frame, shrink, grow] {
                                      frame.runAction(act::repeatForever(act::sequence(shrink, grow)));
                                  }))));
}

}  // namespace

void HeroFigureChangeView::bindAllEvents() {
    // The buttons have to stand in the order of the CAMP values, which count from 1 here and in
    // refreshCamps.
    for (int number = 1; const Ref<Widget>& button : _camps) {
        const CAMP camp{number++};
        onClick(button, [this, camp] { selectCamp(camp); });
    }
    onClick(_old, [this] { selectSide(Side::First); });
    onClick(_new, &HeroFigureChangeView::onSecondImage);
    onClick("btn_change", &HeroFigureChangeView::change);
    // Once is enough, as showImages touches only the lock of the second image.
    _old->find("wt_lock")->setVisible(false);
}

void HeroFigureChangeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ACTIVE_HERO_FIGURE_UPDATE, &HeroFigureChangeView::onFiguresChanged);
    addGlobalEventHandler(Event::HERO_FIGURE_RED_PT_UPDATE, [this] {
        refreshCamps();
        _heads->refreshItems();
    });
}

void HeroFigureChangeView::active() {
    selectCamp(kFirstCamp);
}

void HeroFigureChangeView::selectCamp(CAMP camp) {
    if (camp == _camp) return;
    _camp = camp;
    // With no hero chosen, showList takes the first of the new camp. If the camp has none, the tid
    // stays 0 and the images are hidden.
    _tid = 0;
    refreshCamps();
    showList();
    find("wt_images")->setVisible(_tid != 0);
}

void HeroFigureChangeView::refreshCamps() {
    for (int number = 1; const Ref<Widget>& button : _camps) {
        const CAMP camp{number++};
        button->find("img_light")->setVisible(camp == _camp);
        UIUtil::setRedDocVisible(button, HeroFigures::hasCampHeroFigureRedPt(camp));
    }
}

void HeroFigureChangeView::showList() {
    const std::vector<int>& unlocked = bag().getFigures().getActivedHeroTidList();
    // False sorts before true, so unlocked heroes come first; the minus signs then put more stars,
    // and after that higher tids, in front. An unlocked hero of 3 stars precedes a locked one of
    // 5.
    const std::vector<Figure> figures = sortedBy(HeroFigures::getHeroFigureList(*_camp), [&](Figure figure) {
        const int tid = figure->hero_tid;
        return std::tuple(!contains(unlocked, tid), -ConfigManager::getHeroConfig(tid)->init_star, -tid);
    });
    // Before the rows are filled, because fillRow marks the one whose tid is _tid.
    if (_tid == 0 && !figures.empty()) selectHero(figures.front()->hero_tid);
    _heads->setItems(
        figures, [this](Widget& row, Figure figure) { fillRow(row, figure); }, ScrollPosition::Reset);
}

void HeroFigureChangeView::fillRow(Widget& row, Figure figure) {
    const int tid = figure->hero_tid;
    const bool isSelected = tid == _tid;
    PropHead::createHead(row.find("wt_icon"), figure->head_id, {.fit = true});
    const auto name = row.find<Label>("lab_name");
    name->setText(figure->name);
    name->setTextColor(isSelected ? kSelectedName : kPlainName);
    showSelection(*row.find("img_selected"), isSelected);
    UIUtil::setRedDocVisible(refOf(row), HeroFigures::hasSingleHeroFigureRedPt(tid));
    onClick(row, [this, tid] {
        if (tid == _tid) return;
        selectHero(tid);
        // Redraws the rows in place, so the mark leaves the old row and comes to the new one.
        _heads->refreshItems();
    });
}

void HeroFigureChangeView::selectHero(int tid) {
    _tid = tid;
    // A hero opens on the image that he uses now. _tid has to be set first, since isUsing reads
    // it.
    _side = isUsing() ? Side::Second : Side::First;
    showImages();
    if (HeroFigures::hasSingleHeroFigureRedPt(tid)) HeroFigures::setSingleHeroFigureRedPt(tid, true);
}

void HeroFigureChangeView::onFiguresChanged() {
    // After a change to the second image the choice follows it. The list is rebuilt too, as an
    // unlocked hero moves up in its order.
    if (isUsing()) _side = Side::Second;
    showList();
    if (_tid != 0) showImages();
}

bool HeroFigureChangeView::isUnlocked() const {
    return contains(bag().getFigures().getActivedHeroTidList(), _tid);
}

bool HeroFigureChangeView::isUsing() const {
    return contains(bag().getFigures().getUsingHeroTidList(), _tid);
}

void HeroFigureChangeView::showImages() {
    _old->find("img_bust")->setPicture(PathUtil::getHeroBustPath(_tid));
    _new->find("img_bust")->setPicture(PathUtil::getHeroNewBustPath(_tid));
    // Both flags ask for the unlock as well, so a locked hero shows his first image as the one
    // used and chosen, whatever _side says.
    const bool isOpen = isUnlocked(), usesSecond = isOpen && isUsing(), choosesSecond = isOpen && _side == Side::Second;
    _old->find("img_using")->setVisible(!usesSecond);
    _new->find("img_using")->setVisible(usesSecond);
    _old->find("img_selected")->setVisible(!choosesSecond);
    _new->find("img_selected")->setVisible(choosesSecond);
    _new->find("wt_lock")->setVisible(!isOpen);
    // The lock keeps its colour.
    _new->setGray(!isOpen, false);
    _new->find("img_bust")->setGray(!isOpen);
}

void HeroFigureChangeView::selectSide(Side side) {
    // Tapping the side already chosen draws nothing.
    if (std::exchange(_side, side) != side) showImages();
}

// Once unlocked, a tap simply chooses the image. Before that the hero must have been owned and his
// figure must have a price; only then is the money compared. Exactly the price is enough: 500 of
// 500 leads to the question.
void HeroFigureChangeView::onSecondImage() {
    if (isUnlocked()) return selectSide(Side::Second);
    if (!bag().getHandbook().isHandbookHas(_tid)) return TipsController::get().showTips(kNeverOwned);
    const Figure figure = ConfigManager::getHeroFigureCfg(_tid);
    const ItemCount* const price = figure ? tryAt(figure->cost, 0) : nullptr;
    if (!price) return;

    const MoneyType money = GameDefine::getMoneyTypeByTid(price->tid);
    if (KingData::get().getMoneyByType(money) >= price->num) {
        const std::string icon = itemIconPath(price->tid);
        // The question pays nothing yet; unlock runs only when the player agrees and the screen is
        // still there.
        return TipsController::get().openCustomTipsMessageView(lang(kAskToUnlock, icon, price->num),
                                                               whileAlive([this] { unlock(_new); }));
    }
    if (money == MoneyType::Coin) TipsController::get().showTips(CommonText::kNotEnoughCoins);
    if (money == MoneyType::Diamond) askToRecharge(whileAlive([this] { close(); }));
}

// The effect starts at once, the request follows after 0.8 seconds and the effect is removed after
// 1.5. The tid is copied now, so choosing another hero in between does not unlock the wrong one.
void HeroFigureChangeView::unlock(const Ref<Widget>& image) {
    const Ref<SpineWidget> burst = Game().UIEffect.addSpineRo(*image, kUnlockEffect, {.action = "action1"});
    burst->setZOrder(kEffectOrder);
    // Both go on when the screen has closed: the player has agreed to pay.
    TimerManager::get().delayToTime(detached([tid = _tid] { HeroBagController::get().reqActiveTwoImageHero(tid); }),
                                    kUnlockAfter);
    delayCallback(kEffectEnds, [image] { Game().UIEffect.removeSpine(*image, kUnlockEffect); });
}

void HeroFigureChangeView::change() {
    const bool wantsSecond = _side == Side::Second;
    // Refuses a locked hero, and a side that is already in use: with the second image worn and the
    // second side chosen, both values are true and nothing is sent.
    if (!isUnlocked() || isUsing() == wantsSecond) return TipsController::get().showTips(kNothingToChange);
    HeroBagController::get().reqUseTwoImageHero(_tid, wantsSecond ? HeroFigureChoice::Second : HeroFigureChoice::First);
}
