/*
 * Shows a hero's array of stone holes and the panel beside it, which is the overview, the list of
 * stones to wear or the details of one stone. `_hole` is the selected hole, counted from 1, with 0
 * for none, and it has to agree with the panel on show. Taps select a hole and open the list or
 * the details, depending on whether it holds a stone. Server answers and bag changes arrive as
 * global events, which redraw the holes or their dots and then refresh or leave the open panel.
 */
#include "package/hero/stone/view/ZhenFaView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/common/Figures.h"
#include "package/common/HelpButton.h"
#include "package/common/TabStrip.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr TextId kHelp{540019}, kHoleOpens{540022}, kHoleIsClosed{540023}, kLevelRaised{540057};
constexpr TextId kSwornNone{602260}, kSwornBorrows{602261};
constexpr AudioId kHoleSound{2000};

int conditionOf(int hole) {
    // Holes count from 1 and the parameter's entries from 0, so hole 4 reads entry 3.
    return atOr(ConfigManager::getSystemParam(kStoneHoleStars), hole - 1);
}

}  // namespace

void ZhenFaView::bindAllEvents() {
    bindHelpButton(find("btn_tip"), kHelp);
    onClick("btn_get", [] { HeroController::get().openFushiLotteryView(); });
    for (const auto name : {"img_bg", "wt_wearPanel.btn_back", "wt_stonePanel.btn_back"})
        onClick(name, &ZhenFaView::backToOverview);
    // Each handler captures its own number, as `hole++` runs once for each widget. They start at 1
    // because 0 stands for no selection.
    for (int hole = 1; const Ref<Widget>& widget : _holes) onClick(widget, [this, id = hole++] { onHoleTapped(id); });
}

void ZhenFaView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Stone_Wear_Succ, &ZhenFaView::onStoneWorn);
    addGlobalEventHandler(Event::Stone_Unload_Succ, &ZhenFaView::onStoneTakenOff);
    addGlobalEventHandler(Event::Stone_UpLv_Succ, &ZhenFaView::onStoneRaised);
    addGlobalEventHandler(Event::HERO_HOLY_MANAGE_UPDATE, &ZhenFaView::onHeroUpdate);
    addGlobalEventHandler(Event::GAME_START, &ZhenFaView::onHeroRefilled);
    addGlobalEventHandler(Event::bagUpdate, &ZhenFaView::onBagUpdate);
    addGlobalEventHandler(Event::Hero_Stone_Red_Update, &ZhenFaView::onRedUpdate);
    addGlobalEventHandler(Event::Hero_Stone_Free_Time, &ZhenFaView::showPrayerDot);
}

void ZhenFaView::setUp() {
    _stoneTabs = TabStrip::create(findNumbered("sc_stoneTab"));
    addSpineToNode(*find("img_top"), "E4501_QM",
                   {.position = {find("img_top")->getWidth() / 2, find("img_top")->getHeight() / 2}});
}

void ZhenFaView::active(const ZhenFaViewArgs& args) {
    const SwornHallModel& hall = SwornHallController::get().getModel();
    _hero = args.heroVo;
    // A preview counts as sworn whatever the hero's own state is.
    _isSworn = args.isSwornPreview || _hero->isPeachSwornHero();
    // The leader may be null, which canLeaderFill allows for.
    _leader = findHero(args.isSwornPreview ? args.leaderId : hall.getSwornLeadHeroId(_hero->getId()));
    find<Label>("lab_title")->setText(HeroDefine::ZHENFA_DATE(_hero->getJob()).name);
    find("img_top")->setPicture(PathUtil::getPngPath(fmt::format("zhenfa_{}", static_cast<int>(_hero->getJob()))));
    find("btn_get")->setVisible(!args.isSwornPreview);
    showHoles();
    showPrayerDot();
    // Comes last: it gives the new hero to the overview and clears a selection left from the hero
    // shown before.
    backToOverview();
}

void ZhenFaView::deactive() {
    fireGlobalEvent(Event::Hero_Stone_Red_Update);
}

void ZhenFaView::showHoles() {
    // The arrangement depends on how many holes are open, so all positions are set again whenever
    // that number may have changed.
    const auto places = HeroDefine::STONE_POS(static_cast<int>(_hero->getStoneList().size()));
    for (int id = 1; id <= std::ssize(_holes); ++id) {
        // Holes beyond the end of the arrangement stay where they are.
        if (const Vec2* place = tryAt(places, id - 1)) _holes[id - 1]->setPosition(*place);
        showHole(*_holes[id - 1], id);
    }
    find<BitmapLabel>("blab_score")->setText(_hero->getStoneFight());
    showHoleDots();
}

void ZhenFaView::showHole(Widget& hole, int id) {
    const int opened = static_cast<int>(_hero->getStoneList().size());
    const Ref<HeroStoneVo> stone = _hero->getStoneVoById(id);
    // One closed hole is shown as the next goal. With 3 open, holes 1 to 3 appear normally, hole 4
    // with a lock and its condition, and hole 5 onwards not at all.
    hole.setVisible(id <= opened + 1);
    hole.find("img_lock")->setVisible(id > opened);
    hole.find("lab_lock")->setVisible(id > opened);
    if (id > opened) hole.find<Label>("lab_lock")->setText(lang(kHoleOpens, conditionOf(id)));

    // Both flags are false when there is no stone object, so neither the picture for an empty hole
    // nor a stone appears.
    const bool isEmpty = stone && stone->getIsEmpty(), isFilled = stone && !isEmpty;
    hole.find("img_canput")->setVisible(isEmpty);
    // A sworn hero's empty hole shows whether the leader has a stone to lend for it.
    hole.find("img_canput")
        ->setPicture(!_isSworn           ? "ui/hero/stone/add.png"
                     : canLeaderFill(id) ? "common_90120.png"
                                         : "zhenfa_wear_pictxt.png");
    hole.find("img_icon")->setVisible(isFilled);
    hole.find("lab_name")->setVisible(isFilled);
    // `stone` may be null up to here, and what follows reads from it.
    if (!isFilled) return;
    hole.find("img_icon")->setPicture(stone->getIcon());
    hole.find<Label>("lab_name")->setText(stone->getStoneName());
    hole.find<Label>("lab_name")->setTextColor(DARK_ITEM_COLOR_TEXT[stone->getQuality()]);
}

/// A sworn hero borrows the stones of the leader.
bool ZhenFaView::canLeaderFill(int hole) const {
    const Ref<HeroStoneVo> stone = _leader ? _leader->getStoneVoById(hole) : nullptr;
    // False for a missing leader, for a hole the leader does not have and for an empty one.
    return stone && !stone->getIsEmpty();
}

void ZhenFaView::showHoleDots() {
    for (int id = 1; id <= std::ssize(_holes); ++id)
        UIUtil::setRedDocVisible(_holes[id - 1], HeroRedDots::getStoneRedById2(*_hero, id));
}

void ZhenFaView::showPrayerDot() {
    UIUtil::setRedDocVisible(find("btn_get"), HeroStoneController::get().getModel().isShowStoneLotteryRedDod());
}

void ZhenFaView::onHoleTapped(int hole) {
    Game().Audio.play(kHoleSound);
    // The same count decides the lock in showHole, so a hole drawn with a lock answers with its
    // condition.
    if (hole > std::ssize(_hero->getStoneList()))
        return TipsController::get().showTips(kHoleIsClosed, conditionOf(hole));
    const Ref<HeroStoneVo> stone = _hero->getStoneVoById(hole);
    if (!stone) return;
    // A second tap on the selected hole skips selectHole, which would throw away the materials
    // already chosen.
    if (hole != _hole) {
        // A sworn hero cannot fill an empty hole directly, so the tap explains where a stone would
        // come from and leaves the selection alone.
        if (stone->getIsEmpty() && _isSworn)
            return TipsController::get().showTips(canLeaderFill(hole) ? kSwornBorrows : kSwornNone);
        selectHole(hole);
    }
    stone->getIsEmpty() ? openWearList() : openStonePanel();
}

void ZhenFaView::selectHole(int hole) {
    _hole = hole;
    // The materials were picked for the stone selected until now and must not carry over to
    // another.
    _levelUp->forgetMaterials();
    for (int id = 1; id <= std::ssize(_holes); ++id) _holes[id - 1]->find("img_select")->setVisible(id == hole);
}

void ZhenFaView::backToOverview() {
    // No hole has the number 0, so this takes the mark off all of them.
    selectHole(0);
    _panels->setState(kOverview);
    _overview->show(_hero);
}

void ZhenFaView::openWearList() {
    // `_hero` and `_hole` are read when a stone is tapped, not when the list opens, so the card is
    // given the hole selected at that moment.
    const auto openTips = [this](const Ref<ItemVo>& stone) {
        HeroStoneController::get().openStoneWearView({.itemVo = stone,
                                                      .heroVo = _hero,
                                                      .posIndex = _hole,
                                                      .bestAttrIdList = _wearList->getBestTypes(*stone),
                                                      .isInBag = true});
    };
    _panels->setState(kWearList);
    _wearList->open(_hero->getJob(), {.stones = getWearableStones(), .onTap = whileAlive(openTips)});
}

FushiList ZhenFaView::getWearableStones() const {
    // The result depends on the stone types worn now, so it is fetched again for each opening and
    // refresh of the list and not stored.
    const std::vector<int> worn = _hero->getStoneTypeList();
    return BagController::get().getModel().getSortFushiList({worn.begin(), worn.end()});
}

void ZhenFaView::openStonePanel() {
    _panels->setState(kStone);
    showStonePanel();
    const Ref<StateContainer> pages = find<StateContainer>("sc_stonePages");
    // The callback holds `pages` by reference, so it is bound to the lifetime of that container
    // and not to this view's.
    _stoneTabs->show({.onChosen = pages->whileAlive([&pages = *pages](int page) { pages.setState(page); })});
}

void ZhenFaView::showStonePanel() {
    // The stone is used without a null check, so a hole that has a stone object must be selected
    // before this is called.
    const ChosenStone chosen{_hero, _hero->getStoneVoById(_hole), _isSworn};
    // Remembered so that onHeroUpdate can tell whether the attributes on show are out of date.
    _shownAttrs = chosen.stone->getAllAttrList();
    _detail->show(chosen);
    _levelUp->show(chosen);
}

void ZhenFaView::onStoneWorn(int result) {
    if (result != kSuccess) return;
    // backToOverview resets `_hole` to 0, so the number is saved first.
    const int hole = _hole;
    showHoles();
    backToOverview();
    // Acts like a tap on the hole just filled and so opens the details of the new stone.
    if (hole != 0) onHoleTapped(hole);
}

void ZhenFaView::onStoneTakenOff(int result) {
    if (result != kSuccess) return;
    showHoles();
    backToOverview();
}

void ZhenFaView::onStoneRaised(int result) {
    if (result != kSuccess) return;
    TipsController::get().showTips(kLevelRaised);
    // The old choice has to go before the panel is drawn again below.
    _levelUp->forgetMaterials();
    if (_panels->getState() == kStone) showStonePanel();
    _overview->show(_hero);
}

void ZhenFaView::onHeroUpdate() {
    showHoles();
    // An attribute that was passed on arrives without any other answer.
    const Ref<HeroStoneVo> stone = _hero->getStoneVoById(_hole);
    // Hero updates come for many reasons, so the panel is redrawn only if the attributes differ
    // from those last shown. This runs after showHoles, which is needed either way.
    if (_panels->getState() == kStone && stone && !stone->getIsEmpty() && stone->getAllAttrList() != _shownAttrs)
        showStonePanel();
}

void ZhenFaView::onHeroRefilled() {
    showHoles();
    _overview->show(_hero);
    // The wear list is left as it is: only the details depend on the stone in the hole.
    if (_panels->getState() != kStone) return;
    const Ref<HeroStoneVo> stone = _hero->getStoneVoById(_hole);
    // The stone may be gone after the refill, and the details cannot be shown without one.
    stone && !stone->getIsEmpty() ? showStonePanel() : backToOverview();
}

void ZhenFaView::onBagUpdate() {
    showHoleDots();
    // Chosen materials can leave the bag by other ways, so the choice is checked on each bag
    // change, whichever panel is open.
    _levelUp->dropLostMaterials();
    // A closed list needs no update, as openWearList fetches the stones anew.
    if (_panels->getState() == kWearList) _wearList->refresh(getWearableStones());
}

void ZhenFaView::onRedUpdate() {
    // Redraws dots only, without touching the selection or the open panel.
    showHoleDots();
    _detail->showRedDot();
}
