/*
 * Runs the journey's main screen: it asks the server for a floor, draws the answer on the map and
 * sends taps on to the city, boss and other screens. Answers arrive through onFloor, and showFloor
 * keeps the one on display in _shown, on which the background, the arrows and the taps depend. A
 * floor that opens a side route while a win is still to be closed stays in _waiting until
 * onWinClosed shows it. The way down to the next floor is an animation that runs beside the
 * request, without waiting for the answer.
 */
#include "package/jzfight/view/JzFightView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/dup/DupScreens.h"
#include "package/global/GlobalEvents.h"
#include "package/guide/GuideController.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

constexpr TextId kFloor{608927}, kDifficulty{608928}, kTriesLeft{608929}, kNoLimit{608953};
constexpr TextId kTimeLeft{608941}, kOver{56015};
constexpr TextId kTakeTheOthersFirst{608930};
constexpr ParamId<RuleSections> kRules{502};
constexpr auto kGreen = "#67de45";
// Three routes of JzFightMap::kCitiesPerRoute; the number has to match the map's table of spots.
constexpr int kCities = 12;
/// What an adviser says when a side route opens on the first floor.
constexpr int kTalkOfLeft = 12, kTalkOfRight = 13;

JzFightController& journey() {
    return JzFightController::get();
}

JzFightModel& model() {
    return journey().getModel();
}

std::set<int> getPassedPlaces(const SC_JOURNEY_FLOOR_INFO& floor) {
    std::set<int> places;
    const auto row = ConfigManager::getJZFightCfg(floor.floor);
    for (const int id : floor.cityList)
        if (const JourneyCityCfg* city = findValue(row->city_list, id); city && !city->isBoss())
            places.insert((city->line - 1) * JzFightMap::kCitiesPerRoute + city->city_number);
    return places;
}

/// The cities taken in a row, from the first on.
int countTaken(const SC_JOURNEY_FLOOR_INFO& floor) {
    const std::set<int> passed = getPassedPlaces(floor);
    // A gap ends the count: places 1, 2, 3 and 5 give 3.
    int taken = 0;
    while (passed.contains(taken + 1)) ++taken;
    return taken;
}

// Left needs 4 cities in a row and Right 8. Going from 3 to 4 opens Left; from 4 to 5 opens
// nothing. Different floors are not compared, so turning to a floor with 4 taken doesn't count as
// an opening.
std::optional<JourneyRoute> findOpenedRoute(const SC_JOURNEY_FLOOR_INFO& before, const SC_JOURNEY_FLOOR_INFO& now) {
    if (before.floor != now.floor) return std::nullopt;
    for (const JourneyRoute route : {JourneyRoute::Left, JourneyRoute::Right}) {
        const int needed = (static_cast<int>(route) - 1) * JzFightMap::kCitiesPerRoute;
        if (countTaken(before) < needed && countTaken(now) == needed) return route;
    }
    return std::nullopt;
}

/// Whether the player is still to close a fight of the journey, or the screen that follows it.
bool isWinStillToClose() {
    // Either one is enough: a battle whose award is still to be taken, or the win screen being
    // open.
    const auto battle = BattleController::get().getModel().getBattleDataVo(BATTLE_TYPE::JZ_FIGHT);
    return (battle && !battle->getHasGetedAward()) || Game().UI.getIsOpenUI(UI::JzFightBattleSuccView);
}

std::string describeTimeLeft(Seconds left) {
    const std::string text = left > 0
                                 ? lang(kTimeLeft, ColorUtil::getColorTxt(TimeUtil::getRemainTime3(left), kGreen), "")
                                 : lang(kTimeLeft, lang(kOver), "");
    return lang(CommonText::kAlignLeft, text);
}

}  // namespace

std::string JzFightView::getPanelBg() const {
    // Until a floor has been shown, the model's current floor gives the look.
    const int floor = _shown ? _shown->floor : model().getNowFloor();
    return PathUtil::getJpgPath(fmt::format("jz_fight_bg{}", JzFightMap::getLook(floor)));
}

std::vector<UIName> JzFightView::getBarsInTheWay() const {
    if (!_isDescending) return {UI::MainUIBottomView};
    return {UI::MainUIBottomView, UI::MainUITopleftView, UI::MainUIChatView};
}

void JzFightView::bindAllEvents() {
    for (int place = 1; place <= kCities; ++place) onClick(_map->getCity(place), [this, place] { tapCity(place); });
    onClick("btn_boss", &JzFightView::tapBoss);
    onClick("btn_left", [this] { turnFloor(-1); });
    onClick("btn_right", [this] { turnFloor(1); });
    // The request goes out while the animation plays, so the new floor can be drawn beneath it.
    onClick("btn_next", [this] {
        playDescent();
        turnFloor(1);
    });
    onClick("btn_tips", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("wt_map.btn_award", [] { journey().openJzFightAwardView(CourseTab::Free); });
    onClick("btn_shop", [] { journey().openShopView(); });
    onClick("wt_bottom.btn_award", [] { journey().openFistrPassAwardView(); });
    onClick("btn_pass_star", [] { journey().openPassStarView(); });
}

void JzFightView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateFloorInfo, &JzFightView::onFloor);
    addGlobalEventHandler(Event::JZFight_CLOSE_SUCCESS, &JzFightView::onWinClosed);
    addGlobalEventHandler(Event::UpdateJumpToFloor, [](int floor) { journey().reqJourneyFloorInfo(floor); });
    addGlobalEventHandler(Event::JZFight_UpdateRed, [this] {
        showArrows();
        showTries();
    });
    addGlobalEventHandler(Event::JZFightJourneyCourse, &JzFightView::showCourseDot);
    addGlobalEventHandler(Event::UPDATE_KINGAVATAR, [this] {
        // Before the first answer the map is cleared, and the figure would stand on bare ground.
        if (_shown) _map->showPlayer();
    });
    addGlobalEventHandler(Event::JZFight_Cross_Month, &JzFightView::close);
}

/// The content also takes the room of the bottom bar.
void JzFightView::setUp() {
    FrameGeometry::fitPage(*find("full_wt_content"), FrameGeometry::belowMoneyBar());
}

void JzFightView::active() {
    // Both are emptied before anything is drawn: getPanelBg and showArrows read _shown, and a
    // floor left in _waiting would keep onFloor from showing the first answer.
    _shown.reset();
    _waiting.reset();
    setPanelBg(getPanelBg());
    _map->clear(JzFightMap::getLook(model().getNowFloor()));
    journey().reqJourneyFloorInfo(model().getCurFloor());

    find<Label>("lab_floor")->setText("");
    find("btn_next")->setVisible(false);
    find<Label>("lab_difficulty")->setText(lang(kDifficulty, model().getNowDiffLv()));
    showTries();
    showTimeLeft();
    showArrows();
    showCourseDot();
}

void JzFightView::deactive() {
    // Closing during the way down would otherwise leave its effects alive and the touch layer
    // visible.
    setDescending(false);
    _map->clear(JzFightMap::getLook(model().getNowFloor()));
}

// The floors that the server sends, whoever has asked for them.

void JzFightView::onFloor(const SC_JOURNEY_FLOOR_INFO& floor) {
    // Compared before showFloor overwrites _shown. The first answer after opening has nothing to
    // be compared with, so it opens no route.
    const std::optional<JourneyRoute> opened = _shown ? findOpenedRoute(*_shown, floor) : std::nullopt;
    if (opened && isWinStillToClose()) _waiting = floor;
    // While one waits, other floors are not shown either; the map keeps its state until
    // onWinClosed.
    if (_waiting) return;
    showFloor(floor);
    if (opened) onRouteOpened(*opened, floor.floor);
}

void JzFightView::onWinClosed() {
    if (!_waiting) return;
    // Taken out first, so that later answers get through onFloor again.
    const SC_JOURNEY_FLOOR_INFO floor = *std::exchange(_waiting, std::nullopt);
    // _shown is set here: a floor waits only after a comparison with a shown one, and active
    // empties both together.
    const std::optional<JourneyRoute> opened = findOpenedRoute(*_shown, floor);
    showFloor(floor);
    if (opened) onRouteOpened(*opened, floor.floor);
}

void JzFightView::showFloor(const SC_JOURNEY_FLOOR_INFO& floor) {
    // Stored first, because getPanelBg and showArrows read it.
    _shown = floor;
    setPanelBg(getPanelBg());
    find<Label>("lab_floor")->setText(lang(kFloor, floor.floor));
    // One value for both the button and the door on the map, so they appear together; the last
    // floor has neither.
    const bool hasNext = floor.bossIsFirst == 1 && floor.floor < JzFightModel::getMaxFloor();
    find("btn_next")->setVisible(hasNext);
    _map->show({floor.floor, getPassedPlaces(floor), floor.pos, hasNext});
    showArrows();
    showTries();
    showCourseDot();
}

void JzFightView::onRouteOpened(JourneyRoute route, int floor) {
    const int talk = route == JourneyRoute::Left ? kTalkOfLeft : kTalkOfRight;
    // This has to follow showFloor, as the effects take the positions of the cities just placed.
    // Only floor 1 has a talk; elsewhere the callback is empty.
    _map->playOpening(
        route, floor == 1 ? detached([talk] { GuideController::get().openFirstVisitTalk(talk); }) : Callback<>());
}

// What the player does.

void JzFightView::tapCity(int place) {
    // Passed cities ignore taps, so with all of them passed no tap gets as far as the comparison
    // with an empty getOpenPlace.
    if (!_shown || _map->isPassed(place)) return;
    if (place != _map->getOpenPlace()) return TipsController::get().showTips(kTakeTheOthersFirst);
    journey().openEnemyView(_shown->floor, place);
}

void JzFightView::tapBoss() {
    // This also guards _shown: before the first answer the cleared map has no passed places, so
    // the tip is given and the next line isn't reached.
    if (!_map->isPassed(JzFightMap::kCitiesPerRoute)) return TipsController::get().showTips(kTakeTheOthersFirst);
    journey().openBossView(_shown->floor, JzFightModel::kBossCity);
}

void JzFightView::turnFloor(int by) {
    // _shown changes only when the answer arrives, so two quick taps to the right on floor 3 both
    // ask for floor 4. The range isn't checked here; it follows from which buttons are visible.
    if (_shown) journey().reqJourneyFloorInfo(_shown->floor + by);
}

// What stands around the map.

void JzFightView::showArrows() {
    // With the model at floor 5, floor 1 shows just the right arrow, floor 3 both and floor 5 just
    // the left one. Before the first answer both are hidden.
    find("btn_left")->setVisible(_shown && _shown->floor > 1);
    find("btn_right")->setVisible(_shown && _shown->floor < model().getNowFloor());
}

void JzFightView::showTries() {
    // In the last days the number of tries gives way to the text for no limit.
    find<Label>("lab_tries")
        ->setText(model().isInLastDays() ? lang(kTriesLeft, lang(kNoLimit)) : lang(kTriesLeft, model().getLeftNum()));
}

void JzFightView::showTimeLeft() {
    const auto label = find<RichLabel>("rlab_time");
    label->setVisible(model().getResetTime() > 0);
    // The time left is measured against the server's clock, so a wrong clock on the device doesn't
    // shift it.
    startCountdown(label, model().getResetTime() - serverTime(), {.format = detached(&describeTimeLeft)});
}

void JzFightView::showCourseDot() {
    UIUtil::setRedDocVisible(find("wt_map.btn_award"), model().hasCourseRedDot());
}

// The way down to the next floor.

void JzFightView::playDescent() {
    // A call during the animation must not add three more layers, or the last index would no
    // longer mark the end of the first set.
    if (_isDescending) return;
    setDescending(true);
    struct Layer {
        const char *id, *action;
        Vec2 position;
    };
    using Action = SpineAnimationRo::ActionName;
    constexpr std::array<Layer, 3> kLayers{{{"EJzFightAppear_2_QM", Action::action, {370, 480}},
                                            {"EJzFightAppear_3_QM", Action::action_2, {360, 460}},
                                            {"EJzFightAppear_4_QM", Action::action, {360, 480}}}};
    const ScreenAdapter& screen = ScreenAdapter::get();
    // The larger of the two, so that the layers don't fall short in either direction: 1.2 and 1.5
    // give 1.5.
    const double scale = std::max(screen.widthScale, screen.heightScale);
    for (const Layer& layer : kLayers) {
        const auto effect = addSpineToNode(*find("wt_touch"), layer.id, {scale, layer.position});
        effect->playCustom(layer.action, {.loop = false});
        // The size is read before push_back, so it is the slot this layer is about to get: 0, 1,
        // then 2.
        effect->registerOneLoopCompleteHandler(whileAlive([this, index = _descent.size()] { endDescent(index); }));
        _descent.push_back(effect);
    }
}

/// The last layer uncovers the new floor.
void JzFightView::endDescent(std::size_t layer) {
    // Index 2 of 3 is the last, and its end clears up whatever is left. An earlier layer just
    // nulls its slot, which keeps the other indices right.
    if (layer + 1 == _descent.size()) return setDescending(false);
    std::exchange(_descent.at(layer), nullptr)->destroy();
}

void JzFightView::setDescending(bool isDescending) {
    // Without a change there is nothing to do, so deactive can call this whether or not a descent
    // is running.
    if (std::exchange(_isDescending, isDescending) == isDescending) return;
    find("wt_touch")->setVisible(isDescending);
    for (const std::string_view name : {"wt_bottom", "wt_map.btn_award"}) find(name)->setVisible(!isDescending);
    // Called after the flag has changed, because getBarsInTheWay answers by it.
    MainUIController::get().fitBars();
    if (isDescending) return;
    // The list is emptied so that the next descent counts from 0 again; slots of layers that ended
    // earlier are null.
    for (const Ref<SpineAnimationRo>& effect : std::exchange(_descent, {}))
        if (effect) effect->destroy();
}
