/*
 * Shows the map of the war and lets the player sign up, visit the camps and follow the fights. It
 * draws from two sources: the model's war, read afresh through war(), and _battleList, the
 * standings that come with Update_DorAduze_Info. refreshView redraws everything from both and
 * restarts the timer that moves the troops and the clock each second. For the camps, the scores
 * and the clock, a missing opponent takes precedence over the stage. active() first draws what the
 * model already holds and then asks for the current state.
 */
#include "package/doraduze/view/DorAduzeView.h"

#include "core/Config.h"
#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/formation/FormationController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/props/view/PropHead.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/qx/StarBar.h"

using DorAduzeDefine::kRoutes;
using Stage = DorAduzeDefine::Stage;

namespace {

constexpr ParamId<RuleSections> kRules{299};
constexpr TextId kNoWar{52026}, kNextWar{52027}, kNotSignedUp{52013}, kNoOpponent{52109};
constexpr TextId kCampsClosed{52034}, kCampsWait{52035}, kEnemyHidden{52036}, kChooseCamp{52028};
constexpr TextId kSignUp{52030}, kSignedUp{52029}, kSignedUpAlready{52031}, kAskToSignUp{52032}, kSignUpOver{52033};

constexpr auto kMapPicture = "doraduze_bg";
constexpr double kHeadRise = 76, kHeadScale = 0.5, kFeatsRise = 92;
constexpr double kFirstScroll = 70, kFirstScrollDelay = 0.067, kFirstScrollTime = 3, kScrollBackTime = 0.5;

DorAduzeController& doraduze() {
    return DorAduzeController::get();
}
DorAduzeModel& model() {
    return doraduze().getModel();
}
const DorAduzeVo& war() {
    return model().getDorAduzeVo();
}
void toast(TextId text) {
    TipsController::get().showTips(text);
}

// The camps' widgets are numbered by route from 1 up: the stem btn_camp and route 2 give
// btn_camp2.
std::string campButton(std::string_view stem, int route) {
    return fmt::format("{}{}", stem, route);
}

/// The clock's line and the hint beneath it. What is none of these has no war.
struct StageTexts {
    TextId time, hint;
};
StageTexts textsOf(Stage stage) {
    switch (stage) {
        case Stage::Sign: return {TextId{52014}, TextId{52015}};
        case Stage::Match: return {TextId{52016}, TextId{52017}};
        case Stage::Prepare: return {TextId{52018}, TextId{52019}};
        case Stage::March: return {TextId{52020}, TextId{52021}};
        case Stage::Battle: return {TextId{52022}, TextId{52023}};
        case Stage::End: return {TextId{52024}, TextId{52025}};
        // Leaves the switch for the same pair that an unknown value gets. As there is no default,
        // a compiler that checks enum switches can point out a stage added later.
        case Stage::NotOpen: break;
    }
    return {kNoWar, kNextWar};
}

}  // namespace

void DorAduzeView::bindAllEvents() {
    onClick("btn_trips", [] { doraduze().openDorAduzeTripsView(); });
    onClick("btn_strategy", [] { doraduze().openDorAduzeStrategyView(); });
    onClick("btn_rule", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_schedule", [] { doraduze().reqSchedule(); });
    onClick("btn_form", &DorAduzeView::openFormation);
    onClick("btn_shop", [] { doraduze().openDorAduzeShopView(); });
    onClick("btn_situation", [] { doraduze().openDorAduzeGuessView(); });
    onClick("btn_achievement", [] { doraduze().openDorAduzeAchievementView(); });
    onClick("btn_join", &DorAduzeView::signUp);
    for (int route = 1; route <= kRoutes; ++route) {
        // Each lambda keeps its own copy of route, because the loop's variable is gone by the time
        // of the tap.
        onClick(campButton("btn_myCamp", route), [this, route] { onMyCamp(route); });
        onClick(campButton("btn_camp", route), [this, route] { onEnemyCamp(route); });
    }
}

void DorAduzeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_Info, &DorAduzeView::onInfo);
    // More than the dots hangs on this event: after the march the trips button shows only while
    // there is an award, and the head is redrawn along with it.
    addGlobalEventHandler(Event::Update_DorAduze_RedList, [this] {
        updateRedDots();
        updateTripsReward();
        updateHead();
    });
    addGlobalEventHandler(Event::Update_DorAduze_GuessStage, [this] {
        doraduze().reqStateInfo();
        updateRedDots();
    });
    addGlobalEventHandlers(&DorAduzeView::updateHead, Event::UPDATE_KINGHEAD, Event::Update_DorAduze_Join_Team);
    addGlobalEventHandlers(&DorAduzeView::updateRedDots, Event::Update_DorAduze_GuessCoin, Event::TASK_LIST_UPDATE);
}

void DorAduzeView::setUp() {
    fitMap();
    FrameGeometry::cover(*find("wt_main"), FrameGeometry::betweenBars());
}

/// Keeps the camps clear of the panels, between which a tablet has less room.
void DorAduzeView::fitMap() {
    // On a display of the design's size, the map shows just this part of itself between them.
    constexpr double kAbove = 132, kBelow = 269, kShown = 691, kShownCentre = 102.5;
    const ScreenAdapter& screen = ScreenAdapter::get();
    Rect room = FrameGeometry::betweenBars(kAbove);
    // Raising y and cutting the height by the same amount moves one edge of the room and leaves
    // the opposite one where it is.
    room.y += kBelow;
    room.height -= kBelow;
    // The smaller scale wins: the screen's own, or the one at which 691 units of the map just fill
    // the room. With a heightScale of 1 and a room 552.8 high, 552.8 / 691 gives 0.8.
    const double scale = std::min(screen.heightScale, room.height / kShown);
    _map->setScale(scale);
    // The width is in the map's own units and is scaled afterwards, so it is divided by the scale
    // first. At 0.8, a screen width of 720 needs a map 900 wide.
    _map->setWidth(screen.adjustDesignSize.width / scale);
    // Brings the centre of the shown part to the centre of the room. The offset shrinks with the
    // map: at 0.8 it is 82 instead of 102.5.
    _map->setPositionY(room.center().y - kShownCentre * scale);
}

void DorAduzeView::active() {
    // Set on each opening and not once in setUp, because deactive takes the texture out of the
    // cache.
    find("img_bg")->setPicture(PathUtil::getJpgPath(kMapPicture));
    refreshView();
    _scenery->createRo();
    doraduze().reqStateInfo();
    judgeGuide();
    delayCallback(kFirstScrollDelay, [this] { _map->scrollTo({kFirstScroll, 0}, kFirstScrollTime); });
}

// Takes down what active and the later updates put on the map. The texture goes by the same path
// that active loads, so both must name the same picture.
void DorAduzeView::deactive() {
    _scenery->destroyRo();
    _field->removeTroopEff();
    _field->removeBattleEff();
    TextureCache::get().removeTexture(PathUtil::getJpgPath(kMapPicture));
}

void DorAduzeView::onInfo(const DorAduzeInfoChange& change) {
    _battleList = change.battle_list;
    // Keys outside 1 to kRoutes must go before the refresh: updateScore counts every entry of the
    // list, so a won route 0 would add to the stars.
    std::erase_if(_battleList, [](const auto& route) { return route.first < 1 || route.first > kRoutes; });
    refreshView();
}

// Up to Match an own camp only gives a toast, in Prepare and March it opens the camp, and from
// Battle on the situation of its route. The opponent is checked first, so a player without one
// gets the toast of no war even in Prepare.
void DorAduzeView::onMyCamp(int route) const {
    if (model().getIsEmptyVs()) return toast(kNoWar);
    switch (war().stage) {
        case Stage::NotOpen: return toast(kCampsClosed);
        case Stage::Sign:
        case Stage::Match: return toast(kCampsWait);
        case Stage::Prepare:
        case Stage::March: return doraduze().openDorAduzeCampView(route);
        case Stage::Battle:
        case Stage::End: return doraduze().openDorAduzeSituation(route);
    }
}

// Opens the route's situation once the war is fought. Before that only March gives an answer, a
// toast; in the other stages the tap does nothing.
void DorAduzeView::onEnemyCamp(int route) const {
    if (model().getIsEmptyVs()) return toast(kNoWar);
    if (war().isFought()) return doraduze().openDorAduzeSituation(route);
    if (war().is(Stage::March)) toast(kEnemyHidden);
}

void DorAduzeView::openFormation() {
    // While the formation's red dot is due, the formation does not open. The player gets a toast
    // instead, and the map returns to its origin, from which active had slid it by 70.
    if (!model().getFormationRed()) return FormationController::get().openFormationView2(Formation_Tab_Type::DorAduze);
    toast(kChooseCamp);
    _map->scrollTo({}, kScrollBackTime);
}

void DorAduzeView::signUp() const {
    if (war().isSign) return toast(kSignedUpAlready);
    // The sign-up may end while the question is open.
    TipsController::get().openCustomTipsMessageView(lang(kAskToSignUp, TimeUtil::getRemainTime5(serverTime())),
                                                    detached([] {
                                                        // war() reads the model at the moment of the answer,
                                                        // not when the question was opened. The lambda holds
                                                        // nothing of the view.
                                                        if (!war().is(Stage::Sign)) return toast(kSignUpOver);
                                                        doraduze().reqSign();
                                                    }));
}

/// Shows a newcomer where to learn how the war goes.
void DorAduzeView::judgeGuide() {
    // The first-open state is settled in one of two ways: here at once if guides are switched off,
    // or by the tap on the guided button. Until that tap it stays as it is.
    if (!doraduze().getIsFirstOpen()) return;
    if (!Config::get().showGuide) return doraduze().setFirstOpenState();
    GuideController& guide = GuideController::get();
    guide.getModel().updateData(GuideId::DorAduzeGuide);
    const Ref<Widget> strategy = find("btn_strategy");
    guide.openGuideView({.target = strategy,
                         .position = strategy->getScreenRect().center(),
                         .onTap = detached([] {
                             // Fetched again because the lambda captures nothing of this method.
                             // The guide is closed before the strategy view opens, which the
                             // lambda does itself, as the click on btn_strategy would.
                             GuideController& guide = GuideController::get();
                             doraduze().setFirstOpenState();
                             guide.closeGuide();
                             guide.getModel().skipGuide();
                             doraduze().openDorAduzeStrategyView();
                         }),
                         .mask = true});
}

void DorAduzeView::refreshView() {
    updateCampName();
    updateJoinBtnState();
    updateSituationBtnState();
    updateFogState();
    updateTripsReward();
    updateRoutes();
    updateScore();
    updateRedDots();
    updateHead();
    updateSignBtnState();
    for (const auto button : {"btn_form", "btn_schedule"}) find(button)->setVisible(!model().getIsEmptyVs());
    // Has to wait until the buttons are shown or hidden; earlier it would arrange them by their
    // old state.
    find("wt_buttons")->restack();
    // refreshView runs again with every info event, so the old timer is stopped first and just one
    // keeps running. The direct call of updateTime fills the clock at once instead of a second
    // later.
    killTimer(_timer);
    _timer = setTimer(1, &DorAduzeView::updateTime);
    updateTime();
}

void DorAduzeView::updateCampName() {
    // The comparisons of stages here and below rest on the order in which the enum declares them,
    // so a new stage must be put in at its place in time.
    const bool isEnemyKnown = war().stage >= Stage::Prepare && !model().getIsEmptyVs();
    for (int route = 1; route <= kRoutes; ++route) {
        // Routes count from 1 and CampName from 0, so route 1 takes entry 0.
        const std::string camp = lang(DorAduzeDefine::CampName.at(route - 1));
        find(campButton("btn_myCamp", route))->find<Label>("lab_name")->setText(model().getServerName() + camp);
        const auto enemy = find(campButton("btn_camp", route))->find<Label>("lab_name");
        enemy->setVisible(isEnemyKnown);
        enemy->setText(isEnemyKnown ? model().getVsServerName() + camp : "");
    }
}

void DorAduzeView::updateJoinBtnState() {
    const auto button = find<Button>("btn_join");
    button->setVisible(war().is(Stage::Sign));
    button->setText(lang(war().isSign ? kSignedUp : kSignUp));
    button->setGray(war().isSign);
}

void DorAduzeView::updateSignBtnState() {
    const bool hasNoOpponent = model().getIsEmptyVs();
    const auto notice = find<Label>("lab_noSign");
    // Two reasons share this label. A missing opponent comes first and counts at every stage; not
    // having signed up counts only after Sign, as until then the player still can. The text is set
    // before restack so that the layout goes by the new one.
    notice->setText(lang(hasNoOpponent ? kNoOpponent : kNotSignedUp));
    notice->setVisible(hasNoOpponent || (war().stage > Stage::Sign && !war().isSign));
    find("wt_state")->restack(Fit::Self);
}

void DorAduzeView::updateFogState() {
    // The widget goes away only when both hold: the stage has reached March, and there is an
    // opponent.
    find("wt_vs")->setVisible(war().stage < Stage::March || model().getIsEmptyVs());
}

void DorAduzeView::updateSituationBtnState() {
    const bool isShown = war().isFought() && !model().getIsEmptyVs();
    find("btn_situation")->setVisible(isShown);
    // Worked out from the remembered place and not from the button's current one. Otherwise each
    // refresh with bets on show would lift the feats by another 92.
    find("btn_achievement")->setPosition(_situationPlace + Vec2{0, isShown ? kFeatsRise : 0});
}

void DorAduzeView::updateTripsReward() {
    const bool hasAward = model().getHaveTripsAward();
    const bool isMarching = war().is(Stage::March) && war().isSign;
    const Ref<Widget> button = find("btn_trips");
    // During the march a player who signed up sees the button with or without an award. Once the
    // war is fought, it stays only while an award is left to claim.
    button->setVisible(!model().getIsEmptyVs() && (isMarching || (war().isFought() && hasAward)));
    UIUtil::setRedDocVisible(button, hasAward);
}

void DorAduzeView::updateHead() {
    const Ref<Widget> head = find("wt_head");
    const bool isShown = war().stage >= Stage::Prepare && war().getIsJoinTeam() && !model().getIsEmptyVs();
    head->setVisible(isShown);
    // Leaves before joinTeamId is used, since without a team it names no camp for the head to
    // stand over.
    if (!isShown) return;
    PropHead::createHead(head, KingData::get().getHead(), {.scale = kHeadScale});
    head->setPosition(find(campButton("btn_myCamp", war().joinTeamId))->getPosition() + Vec2{0, kHeadRise});
}

void DorAduzeView::updateRoutes() {
    const bool isFought = war().isFought();
    if (model().getIsEmptyVs()) return _field->removeBattleEff();
    if (isFought) {
        _field->updateCampState(_battleList);
        _field->updateBattleState(_battleList);
    } else {
        // Before the fights, fires and battle effects are both removed, so a view that stays open
        // from one war into the next carries neither over.
        _field->putOutFires();
        _field->removeBattleEff();
    }
}

void DorAduzeView::updateScore() {
    const bool hasOpponent = !model().getIsEmptyVs();
    // Counts the routes for which the given getter is true, so both sides share one loop. Without
    // an opponent the count is 0, even if the list still holds standings.
    const auto countRoutes = [&](bool (DorAduzeTroopBattleInfoVo::*isWon)() const) {
        return static_cast<int>(std::ranges::count_if(
            _battleList, [&](const auto& route) { return hasOpponent && (route.second.*isWon)(); }));
    };
    const int own = countRoutes(&DorAduzeTroopBattleInfoVo::getIsWin);
    const int enemy = countRoutes(&DorAduzeTroopBattleInfoVo::getVsIsWin);
    find<StarBar>("spb_blue")->setValue(own);
    find<StarBar>("spb_red")->setValue(enemy);

    // Without the standings it would always be a draw.
    const bool isDecided = war().is(Stage::End) && hasOpponent && !_battleList.empty();
    // Once decided, exactly one of these three pictures shows: 2 routes against 1 give
    // img_leftWin, 1 against 1 img_draw. Until then all three are hidden, and img_prepare stands
    // in during Match, img_versus in the other stages.
    find("img_leftWin")->setVisible(isDecided && own > enemy);
    find("img_draw")->setVisible(isDecided && own == enemy);
    find("img_rightWin")->setVisible(isDecided && own < enemy);
    find("img_prepare")->setVisible(war().is(Stage::Match));
    find("img_versus")->setVisible(!isDecided && !war().is(Stage::Match));
}

void DorAduzeView::updateRedDots() {
    UIUtil::setRedDocVisible(find("btn_form"), model().getFormationRed());
    // The dot needs both: the guess state is on, and the player has no guess yet.
    UIUtil::setRedDocVisible(find("btn_situation"), model().getIsGuessState() && !model().getIsHaveGuessPlayer());
    UIUtil::setRedDocVisible(find("btn_achievement"),
                             TaskController::get().getModel().hasTaskCanCommit(TaskType::DorAduzeAchievement));
}

void DorAduzeView::updateTime() {
    _field->updateTroopState(war());
    updateStateTime();
}

void DorAduzeView::updateStateTime() {
    // A missing opponent is treated as NotOpen, so the text says that there is no war even if the
    // stage is Battle.
    const auto [time, hint] = textsOf(model().getIsEmptyVs() ? Stage::NotOpen : war().stage);
    // In Battle the clock counts up from the start, in the other stages down to timestamp: 1000 at
    // a server time of 940 shows 60 seconds. Below, the value is held at 0, so a stage whose end
    // has passed does not show a negative time until the next one arrives.
    const Seconds shown =
        war().is(Stage::Battle) ? serverTime() - war().battleStartTime : war().timestamp - serverTime();
    find<Label>("lab_time")->setText(lang(time, TimeUtil::getBuildRemainTime(std::max<Seconds>(shown, 0))));
    find<Label>("lab_tip")->setText(lang(hint));
}
