/*
 * Shows the Taotie activity, either as a map with the Taotie and the mines or as the page of one
 * mine; _mineId tells which, with 0 for the map. Each state packet replaces _state as a whole, and
 * tiles, figures, raid and countdown are then derived from it. Taps are judged by the same stored
 * state and lead to a request, another screen or a tip. The spine animations and the raid are
 * owned here and must be destroyed when the view switches, which drop and endRaid do.
 */
#include "package/activity/boss/view/ActivityTaotieComeMainView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/boss/view/TaotieParts.h"
#include "package/activity/boss/view/TaotieRaid.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/link/LinkController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kBestDamage{613112}, kOpensAt{613106}, kWorking{613107}, kFree{613108};
constexpr TextId kMineLocked{613110}, kMineRaided{613111}, kTaotieAttacks{613133}, kRaidFirst{613134};
constexpr TextId kLeavesIn{613113}, kComesIn{613114}, kRaidEndsIn{613115}, kRaidComesIn{613116};
constexpr TextId kOutput{613154}, kBuffGood{613152}, kBuffBad{613153};

constexpr auto kMinerEffect = "E55024_QM", kAttack = "E10130_QM", kStand = "E10131_QM";
constexpr double kMinerScale = 1.5;

ActivityBossController& controller() {
    return ActivityBossController::get();
}

// Stands near the right edge at full height: in a mine 200 wide and 100 high it is at (180, 100).
Ref<SpineAnimationRo> addMiner(Widget& mine, double scale = 1) {
    return addSpineToNode(mine, kMinerEffect, {.scale = scale, .position = {mine.getWidth() * 0.9, mine.getHeight()}});
}

// The reference is emptied before the animation is destroyed, so that callers can test it for null
// to see whether they need a new one. Dropping nothing is fine.
void drop(Ref<SpineAnimationRo>& animation) {
    if (animation) std::exchange(animation, nullptr)->destroy();
}

// States other than 1 and 2 give no mark at all.
std::string buffMark(int buffState) {
    if (buffState == 1) return ColorUtil::getColorTxt("(" + lang(kBuffGood) + ")", ColorUtil::STR_GREEN);
    if (buffState == 2) return ColorUtil::getColorTxt("(" + lang(kBuffBad) + ")", ColorUtil::STR_RED);
    return "";
}

// A line-up that was never made counts the same as an empty one.
bool hasDefence() {
    const auto lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::ActivityTaotieBoss);
    return lineUp && !lineUp->getIsEmpty();
}

}  // namespace

// Reads _mineId, so openMap and openMine must set it before they call refreshLook. Inside a mine
// there is no close button; btn_return leads back to the map first.
HallLook ActivityTaotieComeMainView::getLook() const {
    const bool isOnMap = _mineId == 0;
    return {
        .background = PathUtil::getPngPath(isOnMap ? "txt_cn_action_taotie_come_bg" : "txt_cn_action_taotie_mine_bg"),
        .hasClose = isOnMap};
}

void ActivityTaotieComeMainView::setUp() {
    UIUtil::setRedDocVisible(find("btn_defence"), !hasDefence());
    find("wt_mineView")->setVisible(false);
    find<Label>("lab_hurt")->setText(lang(kBestDamage, 0));
}

void ActivityTaotieComeMainView::bindAllEvents() {
    // Mine ids start at 1 and the tiles at 0, so mine 1 is the tile at index 0.
    for (int id = 1; id <= std::ssize(_tiles); ++id) {
        onClick(at(_tiles, id - 1)->find("img_mine"), [this, id] { tapMine(id); });
        onClick(at(_tiles, id - 1)->find("btn_collect"), [this, id] {
            if (_state) controller().reqTaotieGetCollect(getActivityId(), id);
        });
    }
    onClick("btn_shop", [] { LinkController::get().openView(LinkId::CavesShop2); });
    onClick("btn_award", [this] {
        if (_state) controller().openTaotieHurtAwardView(getActivityId(), _state->totalHurt);
    });
    onClick("btn_defence", &ActivityTaotieComeMainView::openDefence);
    onClick("btn_rank", [this] { controller().openTaotieRankView(getActivityId()); });
    onClick("btn_replay", [this] {
        if (!_state || !_state->battleId) return TipsController::get().showTips(kNoTaotieRecord);
        controller().openTaotieReportView(getActivityId(), kTaotieReport);
    });
    onClick("btn_preview", [this] { controller().reqTaotiePreview(getActivityId()); });

    onClick("btn_return", &ActivityTaotieComeMainView::openMap);
    onClick("img_building", &ActivityTaotieComeMainView::openMineDetails);
    onClick("btn_details", &ActivityTaotieComeMainView::openMineDetails);
    onClick("btn_report", [this] {
        // Must be set before the answer arrives, or onReport would take the answer for somebody
        // else's and drop it.
        _awaitsReport = true;
        controller().reqTaotieMineReport(getActivityId(), _mineId);
    });
}

void ActivityTaotieComeMainView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventTaotieComeDataInit, &ActivityTaotieComeMainView::onState);
    addGlobalEventHandler(Event::EventTaotieComeMineInfo, &ActivityTaotieComeMainView::onProduction);
    addGlobalEventHandler(Event::EventTaotieComeReportInfo, &ActivityTaotieComeMainView::onReport);
}

void ActivityTaotieComeMainView::deactive() {
    endRaid();
}

void ActivityTaotieComeMainView::onUpdate(double delta) {
    if (_raid) _raid->update(delta);
}

void ActivityTaotieComeMainView::onState(const SC_TAOTIE_COME_INFO& state) {
    // Stored first, because findMine and isTaotieHere, on which the calls below rely, read _state
    // and not the packet.
    _state = state;
    for (const TaotieMine& mine : state.mineData) showMine(mine);
    // No heroes can be sent out any more, to whichever mine.
    if (findBy(state.mineData, &TaotieMine::smallBossState, 1)) Game().UI.closeUI(UI::ActivityTaotieComeSelectHeroView);
    find<Label>("lab_hurt")->setText(lang(kBestDamage, state.maxHurt));
    // Inside a mine the Taotie has been dropped, and drawing it now would start its animation
    // behind the mine's page.
    if (_mineId == 0) showTaotie();
    showRaidOrWork();
    showCountdown();
}

const TaotieMine* ActivityTaotieComeMainView::findMine(int mineId) const {
    return _state ? findBy(_state->mineData, &TaotieMine::id, mineId) : nullptr;
}

void ActivityTaotieComeMainView::showCountdown() {
    if (!_state) return;
    // With a mine open the countdown is about its raid, on the map about the Taotie. Each has a
    // single moment on the server's clock, which means the end or the coming depending on the
    // state. If comeTime is 3600 seconds ahead of serverTime(), the label starts at one hour,
    // worded as leaving if the Taotie is here and as coming if not.
    const TaotieMine* mine = findMine(_mineId);
    const bool isRaided = mine && mine->smallBossState == 1;
    const TextId text = mine ? (isRaided ? kRaidEndsIn : kRaidComesIn) : (isTaotieHere() ? kLeavesIn : kComesIn);
    startCountdown(find<Label>(mine ? "lab_raidTime" : "lab_comeTime"),
                   (mine ? mine->smallBossTime : _state->comeTime) - serverTime(),
                   {.format = detached([text](Seconds left) { return lang(text, TimeUtil::getHMSByTime(left)); })});
}

// The map.

void ActivityTaotieComeMainView::openMap() {
    // Comes first, as refreshLook and showCountdown below both go by it.
    _mineId = 0;
    refreshLook();
    endRaid();
    showMiner(false);
    find("wt_map")->setVisible(true);
    find("wt_mineView")->setVisible(false);
    showTaotie();
    showCountdown();
}

void ActivityTaotieComeMainView::showMine(const TaotieMine& mine) {
    // A mine without a tile, such as id 0 or one past the last tile, is skipped.
    const Ref<Widget>* tile = tryAt(_tiles, mine.id - 1);
    if (!tile) return;
    const bool isOpen = mine.openState == 1, isWorked = mine.collectState == 1;
    const Ref<Widget> picture = (*tile)->find("img_mine");
    picture->setGray(!isOpen);
    (*tile)->find("img_lock")->setVisible(!isOpen);
    (*tile)->find("img_enter")->setVisible(isOpen);
    (*tile)->find("btn_collect")->setVisible(mine.redPoint == 1);

    const auto label = (*tile)->find<Label>("lab_state");
    label->setTextColor(isOpen ? ColorUtil::GREEN : ColorUtil::RED);
    label->setText(isOpen ? lang(isWorked ? kWorking : kFree) : lang(kOpensAt, inSmallUnits(mine.openPower)));

    // A miner that is already at work is left alone, so that repeated state packets don't start
    // its animation over.
    Ref<SpineAnimationRo>& miner = at(_tileMiners, mine.id - 1);
    if (!isWorked) drop(miner);
    if (isWorked && !miner) miner = addMiner(*picture);
}

void ActivityTaotieComeMainView::tapMine(int mineId) {
    const TaotieMine* mine = findMine(mineId);
    if (!mine) return;
    if (mine->openState == 0) return TipsController::get().showTips(kMineLocked);
    // Checked before the raid, so a mine with heroes in it can be opened while it is raided; only
    // an idle one is refused. The stored state already holds all that showRaidOrWork needs, so it
    // can draw at once.
    if (mine->collectState == 1) {
        openMine(mineId);
        return showRaidOrWork();
    }
    if (mine->smallBossState == 1) return TipsController::get().showTips(kMineRaided);
    // The callback calls openMine alone. The stored state may still have collectState 0, for which
    // showRaidOrWork would go straight back to the map; the miner appears with the next state
    // packet that says the heroes are working.
    controller().openTaotieSelectHeroView(getActivityId(), mineId, mine->power,
                                          whileAlive([this, mineId] { openMine(mineId); }));
}

void ActivityTaotieComeMainView::showTaotie() {
    playTaotie(isTaotieHere());
}

/// While it is here, it attacks and stands in turn.
void ActivityTaotieComeMainView::playTaotie(bool attacks) {
    // The old animation goes first, since each turn makes a new one. While the Taotie is here, the
    // end of a loop calls this again with the other pose; when it is away, no handler is set and
    // it just stands.
    drop(_taotie);
    Widget& place = *find("img_boss");
    _taotie = addSpineToNode(place, attacks ? kAttack : kStand, {.position = {place.getWidth() / 2, 0}});
    if (isTaotieHere()) _taotie->registerOneLoopCompleteHandler(whileAlive([this, attacks] { playTaotie(!attacks); }));
}

void ActivityTaotieComeMainView::openDefence() {
    // The defence can't be changed while the Taotie is attacking.
    if (isTaotieHere()) return TipsController::get().showTips(kTaotieAttacks);
    FormationController::get().openFormationView3(Formation_Tab_Type::ActivityTaotieBoss, whileAlive([this] {
                                                      UIUtil::setRedDocVisible(find("btn_defence"), false);
                                                  }));
}

// One mine.

void ActivityTaotieComeMainView::openMine(int mineId) {
    _mineId = mineId;
    refreshLook();
    // Its loop handler would otherwise go on making new animations while the map is hidden.
    drop(_taotie);
    find("wt_map")->setVisible(false);
    find("wt_mineView")->setVisible(true);
    find("img_building")->setPicture(taotieMinePicture(mineId));
    showCountdown();
    controller().reqTaotieComeMineInfo(getActivityId(), mineId);
}

void ActivityTaotieComeMainView::showRaidOrWork() {
    const TaotieMine* mine = findMine(_mineId);
    if (!mine) return;
    const bool isRaided = mine->smallBossState == 1;
    // The raid is ended and built anew on each call, so it always matches the latest state. Raid
    // and miner exclude each other, and updates run only for a raid.
    endRaid();
    if (isRaided) _raid = make<TaotieRaid>(find("wt_raid"));
    enableUpdate(isRaided);
    showMiner(!isRaided);
    find("img_building")->setGray(isRaided);
    // Heroes no longer work here, so the page has nothing to show. This must stay last, because
    // openMap clears away the raid or miner that was just made.
    if (mine->collectState == 0) openMap();
}

void ActivityTaotieComeMainView::showMiner(bool isShown) {
    // Asking twice for the same thing changes nothing: a shown miner keeps its animation.
    if (!isShown) drop(_miner);
    if (isShown && !_miner) _miner = addMiner(*find("wt_miner"), kMinerScale);
}

void ActivityTaotieComeMainView::endRaid() {
    if (_raid) std::exchange(_raid, nullptr)->destroy();
}

void ActivityTaotieComeMainView::openMineDetails() const {
    const TaotieMine* mine = findMine(_mineId);
    if (!mine) return;
    // During a raid the details stay shut, though the mine's page itself can be opened.
    if (mine->smallBossState == 1) return TipsController::get().showTips(kRaidFirst);
    controller().openTaotieMineView(getActivityId(), mine->id, mine->power);
}

void ActivityTaotieComeMainView::onProduction(const SC_TAOTIE_COME_MINE_INFO& production) const {
    find<Label>("lab_output")->setText(worded("{}：{}", lang(kOutput), buffMark(production.buffState)));
    find<List>("pgv_output")->setItems(production.collectDataList, &showTaotieCollect);
}

/// The report screen asks for itself, so an answer may be for that.
void ActivityTaotieComeMainView::onReport(const SC_TAOTIE_COME_MINE_ACT_INFO& report) {
    // Reading the flag also clears it, so one press of btn_report opens at most one report, and
    // answers that this page did not ask for are ignored.
    if (!std::exchange(_awaitsReport, false)) return;
    if (!report.battleId) return TipsController::get().showTips(kNoTaotieRecord);
    controller().openTaotieReportView(getActivityId(), report.mineId);
}
