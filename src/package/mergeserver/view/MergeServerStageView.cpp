/*
 * Runs the map of one line between the player's server and a partner. Opening it resets the view,
 * places the spots from the config and sends the requests; the cities stay hidden until the line
 * event arrives and showLine draws them, the link and the scores. Later events redraw one city,
 * the scores or the completion, or simply ask for the data again. Everything drawn is read from
 * the model by _partnerId, and the line may be missing there until the server has answered.
 */
#include "package/mergeserver/view/MergeServerStageView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerTables.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/MergeServerParts.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/ProgressBar.h"

using MergeServerParts::model;

namespace {

constexpr TextId kOwnServer{601003}, kFightCount{601007}, kLevel{37033};
constexpr TextId kClosed{601016}, kLost{601017}, kPartnersHalf{601047};
constexpr int kFights = 1;

constexpr auto kFighting = "E10025_QM";
constexpr auto kPlainCity = "png/merge_server/Initial_city.png";
constexpr auto kOwnCity = "png/merge_server/2.png", kFoeCity = "png/merge_server/5.png";
constexpr auto kOwnFlag = "png/merge_server/2-1.png", kFoeFlag = "png/merge_server/5-1.png";
constexpr auto kHeldIcon = "merge_server41.png", kClosedIcon = "merge_server40.png";

constexpr double kScrollSeconds = 0.02;
constexpr double kFloatPeriod = 1, kFloatHeight = 5;

/// Set once this device has shown the flare of the link with that server.
std::string linkShownKey(int partnerId) {
    // Partner 12 gives the key mergeServer12, so each partner has its own flare.
    return fmt::format("mergeServer{}", partnerId);
}

}  // namespace

void MergeServerStageView::bindAllEvents() {
    onClick("btn_progress", [this] { Game().UI.openUI(UI::MergeServerProgress, {_partnerId}); });
    onClick("btn_fightRecord", [] { MergeServerController::get().reqGetMergeBattleLog(GuildWarLogType::Own); });
    onClick("btn_fightRank", [] { MergeServerController::get().reqMergeServerRank(); });
    onClick(_middle, [] { Game().UI.openUI(UI::MergeServerTipsView); });
    // Cities count from 1 while the nodes count from 0. The number is copied into the handler as
    // the counter moves on, so the first node reports 1.
    for (int city = 1; const Ref<Widget>& node : _cities) onClick(node, [this, pos = city++] { onCity(pos); });
}

void MergeServerStageView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MergeServerLineInfoUpdate, &MergeServerStageView::showLine);
    addGlobalEventHandler(Event::MergeServerScoreInfo, &MergeServerStageView::showScores);
    addGlobalEventHandler(Event::UpdateOneMergePos, &MergeServerStageView::onCityChanged);
    addGlobalEventHandler(Event::BATTLE_END, &MergeServerStageView::onBattleEnd);
    addGlobalEventHandler(Event::MergeServerRedDoc, &MergeServerStageView::requestData);
    addGlobalEventHandler(Event::MergeServerStateUpdate, &MergeServerStageView::onState);
    addGlobalEventHandler(Event::MergeServerListUpdate, [this] {
        requestData();
        // Without a line this is left to showLine, which draws the completion once the line is
        // there.
        if (model().getOwnLine(_partnerId)) showCompletion();
    });
}

void MergeServerStageView::setUp() {
    ScreenAdapter::get().scaleToNoBorder(*_map);
    FrameGeometry::cover(*find("wt_panels"), FrameGeometry::betweenBars());
}

void MergeServerStageView::active(const MergeLineArgs& args) {
    _partnerId = args.partnerId;
    // Allows one new scroll for this opening.
    _hasScrolled = false;
    // showCompletion stops early when it finds a light, so one left from an earlier partner has to
    // go before the new line is judged.
    MergeServerParts::hideLink(*_light);
    find("wt_nodes")->setVisible(false);
    find("img_map")->setPicture(
        PathUtil::getJpgPath(fmt::format("mergeserver/merge_bg{}", model().getServerIndex(_partnerId))));
    // Has to precede the line's arrival, because scrollOnce later aims at the positions set here.
    placeSpots();
    showScores();
    requestData();
}

void MergeServerStageView::requestData() {
    MergeServerController::get().reqMergeServerLineInfo(_partnerId);
    MergeServerController::get().reqGetMergeServerBaseInfo();
}

void MergeServerStageView::placeSpots() {
    // The server index counts from 1 and the map entries from 0: index 2 takes the picture
    // merge_bg2 and entry 1. With no entry the spots keep the positions they have.
    const auto row = ConfigManager::getMergeServerMapCfg(model().getServerIndex(_partnerId) - 1);
    if (!row) return;
    for (const MergeServerMapCfg::Spot& spot : row->pos) {
        const Vec2 position{spot.posX, spot.posY};
        if (spot.type == MergeServerMapCfg::Server)
            find(spot.pos == 1 ? "wt_own" : "wt_partner")->setPosition(position);
        // Spot numbers start at 1, and one without a matching node is passed over.
        if (spot.type == MergeServerMapCfg::City)
            if (const Ref<Widget>* node = tryAt(_cities, spot.pos - 1)) (*node)->setPosition(position);
        if (spot.type == MergeServerMapCfg::MiddlePoint) _middle->setPosition(position);
    }
}

void MergeServerStageView::showLine() {
    const MergeServerLineVo* line = model().getOwnLine(_partnerId);
    if (!line) return;
    find("wt_nodes")->setVisible(true);
    showServers();
    for (const MergeCity& city : line->getPosList()) showCity(city);
    showCompletion();
    showScores();
    scrollOnce();
}

void MergeServerStageView::showServers() {
    const auto show = [this](std::string_view node, const std::string& name, std::string_view flag) {
        find<Label>(fmt::format("{}.lab_name", node))->setText(name);
        find(fmt::format("{}.img_flag", node))->setPicture(flag);
    };
    show("wt_own", lang(kOwnServer), kOwnFlag);
    show("wt_partner", MergeServerParts::nameOf(_partnerId), kFoeFlag);
}

// Needs the own line in the model, as the next mark is read through it unchecked; both callers
// test for it first. A contested city at 40 percent shows the bar with 40% and no state icon,
// while one neither contested nor held gets the closed icon and the mask.
void MergeServerStageView::showCity(const MergeCity& city) {
    const Ref<Widget> node = at(_cities, city.pos - 1);
    const bool isContested = city.state == MergeCityState::Contested, isTaken = city.state == MergeCityState::Taken;
    const bool isClosed = !isContested && !city.isHeld();
    // Holding is asked before the state, so a city nobody holds stays plain, and a held one counts
    // as the foe's unless it is Taken.
    node->find("img_city")->setPicture(!city.isHeld() ? kPlainCity : isTaken ? kOwnCity : kFoeCity);

    const Ref<Widget> icon = node->find("img_state"), flag = node->find("img_flag");
    icon->setVisible(!isContested);
    icon->setPicture(isClosed ? kClosedIcon : kHeldIcon);
    icon->sizeToPicture();
    flag->setVisible(city.isHeld());
    flag->setPicture(isTaken ? kOwnFlag : kFoeFlag);
    node->find("img_mask")->setVisible(isClosed);

    const auto bar = node->find<ProgressBar>("pb_progress");
    bar->setVisible(isContested);
    bar->setValue(city.getPercent());
    bar->find<Label>("lab_progress")->setText(fmt::format("{}%", city.getPercent()));

    showNextMark(*node, model().getOwnLine(_partnerId)->isNext(city.pos));
    if (city.isBattling == 1)
        Game().UIEffect.addSpineRo(*node, kFighting, {.action = SpineAnimationRo::ActionName::action_1, .loop = true});
    else
        Game().UIEffect.removeSpine(*node, kFighting);
}

void MergeServerStageView::showNextMark(Widget& node, bool isNext) {
    const Ref<Widget> mark = node.find("img_next");
    // Cities are redrawn often; leaving an unchanged mark alone keeps its floating from starting
    // over.
    if (mark->isVisible() == isNext) return;
    mark->setVisible(isNext);
    mark->stopAllActions();
    // Stopping the float can leave the mark anywhere along its way, so it goes back to its resting
    // height before a new float starts from there.
    mark->setPositionY(_nextMarkY);
    if (isNext) UIUtil::runFloat(mark, kFloatPeriod, kFloatHeight);
}

void MergeServerStageView::showCompletion() {
    const bool isComplete = model().isInterchange(_partnerId);
    find("img_middle")->setVisible(!isComplete);
    _light->setVisible(isComplete);
    // This runs on several events, and a light already burning must not be started again.
    if (!isComplete || MergeServerParts::showsLink(*_light)) return;
    const std::string key = linkShownKey(_partnerId);
    // A missing key reads as 0, which means the flare is still due. It plays once and 1 is stored;
    // the next opening finds 1 and goes straight to the glow.
    const bool isFirstTime = KeyValueStore::get().getIntegerForKey(key) == 0;
    if (isFirstTime) KeyValueStore::get().setIntegerForKey(key, 1);
    MergeServerParts::showLink(*_light, isFirstTime);
}

/// To what matters now: the link, or else the city to attack.
void MergeServerStageView::scrollOnce() {
    // Later refreshes of the same opening must not pull the map away from where the player has
    // moved it. The flag is spent even when no goal is found below.
    if (std::exchange(_hasScrolled, true)) return;
    // Relies on showLine having found the line already.
    const MergeServerLineVo& line = *model().getOwnLine(_partnerId);
    const MergeCity* next = findIf(line.getPosList(), [&line](const MergeCity& city) { return line.isNext(city.pos); });
    const bool isComplete = model().isInterchange(_partnerId);
    if (!isComplete && !next) return;
    // An incomplete line without a next city has returned above, so next is not null when it is
    // used.
    const Widget& goal = isComplete ? *_middle : *at(_cities, next->pos - 1);
    // Puts the goal in the middle of the visible width: a goal at 900 in a map 640 wide scrolls to
    // 580.
    _map->scrollTo({goal.getPositionX() - _map->getWidth() / 2, 0}, kScrollSeconds);
}

void MergeServerStageView::showScores() {
    find<Label>("lab_serverScores")->setText(model().getServerScore());
    find<Label>("lab_selfScore")->setText(model().getScore());
    const MergeServerLineVo* line = model().getOwnLine(_partnerId);
    // active calls this before the line may have come; the buff level then reads 0 until showLine
    // calls it again.
    const int level = line ? MergeServerModel::getBuffLvByPoint(line->getBuffPoint()).level : 0;
    find<Label>("lab_buffLv")
        ->setText(lang(kLevel, fmt::format("{}/{}", level, ConfigManager::getMergeBattleBuffCfg().size())));
    const int fights = model().getFightTime();
    const std::string count = fmt::format("{}/{}", fights, kFights);
    // With a fight left the count is green, as in 1/1; at 0/1 it keeps the label's own colour.
    find<RichLabel>("lab_fightCount")
        ->setText(lang(CommonText::kAlignCenter,
                       lang(kFightCount, fights > 0 ? fmt::format("<font color='#67de45'>{}</font>", count) : count)));
}

// The order of the checks decides which notice appears: a city in the partner's half gets that
// notice whatever its state, and a lost one is turned away before the test for closed cities. What
// passes is contested or held, and its details are requested.
void MergeServerStageView::onCity(int pos) const {
    const MergeServerLineVo* line = model().getOwnLine(_partnerId);
    const MergeCity* city = line ? line->getPosByIndex(pos) : nullptr;
    if (!city) return;
    TipsController& tips = TipsController::get();
    if (pos > MergeServerLineVo::kOwnCities) return tips.showTips(kPartnersHalf);
    if (city->state == MergeCityState::Lost) return tips.showTips(kLost);
    if (city->state != MergeCityState::Contested && !city->isHeld()) return tips.showTips(kClosed);
    MergeServerController::get().reqMergeBattlePosInfo(_partnerId, pos);
}

void MergeServerStageView::onCityChanged(const MergeCityNotice& notice) {
    const MergeServerLineVo* line = model().getOwnLine(_partnerId);
    if (notice.line != _partnerId || !line) return;
    // The mark may move on to the city behind it.
    for (const int pos : {notice.pos, notice.pos + 1})
        if (const MergeCity* city = line->getPosByIndex(pos)) showCity(*city);
    showCompletion();
}

void MergeServerStageView::onBattleEnd(const BattleTypeNotice& notice) {
    // Other kinds of battle leave this line as it was.
    if (notice.battleType == BATTLE_TYPE::MergeServer) requestData();
}

void MergeServerStageView::onState() {
    if (!model().isBattlint()) close();
}
