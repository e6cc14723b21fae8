/*
 * Draws a track of days and lets the player claim the awards of the chosen one. The base class
 * keeps the goals and the chosen day. Each update stores the list, asks the derived page through
 * chooseDay which day to choose, and rebuilds the track. The derived pages decide how a day's item
 * and the chosen day look, and whether a tap on a day changes the choice. Claiming sends only the
 * id, and the page changes when the next list arrives.
 */
#include "package/activity/goals/view/DayTrackPages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StatePicture.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kHelp{25301}, kAlreadyClaimed{25302}, kNotReached{25303}, kClaimed{21512};
/// Around the day as a numeral and as a number.
constexpr TextId kDay{38005};
constexpr Color kChosenTitle{0xff, 0xfb, 0x63}, kTitle{0xf0, 0xe6, 0xd1};
/// From there on the track is wider than the page.
constexpr int kFirstDayOutOfView = 5;
constexpr double kItemScale = 0.9;

/// Days whose award is a look for the player.
constexpr int kPortraitDay = 7, kSkinDay = 5;
constexpr double kNameLift = 30;

/// Between the awards of a day, by their number.
double gapOf(std::size_t awards) {
    // Two awards are 110 apart, and the gap shrinks as they grow in number. None, or more than
    // three, gives 0.
    constexpr double kGaps[] = {180, 110, 30};
    return awards >= 1 && awards <= std::size(kGaps) ? kGaps[awards - 1] : 0;
}

void hideSkinMark(const PropItem& item) {
    if (const Ref<Picturebox> mark = item.getDressIcon()) mark->setVisible(false);
}

}  // namespace

void DayTrackPage::bindAllEvents() {
    onClick("btnGet", &DayTrackPage::claimChosen);
    onClick("btnHelp", [this] { TipsController::get().openHelpTipsView(lang(kHelp), *find("btnHelp")); });
}

void DayTrackPage::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, &DayTrackPage::redraw);
}

int DayTrackPage::getFurthest(std::optional<ITEM_AWARD_STATE> state) const {
    // The last match in list order wins, and the list is kept in the order in which it arrived. If
    // days 1 and 2 are Got, 3 is CanGet and 4 is NotGet, the result is 3 without a state and 2 for
    // Got. With a state, 0 means that no day is in it.
    int furthest = state ? 0 : 1;
    for (const ActivityProgressVo& day : _goals)
        if (state ? day.state == *state : day.state != NotGet) furthest = day.id;
    return furthest;
}

void DayTrackPage::redraw(const SC_ACTIVITY_YUNYING_PROGRESS_INFO& goals) {
    _goals = goals.list;
    // The goals must be stored before this, since both chooseDay and choose read them.
    choose(chooseDay());
    // The scroll is put off by a callback with no delay, after the items have been set. Days count
    // from 1 and items from 0, so day 5 is item 4.
    if (getFurthest() >= kFirstDayOutOfView) delayCallback(0, [this] { _days->scrollToItem(getDayInView() - 1); });
}

void DayTrackPage::choose(int day) {
    // Set before the items, because showDay compares each day with it to light the chosen one. All
    // days are set again, so the former choice loses its light.
    _chosen = day;
    _days->setItems(_goals, [this](Widget& node, const ActivityProgressVo& goal) { showDay(node, goal); });
    // If no goal has the chosen number, for instance in an empty list, the button and the chosen
    // day's part stay as they were.
    if (const ActivityProgressVo* chosen = findChosen()) {
        find("btnGet")->setGray(chosen->state != CanGet);
        showChosen(*chosen);
    }
}

const ActivityProgressVo* DayTrackPage::findChosen() const {
    return findBy(_goals, &ActivityProgressVo::id, _chosen);
}

void DayTrackPage::showDay(Widget& node, const ActivityProgressVo& day) {
    const bool isChosen = day.id == _chosen;
    const auto title = node.find<Label>("labTitle");
    title->setText(lang(kDay, day.id, day.id));
    title->setTextColor(isChosen ? kChosenTitle : kTitle);
    node.find("imgLight")->setVisible(isChosen);
    node.find("imgCircleOwned")->setVisible(day.state == Got);
    // The stretch of the track that leads here.
    node.find("img_way")->setVisible(day.id > 1);
    // With day 3 as the furthest, the stretches to days 2 and 3 are done. Day 1 has none, as
    // nothing leads to it.
    node.find("img_wayDone")->setVisible(day.id > 1 && day.id <= getFurthest());
    if (!day.award_list.empty()) showItem(node, day);
    UIUtil::setRedDocVisible(refOf(node), day.state == CanGet);
    // The id is captured instead of the goal, since redraw replaces the list the goal belongs to.
    onClick(node, [this, id = day.id] { onDayTapped(id); });
}

void DayTrackPage::claimChosen() const {
    // Only a day in neither of the two refused states is claimed; the others answer with a tip.
    const ActivityProgressVo* day = findChosen();
    if (!day) return;
    if (day->state == NotGet) return TipsController::get().showTips(kNotReached);
    if (day->state == Got) return TipsController::get().showTips(kAlreadyClaimed);
    claim(day->id);
}

HallLook ActivityDoubleHoliday::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_shuangQing_task_{}", getActivityId()))};
}

void ActivityDoubleHoliday::setUp() {
    const Ref<Widget> stage = find("wtEffect");
    addSpineToNode(*stage, "E10041_QM", {.position = stage->getSize().center()});
}

// A tap on the day already chosen would only rebuild the same track.
void ActivityDoubleHoliday::onDayTapped(int day) {
    if (day != getChosen()) choose(day);
}

// A claimed day hides its place and gets no item. Otherwise only the first award is shown here,
// and showChosen lists them all. The portrait day is drawn at full size with a picture of its own,
// the others at 0.9.
void ActivityDoubleHoliday::showItem(Widget& node, const ActivityProgressVo& day) {
    const Ref<Widget> place = node.find("wtPropItem");
    place->setVisible(day.state != Got);
    if (day.state == Got) return;
    const bool isPortrait = day.id == kPortraitDay;
    PropItem item = PropItem::createItem(
        place, atOr(PropsController::createServerItemVos(day.award_list), 0),
        {.isShowTips = false, .isShowNum = false, .isShowName = true, .scale = isPortrait ? 1 : kItemScale});
    item.removeItemColorBg();
    item.setNamePositionOffset({0, kNameLift});
    if (!isPortrait) return;
    hideSkinMark(item);
    if (const Ref<Picturebox> icon = item.getIcon()) icon->setPicture("activity_double_headPortrait.png");
}

void ActivityDoubleHoliday::showChosen(const ActivityProgressVo& day) {
    find<StatePicture>("simgFont")->setState(day.state == Got ? 1 : 0);
    find<Label>("labDay")->setText(lang(kDay, Common::getChineseNum(day.id), day.id));
    const auto awards = find<List>("pgv_award");
    // The spacing depends on the number of awards, so it is set anew for each chosen day.
    awards->setItemSpacing({gapOf(day.award_list.size()), 0});
    showAwards(awards, PropsController::createServerItemVos(day.award_list));
}

HallLook ActivityExquisiteView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_exquisite")};
}

int ActivityExquisiteView::chooseDay() const {
    // With days 2 and 3 claimable, 3 is chosen first and, once it is Got, 2. When none is left,
    // the furthest reached day is taken, which is at least 1.
    const int claimable = getFurthest(CanGet);
    return claimable != 0 ? claimable : getFurthest();
}

void ActivityExquisiteView::showItem(Widget& node, const ActivityProgressVo& day) {
    const Ref<Widget> place = node.find("wtPropItem");
    const Ref<ItemVo> award = atOr(PropsController::createServerItemVos(day.award_list), 0);
    PropItem item = PropItem::createItem(place, award, {.scale = kItemScale});
    item.setSwallowTouches(true);
    if (award) item.setItemCount(PropItem::formatCount(award->getNum()));  // here also a single piece
    if (day.id == kSkinDay) hideSkinMark(item);
    // Here a claimed day keeps its item and is greyed, so the look must be set for both cases.
    place->setGray(day.state == Got);
}

void ActivityExquisiteView::showChosen(const ActivityProgressVo& day) {
    find<Button>("btnGet")->setText(lang(day.state == Got ? kClaimed : CommonText::kClaim));
}
