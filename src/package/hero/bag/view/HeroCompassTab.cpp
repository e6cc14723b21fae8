/*
 * Shows one of two compasses at a time, the normal or the special one, with its stone, the
 * progress of its search and the panels to speed it up or upgrade it. refresh is the way in: it
 * redraws the tab and, while a stone is in place, starts a tick that calls draw again each second.
 * Every draw reads the slot afresh from DragonModel; of the search itself only _lastFound is kept
 * here, to work out the next gain. Requests and the choice of a stone go through DragonController.
 * setUp has to run first, and stopTimer, hide or deactive ends the tick when the tab leaves the
 * screen.
 */
#include "package/hero/bag/view/HeroCompassTab.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "platform/engine/Action.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/StateContainer.h"

using DragonDefine::kNormalCompass, DragonDefine::kSpecialCompass;

namespace {

constexpr TextId kNormalTitle{51116}, kSpecialTitle{51115}, kHelp{51120};
constexpr TextId kOpenFor{51130}, kSeeVip{51149};
constexpr TextId kEmpty{51118}, kEndsIn{51114}, kSpeed{51154};
constexpr TextId kUpgrade{51112}, kTopLevel{51152}, kVipNeeded{51153};
constexpr TextId kStillToSearch{51150}, kSearchesAtOnce{51151}, kCannotPay{606142};

// In these pairs num is the price in diamonds of one item, not a quantity; speedUp compares it
// with getDiamond.
constexpr ParamId<ItemCounts> kSpeedItems{281};

/// The compass itself, its needle and its light; then the status line, and the moment in which it is sped up.
constexpr auto kDial = "E50011_QM", kNeedle = "E50012_QM", kLight = "E50013_QM";
constexpr auto kRunning = "E50014_QM", kBurst = "E51119_QM";
constexpr double kSpeedUpSeconds = 1, kSpeedUpScale = 4;

constexpr std::string_view kLock = "dragon_info_5.png", kPlus = "common_90026.png";

DragonModel& dragon() {
    return DragonController::get().getModel();
}

// Needs a tid that has an item row. Both callers ask isKnownItem first.
int colorOf(int stoneTid) {
    return ConfigManager::getItemConfig(stoneTid)->quality;
}

/// Without a stone, or with an unknown one, an empty place.
std::string stonePicture(int stoneTid) {
    // The pictures count from 0 and the qualities from 1, so a stone of quality 3 gets
    // dragon_stone_2.png.
    return fmt::format("dragon_stone_{}.png", isKnownItem(stoneTid) ? colorOf(stoneTid) - 1 : 0);
}

// The top level is not stored anywhere: it is the level after which the speed table has no further
// row.
bool hasNextLevel() {
    return static_cast<bool>(ConfigManager::getSeekDragonBallSpeedConfig(dragon().getCompassLevel() + 1));
}

// The row of the present level holds the VIP level needed to leave it, so this can be asked at the
// top level too.
int getVipNeeded() {
    return ConfigManager::getSeekDragonBallSpeedConfig(dragon().getCompassLevel())->vip;
}

// Adds the animation only if the widget does not have it yet. The tab is redrawn each second, and
// without the check the loop would be added again every time.
void playLoop(Widget& widget, const char* animation, const char* action = "action") {
    if (!Game().UIEffect.findSpine(widget, animation))
        Game().UIEffect.addSpineRo(widget, animation, {.action = action, .loop = true});
}

void openVip() {
    HeroController::get().closeHeroBagView();
    VIPController::get().openVIPView(VIPTab::Privilege);
}

}  // namespace

void HeroCompassTab::setUp() {
    // The field has no initial value in the class, so it has to be set before anything draws or
    // handles a tap.
    _compass = kNormalCompass;
    bindHelpButton(find("btn_tips"), kHelp);
    onClick("btn_library", [] { DragonController::get().openDragonBallCollectView(); });
    onClick("wt_compass_select", [this] { tapCompass(); });
    onClick("wt_compass_hight", [this] { turnTo(kSpecialCompass); });
    onClick("wt_compass_normal", [this] { turnTo(kNormalCompass); });
    find("rlab_hint")->setEventHandler(WidgetEvent::ElementClicked, detached([] { openVip(); }));

    onClick("btn_speed", [this] { openPanel(Panel::SpeedUp); });
    onClick("btn_uplv", [this] { upgrade(); });
    onClick("btn_cancel", [this] { openPanel(Panel::Info); });
    onClick("btn_confirm", [this] { speedUp(); });
    // The cells count from 0 in the order of the entries of kSpeedItems, and each handler keeps
    // its own copy of the index.
    for (int index = 0; const Ref<Widget>& cell : getRoot()->findNumbered("wt_item")) {
        onClick(cell, [this, index] {
            _speedItem = index;
            draw();
        });
        ++index;
    }
}

// If the model has no record of the slot, the caller gets one with only its slot_id filled in, so
// nobody has to check for null.
DragonCompassSlotInfoVo HeroCompassTab::getSlot(int compass) const {
    const Ref<DragonCompassSlotInfoVo> slot = dragon().getCompassSlotInfoVo(compass);
    return slot ? *slot : DragonCompassSlotInfoVo{.slot_id = compass};
}

void HeroCompassTab::turnTo(int compass) {
    _compass = compass;
    // The two compasses have separate searches. If one stood at 40 and the other at 100, keeping
    // the old value would let a false +60 fly up.
    _lastFound.reset();
    refresh();
}

void HeroCompassTab::openPanel(Panel panel) {
    _panel = panel;
    draw();
}

// A closed place leads to the unlock screen, an open and empty one to the choice of a stone, and
// one with a stone to the speed-up panel.
void HeroCompassTab::tapCompass() {
    const DragonCompassSlotInfoVo slot = getSlot(_compass);
    if (!slot.isOpen())
        Game().UI.openUI(UI::DragonCompassUnlockView);
    else if (slot.stone_tid == 0)
        DragonController::get().openDragonStoneChooseView(_compass);
    else
        openPanel(Panel::SpeedUp);
}

void HeroCompassTab::refresh() {
    // The old tick goes first, or each call of refresh would leave one more running.
    stopTimer();
    draw();
    if (getSlot(_compass).stone_tid == 0) return;
    // The tick calls draw and not refresh, so it does not restart itself. If the stone runs out it
    // goes on until the next refresh or stopTimer.
    _ticking = act::repeatForever(act::sequence(act::delay(1), act::call(whileAlive([this] { draw(); }))));
    getRoot()->runAction(_ticking);
}

void HeroCompassTab::stopTimer() {
    // The exchange empties the field, so a second call does nothing.
    if (_ticking) getRoot()->stopAction(std::exchange(_ticking, nullptr));
}

void HeroCompassTab::deactive() {
    hide();
    // Unlike hide, this also drops a speed-up that is still waiting out its delay; its request is
    // then not sent.
    if (_speeding) getRoot()->stopAction(std::exchange(_speeding, nullptr));
}

// Leaves _speeding alone. When its delay ends, the callback finds no dial any more and just sends
// the request.
void HeroCompassTab::hide() {
    stopTimer();
    for (const auto animation : {kDial, kNeedle, kLight, kBurst}) Game().UIEffect.removeSpine(*_stage, animation);
    Game().UIEffect.removeSpine(*find("wt_running"), kRunning);
}

void HeroCompassTab::draw() {
    const DragonCompassSlotInfoVo slot = getSlot(_compass);
    // Comes before all drawing: the speed-up panel makes no sense without a stone, and the search
    // may end while it is open.
    if (slot.stone_tid == 0) _panel = Panel::Info;
    find("img_top")->setPicture(PathUtil::getPngPath(fmt::format("dragon/dragon_bg1{}", _compass)));
    drawTitle(slot);
    drawOther();
    drawStone(slot);
    drawProgress(slot);
    find<StateContainer>("sc_down")->setState(_panel == Panel::Info ? 0 : 1);
    _panel == Panel::Info ? drawInfo(slot) : drawSpeedUp(slot);
}

void HeroCompassTab::drawTitle(const DragonCompassSlotInfoVo& slot) {
    // A stone without an item row counts as none here, as its quality, which names the title
    // picture, cannot be read.
    const bool isSpecial = _compass == kSpecialCompass, hasStone = isKnownItem(slot.stone_tid);
    find("img_ornament")->setPicture(isSpecial ? "dragon_title_1.png" : "dragon_title_0.png");
    find<Label>("lab_title")->setText(hasStone ? "" : lang(isSpecial ? kSpecialTitle : kNormalTitle));
    find("img_title")->setVisible(hasStone);
    if (hasStone) find("img_title")->setPicture(fmt::format("dragon_title_{}.png", colorOf(slot.stone_tid)));

    find("wt_title")->restack();

    std::string hint;
    // Despite its name the field holds a moment, not a duration: with an end of 5000 and a server
    // time of 4400, 600 seconds are left. Only the special compass shows this; once the time is up
    // it points to the VIP page instead.
    const Seconds openFor = slot.slot_remain_time - serverTime();
    if (isSpecial)
        hint = slot.isOpen() && openFor > 0 ? lang(kOpenFor, TimeUtil::getRemainTime3(openFor)) : lang(kSeeVip);
    find<RichLabel>("rlab_hint")->setText(UIUtil::setRichTextCenter(hint));
    find("rlab_hint")->setVisible(isSpecial);
}

// Draws the button that leads to the compass not shown now, with that compass's own stone, lock
// and red dot.
void HeroCompassTab::drawOther() {
    const bool isSpecial = _compass == kSpecialCompass;
    find("wt_compass_hight")->setVisible(!isSpecial);
    find("wt_compass_normal")->setVisible(isSpecial);
    const Ref<Widget> button = find(isSpecial ? "wt_compass_normal" : "wt_compass_hight");
    const DragonCompassSlotInfoVo slot = getSlot(isSpecial ? kNormalCompass : kSpecialCompass);
    button->find("img_stone")->setPicture(stonePicture(slot.stone_tid));
    button->find("img_lock")->setPicture(kLock);
    button->find("img_lock")->setVisible(!slot.isOpen());
    UIUtil::setRedDocVisible(button, slot.awaitsStone());
}

void HeroCompassTab::drawStone(const DragonCompassSlotInfoVo& slot) {
    const bool hasStone = slot.stone_tid != 0;
    const Ref<Widget> mark = find("wt_compass_select.img_state");
    mark->setVisible(!hasStone);
    // The mark is only seen on an empty place: a plus if a stone can be put in, a lock if the
    // place is still closed.
    mark->setPicture(slot.isOpen() ? kPlus : kLock);
    UIUtil::setRedDocVisible(find("wt_compass_select"), slot.awaitsStone());
    find("wt_compass_select.img_stone")->setPicture(stonePicture(slot.stone_tid));
    if (hasStone) {
        playLoop(*_stage, kDial, "action1");
        playLoop(*_stage, kNeedle);
        playLoop(*_stage, kLight);
    } else {
        for (const auto animation : {kDial, kNeedle, kLight}) Game().UIEffect.removeSpine(*_stage, animation);
    }
}

void HeroCompassTab::drawProgress(const DragonCompassSlotInfoVo& slot) {
    const DragonRules::Exploration search = dragon().getExploration(slot);
    // On the first draw, or after turnTo, there is no earlier value, so the gain is 0 and nothing
    // flies. Later a step from 120 to 150 gives +30, and a fall, as when a new search begins,
    // gives nothing.
    const Amount gain = search.found - _lastFound.value_or(search.found);
    _lastFound = search.found;
    if (gain > 0) flyGain(gain);
    find("lab_progress")->setVisible(search.total > 0);
    // The search may have found more than its total; 105 of 100 is shown as 100/100.
    find<Label>("lab_progress")->setText(fmt::format("{}/{}", std::min(search.found, search.total), search.total));
}

void HeroCompassTab::drawInfo(const DragonCompassSlotInfoVo& slot) {
    const int level = dragon().getCompassLevel();
    find<Label>("lab_level")->setText(level);
    find<Label>("lab_speed")->setText(lang(kSpeed, ConfigManager::getSeekDragonBallSpeedConfig(level)->speed));

    const bool hasStone = slot.stone_tid != 0;
    find("wt_sought")->setVisible(!hasStone);
    const std::string status =
        hasStone ? lang(kEndsIn) + TimeUtil::getRemainTime2(secondsUntil(slot.explore_remain_time)) : lang(kEmpty);
    find<RichLabel>("rlab_status")->setText(UIUtil::setRichTextCenter(status));
    if (hasStone)
        playLoop(*find("wt_running"), kRunning);
    else
        Game().UIEffect.removeSpine(*find("wt_running"), kRunning);

    find("btn_speed")->setVisible(hasStone);
    const auto button = find<Button>("btn_uplv");
    button->setText(lang(hasNextLevel() ? kUpgrade : kTopLevel));
    // Grey only marks the state. The button still takes taps, and upgrade checks the same two
    // conditions to say which one fails.
    button->setGray(!hasNextLevel() || KingData::get().getVipLevel() < getVipNeeded());
    find("wt_infoButtons")->restack();
}

void HeroCompassTab::drawSpeedUp(const DragonCompassSlotInfoVo& slot) {
    find<Label>("lab_left")->setText(lang(kStillToSearch, dragon().getExploration(slot).left));
    const ItemCounts items = ConfigManager::getSystemParam(kSpeedItems);
    for (int index = 0; const Ref<Widget>& cell : getRoot()->findNumbered("wt_item")) {
        // There must be at least as many offers as there are wt_item cells.
        const ItemCount& offer = at(items, index);
        PropItem::createItem(cell->find("wt_icon"), ItemCount{offer.tid, 1}, {.isShowTips = false, .fit = true})
            .setItemCount(fmt::format("{}/1", Holdings::count(offer.tid)));
        cell->find<Label>("lab_price")->setText(offer.num);
        cell->find("img_choose")->setVisible(index == _speedItem);
        ++index;
    }
    // Made only to read the name and the value of the chosen item; it stands for nothing that the
    // player owns.
    const Ref<ItemVo> chosen = PropsController::createBaseItemVo({at(items, _speedItem).tid, 1});
    find<Label>("lab_itemName")->setText(chosen->getName());
    find<Label>("lab_itemDesc")->setText(lang(kSearchesAtOnce, chosen->getItemValue()));
}

void HeroCompassTab::flyGain(Amount gain) {
    constexpr int kOrder = 99999;
    constexpr Vec2 kRise{0, 50}, kLargeRise{0, 130};
    constexpr double kSeconds = 1, kGrowSeconds = 0.1, kLargeScale = 2, kEndScale = 0.2;

    // Reading the mark also clears it, so one speed-up enlarges one gain, and the next small step
    // of the search is drawn plainly again.
    const bool isLarge = std::exchange(_isSpedUp, false);
    const auto label = make<Label>();
    label->applyStyle("outlined");
    label->setTextColor(ColorUtil::GREEN2);
    label->setFontSize(26);
    label->setText(fmt::format("+{}", gain));
    label->setPosition(Vec2{_top->getWidth() / 2 - (isLarge ? 0 : 50), _top->getHeight() / 2 - 100});
    _top->addChild(label, kOrder);
    // A large gain starts in the middle, grows to double size in 0.1 seconds, then rises 130 while
    // it fades and shrinks. A plain one starts 50 further left and rises 50. Both remove their
    // label at the end.
    if (isLarge)
        label->runAction(act::sequence(
            act::scaleTo(kGrowSeconds, kLargeScale),
            act::spawn(act::moveBy(kSeconds, kLargeRise), act::fadeOut(kSeconds), act::scaleTo(kSeconds, kEndScale)),
            act::removeSelf()));
    else
        label->runAction(
            act::sequence(act::spawn(act::moveBy(kSeconds, kRise), act::fadeOut(kSeconds)), act::removeSelf()));
}

void HeroCompassTab::upgrade() {
    // Asked first, as at the top level the VIP level no longer matters.
    if (!hasNextLevel()) return TipsController::get().showTips(kTopLevel);
    if (KingData::get().getVipLevel() < getVipNeeded())
        return TipsController::get().showTips(lang(kVipNeeded) + toText(getVipNeeded()));
    DragonController::get().openDragonCompassUpgradeView();
}

void HeroCompassTab::speedUp() {
    // One confirmation at a time: during the second of animation further taps are ignored.
    if (_speeding) return;
    const ItemCounts items = ConfigManager::getSystemParam(kSpeedItems);
    const ItemCount offer = at(items, _speedItem);
    // Either one item or its price in diamonds is enough. With no item and a price of 50, 49
    // diamonds are refused and 50 pass.
    if (Holdings::count(offer.tid) == 0 && KingData::get().getDiamond() < offer.num)
        return TipsController::get().showTips(kCannotPay);

    // Holds copies, so turning the compass or choosing another item during the delay does not
    // change what was confirmed.
    const auto request = [compass = _compass, tid = offer.tid, flag = find<Checkbox>("cb1")->isChecked()] {
        DragonController::get().reqDragonExploreSpeed(compass, tid, flag);
    };
    const Ref<SpineWidget> dial = Game().UIEffect.findSpine(*_stage, kDial);
    // Without a dial there is nothing to animate, and the request goes out at once.
    if (!dial) return request();
    dial->animation->setTimeScale(kSpeedUpScale);
    const auto finish = [this, request] {
        // Cleared first, so that the player can confirm again.
        _speeding = nullptr;
        // Looked up anew, since hide may have removed the dial in the meantime.
        if (const auto running = Game().UIEffect.findSpine(*_stage, kDial)) {
            running->animation->setTimeScale(1);
            // A burst left from an earlier speed-up is taken away, so that this one plays from its
            // start.
            Game().UIEffect.removeSpine(*_stage, kBurst);
            Game().UIEffect.addSpineRo(*_stage, kBurst);
        }
        request();
    };
    _speeding = act::sequence(act::delay(kSpeedUpSeconds), act::call(whileAlive(finish)));
    getRoot()->runAction(_speeding);
}
