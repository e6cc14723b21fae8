/*
 * Links the server, the season model, other game modules and the screens of ranked seasons.
 * Requests go out as packets; what comes back is stored in the model, passed on as a global event
 * or used to open a screen. The model is the shared state: the two state queries and the purchase
 * check read it, so their answers are only as fresh as the last packet. Before a season screen is
 * shown, a fight still under way gets the chance to take over, and the start or end of a matched
 * fight clears the pending opponent.
 */
#include "package/uncommonstep/UncommonStepController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/crosswar/model/CrosswarDefine.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/video/VideoController.h"
#include "package/video/model/vo/VideoVo.h"

using namespace UncommonStepDefine;

namespace {

constexpr TextId kFighting{614405};
constexpr TextId kNoPurchaseLeft{28011}, kNeedsVip{31026}, kAskToBuy{774};
/// Those of the king tier that everybody has.
constexpr int kKingChallenges = 5;

}  // namespace

void UncommonStepController::addAllGlobalEventHandler() {
    // Equality limits the request to updates that find the player at exactly the opening level: if
    // that were 30, updates at 29 or 31 would send nothing.
    addGlobalEventHandler(Event::UPDATE_LEVEL, [this] {
        if (KingData::get().getLevel() == CrosswarDefine::UNCOMMONSTEP_OPENLVL) reqGetCfdwsRegularSeasonInfo();
    });
    // Can run twice for one fight, at its start and at its end. The filter on type and replay
    // keeps other battles, and recordings of this one, from discarding an opponent who has just
    // been matched.
    const auto onFight = [this](const BattleTypeNotice& battle) {
        if (battle.battleType != BATTLE_TYPE::UncommonStep || battle.isReplay) return;
        getModel().clearMatchPlayerInfo();
        closeUncommonstepMatchingView();
    };
    addGlobalEventHandler(Event::BATTLE_START, onFight);
    // One that is skipped at once ends without a start.
    addGlobalEventHandler(Event::BATTLE_END, onFight);
}

void UncommonStepController::gameStartCallback() {
    if (KingData::get().getLevel() > CrosswarDefine::UNCOMMONSTEP_OPENLVL) reqGetDanCourseInfo();
}

void UncommonStepController::disconnect() {
    getModel().initeDataWithoutChampion();
}

void UncommonStepController::registerSocketHandler() {
    handle<SC_GET_CFDWS_REGULAR_SEASON_INFO>([this](const auto& packet) { getModel().uncommonStepSeasonInfo(packet); });
    handle<SC_CFDWS_BUY_COUNT>(
        [this](const auto& packet) { getModel().updateBuyCount(packet.challenge_count, packet.buy_count); });
    handle<SC_CFDWS_REGULAR_SEASON_MATCH>([this](const auto& packet) { getModel().setMatchPlayerInfo(packet); });
    relay<SC_GET_CFDWS_SEASON_NOTES_INFO>(Event::UpdateSeasonNotesData);
    relay<SC_GET_CFDWS_GROUP_LIST>(Event::UpdateCfdwsGroupList);
    relay<SC_GET_CFDWS_GROUP_RANK_INFO>(Event::UpdateCfdwsGroupRankInfo);
    // The season's next info says so, too.
    ignore<SC_GET_CFDWS_REWARD>();
    // These two take their packet type from the parameter of the member function, so changing that
    // parameter also changes which packet is handled.
    handle(&UncommonStepController::openUncommonStepSharePersonalView, &UncommonStepController::onSCGetDanCourseInfo);
    registerKingHandlers();
    registerKnockoutHandlers();
}

// The model is updated before either event fires, because KingUncommonStepRedDoc carries no data
// and its listeners have to look up the state themselves. Firing first would let them read the
// previous course.
void UncommonStepController::onSCGetDanCourseInfo(const SC_GET_DAN_COURSE_INFO& packet) {
    getModel().setCourseInfo(packet);
    fireGlobalEvent(Event::UncommonCourseAwardInfo, packet);
    fireGlobalEvent(Event::KingUncommonStepRedDoc);
}

// The records are not kept in the model here, so a screen has to be listening when they arrive.
void UncommonStepController::onSCGetCfdwsVideo2(const std::vector<VideoVsRecord>& matches) {
    fireGlobalEvent(Event::UpdateCfdwsVideoList, matches);
}

// Each entry becomes one VideoVo, in the order received. There is no check for an empty list: the
// screen then opens with nothing in it.
void UncommonStepController::onSCGetCfdwsVideoDetails(const std::vector<VideoEntry>& battles) {
    Game().UI.openUI(UI::UncommonStepfightVideoView,
                     {mapped(battles, [](const VideoEntry& battle) { return VideoVo::create(battle); })});
}

// Screens.

void UncommonStepController::openUncommonStepView(std::optional<MATCH_TYPE> page) {
    // The function check comes first, so a locked feature neither resumes a fight nor opens the
    // screen. When tryReBattle returns true, the call ends and the requested page is dropped.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_Uncommon, true)) return;
    if (BattleController::get().tryReBattle(BATTLE_TYPE::UncommonStep)) return;
    Game().UI.openUI(UI::UncommonStepView, {page.value_or(MATCH_TYPE::CONVENTION)});
}

// Tries three outcomes in order: a king fight to return to, the champion screen if getIsShow()
// holds, and last the season screen on its KING page. That last path goes through
// openUncommonStepView, so it also passes the function check and looks for a regular fight.
void UncommonStepController::openKingUncommonStep() {
    if (BattleController::get().tryReBattle(BATTLE_TYPE::KingUncommonStep)) return;
    if (getModel().getIsShow()) return openChampionView();
    openUncommonStepView(MATCH_TYPE::KING);
}

void UncommonStepController::openUncommonStepExperienceView() {
    Game().UI.openUI(UI::UncommonStepExperienceView);
}

// Doubles as the packet's handler, so an arriving card opens at once.
void UncommonStepController::openUncommonStepSharePersonalView(const SC_CHAT_CFDWS_SEASON_NOTES_INFO& card) {
    Game().UI.openUI(UI::UncommonStepSharePersonalView, card);
}

void UncommonStepController::openHistoryRecordView(std::optional<int> area) {
    Game().UI.openUI(UI::HistoryRecordView, {area});
}

void UncommonStepController::openUncommonstepMatchingView() {
    Game().UI.openUI(UI::UncommonstepMatchingView);
}

void UncommonStepController::closeUncommonstepMatchingView() {
    Game().UI.closeUI(UI::UncommonstepMatchingView);
}

bool UncommonStepController::isMatchingViewOpen() const {
    return Game().UI.getIsOpenUI(UI::UncommonstepMatchingView);
}

void UncommonStepController::openChampionView() {
    InFront::get().openOnce(UI::UncommonChamptionMatchView);
}

void UncommonStepController::closeChampionView() {
    Game().UI.closeUI(UI::UncommonChamptionMatchView);
}

void UncommonStepController::openUncommonStepSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::UncommonStepSuccView, result);
}

void UncommonStepController::openUncommonStepFailView(const BattleResult& result) {
    Game().UI.openUI(UI::UncommonStepFailView, result);
}

// The daily number of purchases is rebuilt from those made and those remaining: 2 bought and 3
// remaining give 5 a day. Each purchase also raises the allowance, so a base of 10 with 2 bought
// makes 12 allowed.
std::optional<FeatureState> UncommonStepController::getUncommonStepState() const {
    const UncommonStepModel& season = getModel();
    return stateOfTries({.left = season.getChllangeCount(),
                         .allowed = season.getMaxChllangeCount() + season.getBuyCount(),
                         .purchasesLeft = season.getResidueBuyCount(),
                         .purchasesADay = season.getBuyCount() + season.getResidueBuyCount()},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::UncommonStep) != nullptr);
}

std::optional<FeatureState> UncommonStepController::getKingUncommonStepState() const {
    const UncommonStepModel& season = getModel();
    // The battle state wins over all counts. After it, an empty result means that there is no
    // state to report, which differs from a state without challenges left.
    if (season.getIsBattleState()) return FeatureState{FeatureState::Stage::CanAct, "", kFighting};
    if (!season.isKingUncommonFinalClose()) return {};
    const KingMatchVo& king = season.getKingUncommonStepVo();
    // Here the limit is given and the remainder derived, the reverse of the regular season. With a
    // limit of 4 and 1 bought, 3 purchases remain and 5 + 1 = 6 challenges are allowed.
    return stateOfTries({.left = king.getChallengeCount(),
                         .allowed = kKingChallenges + king.getBuyCount(),
                         .purchasesLeft = season.getKingBuyLimit() - king.getBuyCount(),
                         .purchasesADay = season.getKingBuyLimit(),
                         .countsFightsInBattle = true},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::KingUncommonStep) != nullptr);
}

// Requests.

void UncommonStepController::checkIsCanBuyTime(Callback<> onPaid) {
    // An empty result from findBuyingVip counts as no purchase left, and has to be ruled out
    // before the value is read below. A level equal to the required one is enough: if 4 is
    // required, a player at 3 gets the tip naming 4, and one at 4 is asked to pay.
    const std::optional<int> vip = getModel().findBuyingVip();
    if (getModel().getResidueBuyCount() <= 0 || !vip) return TipsController::get().showTips(kNoPurchaseLeft);
    if (*vip > KingData::get().getVipLevel()) return TipsController::get().showTips(kNeedsVip, *vip);
    // Only this path hands onPaid on; after a refusal above it is dropped without being called.
    askForDiamonds(getModel().getBuyTimeNeedMoney(), std::move(onPaid),
                   {.question = kAskToBuy, .onShort = CommonText::kNotEnoughDiamonds});
}

void UncommonStepController::reqGetCfdwsRegularSeasonInfo() {
    sendMsg(CS_GET_CFDWS_REGULAR_SEASON_INFO{});
}

void UncommonStepController::reqGetCfdwsSeasonNotesInfo(int season) {
    sendMsg(CS_GET_CFDWS_SEASON_NOTES_INFO{season});
}

// Checks neither price nor VIP level, so callers should come through checkIsCanBuyTime. The reply
// brings both counts, which the model takes together.
void UncommonStepController::reqCfdwsBuyCount() {
    sendMsg(CS_CFDWS_BUY_COUNT{});
}

// May spend a purchase when no challenge is left, so the player's consent has to be obtained
// before this is sent.
void UncommonStepController::reqCfdwsRegularSeasonMatch() {
    sendMsg(CS_CFDWS_REGULAR_SEASON_MATCH{});
}

// Goes through VideoController instead of sending a packet from here; the battle list type is what
// marks the request as one for this season.
void UncommonStepController::reqGetCfdwsVideo(int list) {
    VideoController::get().reqGetPvpVideo(BattleDefine::BattleListType::UncommonStep, list);
}

void UncommonStepController::reqGetCfdwsVideoDetails(const BattleId& battleNumber) {
    sendMsg(CS_GET_CFDWS_VIDEO_DETAILS{battleNumber});
}

void UncommonStepController::reqGetCfdwsReward() {
    sendMsg(CS_GET_CFDWS_REWARD{});
}

void UncommonStepController::reqGetCfdwsGroupList() {
    sendMsg(CS_GET_CFDWS_GROUP_LIST{});
}

void UncommonStepController::reqGetCfdwsGroupRankInfo(int area) {
    sendMsg(CS_GET_CFDWS_GROUP_RANK_INFO{area});
}

void UncommonStepController::reqGetDanCourseInfo() {
    sendMsg(CS_GET_DAN_COURSE_INFO{});
}

void UncommonStepController::reqGetDanCourseAward() {
    sendMsg(CS_GET_DAN_COURSE_AWARD{});
}
