/*
 * Runs a hall of activities: its tabs come from the model's list for the hall's type, and around
 * the chosen page stand a background, a banner, a help button, an arrow and the time left.
 * `onTabChosen` puts this frame back to the default look, and `showLook` applies any other. The
 * page area and the background are measured from the visible banner, so its visibility and height
 * must be settled first. Events from the model's side refresh the tabs, red dots and time left,
 * and the closing of another hall lets this one take back its page.
 */
#include "package/activity/view/ActivityViewMaster.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/ActivityTab.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kTimeLeft{819}, kOver{56015};

/// Where the time left stands on the banner, by the activity's time place: the corner, and the distance from it.
struct TimePlace {
    // `corner` serves both as the label's anchor and as a fraction of the banner's width and
    // height; `inset` is then added as a plain distance.
    Vec2 corner, inset;
};
/// The bottom left corner leaves room for the chat button, which rests beside it.
constexpr TimePlace kTimePlaces[] = {{{0, 0}, {76, 10}}, {{1, 0}, {-20, 10}}, {{0, 1}, {20, -10}}, {{1, 0}, {-50, 10}}};

constexpr double kArrowPause = 0.2;
/// How much of a background picture the banner hides on a phone.
constexpr double kBehindBanner = 192;
constexpr int kSuperGrowthFund = 14, kSuperFundPanel = 2;

ActivityModel& model() {
    return ActivityController::get().getModel();
}

/// Null for a screen that is no hall.
const ActivityHall* findHall(UIName screen) {
    return findBy(
        kActivityHalls, [](const ActivityHall& hall) { return UIName(hall.screen); }, screen);
}

/// The first list that the player sees there, or null.
Ref<ScrollView> findShownList(const Ref<Node>& node) {
    // A hidden node ends the search for its whole branch, so a list on a hidden part of the page
    // is not found.
    if (!node->isVisible()) return nullptr;
    const auto list = node.as<ScrollView>();
    if (list && list->getDirection() == qx::ScrollDirection::Vertical) return list;
    // Depth first, in the order of the children. A list that scrolls sideways is searched too, for
    // it may hold a vertical one.
    for (const Ref<Node>& child : node->getChildren())
        if (const Ref<ScrollView> found = findShownList(child)) return found;
    return nullptr;
}

std::string iconOf(const ActivityVo& activity) {
    // The "icon" parameter goes first if it can be read as a number; otherwise the activity's own
    // id names the picture.
    return PathUtil::getActivityIcon(parseInt(activity.getBackParamValueByKey("icon")).value_or(activity.getID()));
}

std::string bannerOf(const ActivityVo& activity) {
    // The id names the picture by default. Activity 14 with panel type 2 ends in "14_2", and a
    // back activity takes its whole ending from the "banner" parameter.
    std::string name = toText(activity.getID());
    if (ActivityDefine::isBackActivityId(activity.getID()))
        name = activity.getBackParamValueByKey("banner");
    else if (activity.getID() == kSuperGrowthFund && activity.getPanelType() == kSuperFundPanel)
        name += "_2";
    return PathUtil::getPngPath("welfare_banner/txt_cn_activity_top_bg" + name);
}

}  // namespace

// The screen's name must be one of `kActivityHalls`, for `findHall` gives null for others and its
// result is used here without a check.
ActivityViewMaster::ActivityViewMaster(const ViewInit& init) : TabViewMaster(init), _type(findHall(getName())->type) {}

void ActivityViewMaster::bindFrameEvents() {
    onClick(_help, [this] { ActivityController::get().openHelp(getCurActivityId(), *_help); });
}

void ActivityViewMaster::addFrameEventHandlers() {
    addGlobalEventHandler(Event::Activity_New_Open, &ActivityViewMaster::onOpened);
    addGlobalEventHandler(Event::ActivityUpdate, &ActivityViewMaster::onChanged);
    addGlobalEventHandler(Event::DeleteActivity, &ActivityViewMaster::onDeleted);
    // The whole list comes after a lost link.
    addGlobalEventHandler(Event::InitActivity, [this] {
        // Without ids no chosen page is cleared for deletion, but the tabs are read again, a start
        // tab is set if none is chosen, and an empty hall closes.
        onDeleted({});
        showTimeLeft();
    });
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        // A moment later, for all halls may be closing.
        if (findHall(closed.name)) delayCallback(0, &ActivityViewMaster::regainPage);
    });
}

void ActivityViewMaster::setUpFrame() {
    FrameGeometry::cover(*find("wt_master"), FrameGeometry::betweenBars());
}

void ActivityViewMaster::active(const ActivityHallArgs& args) {
    initData();
    // An activity named by the caller goes before the hall's own first tab.
    setStartTab(args.activityId ? TabKey(*args.activityId) : getFirstTab());
    refreshTabList();
    setTimer(kArrowPause, &ActivityViewMaster::showArrow);
}

TabKey ActivityViewMaster::getFirstTab() const {
    if (_type == ActivityType::ActivityLimitTime) return {};  // its first tab, red or not
    const std::optional<int> first = model().getFirstActivityID(_type);
    return first ? TabKey(*first) : TabKey();
}

int ActivityViewMaster::getCurActivityId() const {
    const std::optional<int> position = getSelectPageIndex();
    return position ? getTabDataData(*position).tabIndex.getNumber() : 0;
}

Ref<ActivityVo> ActivityViewMaster::getActivity() const {
    return model().getActivityInfoById(getCurActivityId());
}

std::vector<TabData> ActivityViewMaster::readTabs() {
    // The red dot's callback keeps just the id and asks the model when it runs, so it does not
    // depend on the count at the time the tab was built.
    return mapped(model().getDataListByType(_type), [](const Ref<ActivityVo>& activity) {
        return TabData{.pageName = ActivityPages::get().find(activity->getPanelID()),
                       .tabIndex = activity->getID(),
                       .tabName = activity->getName(),
                       .showRed = detached([id = activity->getID()] { return TabRed(model().getRedNum(id)); }),
                       .tabIcon = iconOf(*activity)};
    });
}

void ActivityViewMaster::fillTabCell(int position, Widget& cell, const TabData& tab) {
    showActivityTab(cell, tab.tabName, tab.tabIcon);
    const Ref<Widget> idleFace = cell.find("btn_up");
    Game().Audio.setBtnAudioId(idleFace, 0);  // choosing it plays the sound
    Game().Audio.setBtnAudioId(cell.find("btn_down"), CommonSound::kTab);
    // The handler keeps the position and not the activity, so a cell has to be filled again when
    // its tab moves.
    onClick(idleFace, [this, position] { choosePage(position); });
}

Ref<StateContainer> ActivityViewMaster::getTabSwitch(const Ref<Widget>& cell) const {
    return cell.as<StateContainer>();
}

void ActivityViewMaster::setTabRed(const Ref<Widget>& cell, TabRed red) {
    UIUtil::setRedDocVisible(cell, red.isOn);
}

void ActivityViewMaster::choosePage(int position) {
    Game().Audio.play(CommonSound::kTab);
    TabViewMaster::choosePage(position);
}

void ActivityViewMaster::onTabChosen(int /*position*/) {
    // Resets the frame, so that nothing of the former page's look stays behind.
    showLook({});
}

Ref<BaseView> ActivityViewMaster::openPage(UIName page) {
    // Called in both cases: it puts up the notice for a tab without a page, and takes it down for
    // one that has a page.
    showEmptyNotice(*find("wt_noPage"), !page, CommonText::kNotAvailable);
    if (!page) return nullptr;
    // A link on a page may lead to another hall with the same page, and there is only one of each.
    Game().UI.closeUI(page);
    return Game().UI.openUI(page, refOf(*this));
}

void ActivityViewMaster::regainPage() {
    const std::optional<int> position = getSelectPageIndex();
    // Nothing to regain if no tab is chosen or the page is still here.
    if (!position || !getChildrenList().empty()) return;
    // The tab still counts as chosen although its page is gone, so the choice is cleared before it
    // is made again.
    clearChoosePage();
    // The base version, because the override would play the tab's sound without a click.
    TabViewMaster::choosePage(*position);
}

void ActivityViewMaster::setPageVisible(int position, bool visible) {
    TabViewMaster::setPageVisible(position, visible);
    // Showing a page leaves the frame to `showLook`. Hiding it strips the frame, but brings back
    // the close button, which the last look may have hidden.
    if (visible) return;
    _bannerArea->setVisible(false);
    _arrow->setVisible(false);
    _close->setVisible(true);
    _background->setPicture("");
    showEmptyNotice(*find("wt_noPage"), false);
}

// The list of activities.

void ActivityViewMaster::onOpened() {
    refreshTabList();
    if (const auto position = getSelectPageIndex()) getTabStrip()->scrollToWidget(*getTabCell(*position));
}

void ActivityViewMaster::onChanged(const std::vector<int>& ids) {
    for (const int id : ids) refreshRed(getTabIndexToIndex(id).value_or(0));
    // The time left belongs to the chosen activity alone, so changes to others do not restart its
    // countdown.
    if (contains(ids, getCurActivityId())) showTimeLeft();
}

void ActivityViewMaster::onDeleted(const std::vector<int>& ids) {
    // The order matters: clearing a deleted page leaves no tab chosen, which makes the next line
    // set a new start tab before the tabs are read again. If another activity was deleted, the
    // choice stays.
    if (contains(ids, getCurActivityId())) clearChoosePage();
    if (!getSelectPageIndex()) setStartTab(getFirstTab());
    refreshTabList();
    if (getTabStrip()->getItemCount() == 0) close();
}

// What surrounds the page.

void ActivityViewMaster::showLook(const HallLook& look) {
    const Ref<ActivityVo> activity = getActivity();
    _background->setPicture(look.background);
    _arrow->setVisible(look.hasArrow);
    _close->setVisible(look.hasClose);
    // Without an activity there is no banner, even if the look asks for one. The code after the
    // check further down relies on this when it uses `activity`.
    _bannerArea->setVisible(look.hasBanner && activity);
    if (_bannerArea->isVisible()) showBanner(*activity);
    // After the banner, whose visibility and height decide how far the picture moves down.
    fitBackground();
    // Kept because server events call `showTimeLeft` again later, with no look at hand.
    _hasTimeLeft = look.hasTimeLeft;
    if (!_bannerArea->isVisible()) return;
    _help->setVisible(look.hasHelp && !activity->getTipDes().empty());
    showTimeLeft();
}

/// A wide display cuts off the picture's foot, for titles and heads are at its top. The taller banner there pushes it
/// down, so that the same part as on a phone lies beneath.
void ActivityViewMaster::fitBackground() {
    const Size room = _background->getParentWidget()->getSize(), picture = _background->getPictureSize();
    // A picture without a size would lead to a division by zero, so the background keeps its place
    // and height.
    if (picture.width <= 0 || picture.height <= 0) return;
    // The larger ratio makes the picture cover the room in both directions; what is too much
    // sticks out.
    const double scale = std::max(room.width / picture.width, room.height / picture.height);
    const double banner = _bannerArea->isVisible() ? _bannerArea->getHeight() : 0;
    _background->setHeight(picture.height * scale);
    // At a scale of 1.5 the banner may hide 192 * 1.5 = 288 of the picture. A banner 388 high
    // moves it down by 100, and one of 288 or less not at all.
    _background->setPositionY(room.height - std::max(banner - kBehindBanner * scale, 0.0));
}

/// While there is more below.
void ActivityViewMaster::showArrow() {
    if (!_arrow->isVisible() || getChildrenList().empty()) return;
    const Ref<ScrollView> list = findShownList(getChildrenList().front()->getRoot());
    // Alpha and not visibility, because `getPageArea` keeps room for a visible arrow and the check
    // above would never bring back a hidden one. The 1 allows for fractions: an offset of 199.5
    // out of 200 counts as the end.
    _arrow->setAlpha(list && list->getOffset().y + 1 < list->getMaxOffset().y ? 1 : 0);
}

void ActivityViewMaster::showBanner(const ActivityVo& activity) {
    _banner->setPicture(bannerOf(activity));
    _banner->sizeToPicture();
    const double width = _bannerArea->getWidth();
    // The area takes on the picture's proportions at its own width: a picture of 1500 by 300 in an
    // area 750 wide makes it 150 high. A picture without a height leaves the area as it was.
    if (_banner->getHeight() > 0) _bannerArea->setHeight(_banner->getHeight() * width / _banner->getWidth());
    _banner->setSize(_bannerArea->getSize());
    _bannerArea->restack();
}

void ActivityViewMaster::showTimeLeft() {
    const Ref<ActivityVo> activity = getActivity();
    // Time places count from 1, so 1 is the first entry of the table. Without an entry, or with an
    // end time of 0, no time is shown.
    const TimePlace* place = activity ? tryAt(kTimePlaces, activity->getTimePlace() - 1) : nullptr;
    const bool isShown = _hasTimeLeft && place && activity->getEndTime() > 0;
    _timeLeft->setVisible(isShown);
    // Stopped before the return, or the count of the former activity would run on in the hidden
    // label.
    stopCountdown(_timeLeft);
    if (!isShown) return;
    _timeLeft->setAnchorPoint(place->corner);
    // On a banner of 750 by 300, place 3 gives (20, 290) and place 4 gives (700, 10).
    _timeLeft->setPosition(Vec2(_bannerArea->getWidth() * place->corner.x, _bannerArea->getHeight() * place->corner.y) +
                           place->inset);
    const auto format = [](Seconds left) {
        return lang(kTimeLeft, left > 0 ? ColorUtil::getGreenTxt(TimeUtil::getRemainTime3(left)) : lang(kOver), "");
    };
    startCountdown(_timeLeft, activity->getEndTime() - serverTime(), {.format = detached(format)});
}

Rect ActivityViewMaster::getPageArea() const {
    const double banner = _bannerArea->isVisible() ? _bannerArea->getHeight() : 0;
    Rect area = FrameGeometry::betweenBars(find("wt_masterTab")->getHeight() + banner);
    if (_arrow->isVisible()) {
        // The start moves up by as much as the height shrinks, so the arrow's strip is taken from
        // one end and the other edge stays.
        area.y += _arrow->getHeight();
        area.height -= _arrow->getHeight();
    }
    return area;
}

void ActivityViewMaster::fitPage(Widget& page) const {
    const double arrow = _arrow->isVisible() ? _arrow->getHeight() : 0;
    FrameGeometry::fitPage(page, getPageArea(), find("wt_masterTab")->getHeight() + arrow);
}
