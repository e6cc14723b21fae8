/*
 * Sends the requests of the sky ladder to the server, takes in the answers and checks first what
 * the player may ask for. Packets that carry state go to the model, which stores them and fires
 * events; rank lists and record lists open their screens directly. A fight without a challenge
 * left turns into an offer to buy one: offerPurchase() leaves the retry with _purchase, and
 * onSCUpdateInfo() settles it once the server has sent new values.
 */
#include "package/skyladder/SkyladderController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/ui/InFront.h"
#include "core/utils/PathUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/CostSlot.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/login/LoginEvents.h"
#include "package/shop/ShopScreens.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToBuy{28007}, kAskToBuyAndFight{28008}, kNoPurchasesLeft{28010}, kNoTriesLeft{28019};
constexpr TextId kNotOpen{28020}, kAskToFightByOneKey{28021};
/// What a day allows. The free challenges count as bought at the start.
constexpr int kPurchasesADay = 20, kChallengesADay = 30;

}  // namespace

void SkyladderController::addAllGlobalEventHandler() {
    // The model's red point counts a like that can be given, and it cannot know of one before the
    // hall list has arrived.
    addGlobalEventHandler(Event::EnterGameScene, &SkyladderController::reqHeroHallList);
}

void SkyladderController::registerSocketHandler() {
    // SC_UPDATE_INFO has a method of its own because a waiting purchase must be settled along with
    // the model. The three packets below only feed the model.
    handle(&SkyladderController::onSCRankList, &SkyladderController::onSCUpdateInfo);
    handle<SC_CHALLENGE_INFO>([this](const SC_CHALLENGE_INFO& info) { getModel().parseServerData(info); });
    handle<SC_REFRESH_INFO>([this](const SC_REFRESH_INFO& packet) { getModel().parseHeroList(packet.heroList); });
    handle<SC_HERO_LIST>([this](const SC_HERO_LIST& packet) { getModel().parseTop3HeroList(packet.heroList); });
}

void SkyladderController::gameStartCallback() {
    reqSkyladderInfo();
}

void SkyladderController::openUI() {
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_Ladder)) return;
    if (BattleController::get().tryReBattle(BATTLE_TYPE::Tianti)) return;
    InFront::get().openOnce(UI::SkyladderView);
}

void SkyladderController::openShopUI() {
    if (FuncOpenController::get().isFuncOpen(FUNC_ID_Ladder, true)) Game().UI.openUI(UI::LadderShopView);
}

std::optional<FeatureState> SkyladderController::getSkyLadderState() const {
    // The allowed tries are the day's total less the purchases still left. With all 20 left that
    // makes 30 - 20 = 10, the free ones; after three purchases 17 are left, which makes 13.
    return stateOfTries({.left = getModel().getCount(),
                         .allowed = kChallengesADay - getModel().getBuyCount(),
                         .purchasesLeft = getModel().getBuyCount(),
                         .purchasesADay = kPurchasesADay},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::Tianti) != nullptr);
}

void SkyladderController::reqSkyladderInfo() {
    sendMsg(CS_CHALLENGE_INFO{});
}

void SkyladderController::reqRankList() {
    sendMsg(CS_RANK_LIST{});
}

void SkyladderController::onSCRankList(const SC_RANK_LIST& packet) {
    Game().UI.openUI(UI::SkyladderRankView,
                     {.rank = packet.rank, .rankMax = packet.rankMax, .rankList = packet.rankList});
}

void SkyladderController::reqHeroHallList() {
    sendMsg(CS_HERO_LIST{});
}

void SkyladderController::reqRefresh() {
    if (!getModel().getIsOpen()) return TipsController::get().showTips(kNotOpen);
    sendMsg(CS_REFRESH{});
}

// A challenge in hand is spent at once, and the offer to buy comes only when there is none but a
// purchase is left. The retry calls this method again, so once the count has gone from 0 to 1 it
// takes the first branch. The id and the rank are copied into the callback, since the references
// end with this call.
void SkyladderController::reqChallenge(const PlayerId& playerId, int rank) {
    if (getModel().getCount() > 0) return sendMsg(CS_CHALLENGE{playerId, rank});
    if (getModel().getBuyCount() <= 0) return TipsController::get().showTips(kNoTriesLeft);
    offerPurchase(whileAlive([this, playerId, rank] { reqChallenge(playerId, rank); }));
}

void SkyladderController::reqOnekeyChallenge() {
    if (!getModel().getIsOpen()) return TipsController::get().showTips(kNotOpen);
    TipsController::get().openCustomTipsMessageView(lang(kAskToFightByOneKey),
                                                    whileAlive([this] { challengeByOneKey(); }));
}

// The open state is checked again although reqOnekeyChallenge() has done so, because the activity
// can end while the question is on screen or the purchase is under way.
void SkyladderController::challengeByOneKey() {
    if (!getModel().getIsOpen()) return TipsController::get().showTips(kNotOpen);
    if (getModel().getCount() > 0) return sendMsg(CS_ONE_KEY{});
    if (getModel().getBuyCount() <= 0) return TipsController::get().showTips(kNoTriesLeft);
    offerPurchase(whileAlive([this] { challengeByOneKey(); }));
}

void SkyladderController::reqBuy() {
    offerPurchase({});
}

void SkyladderController::offerPurchase(const Callback<>& next) {
    TipsController& tips = TipsController::get();
    if (!getModel().getIsOpen()) return tips.showTips(kNotOpen);
    if (getModel().getBuyCount() <= 0) return tips.showTips(kNoPurchasesLeft);
    // Runs only when the player agrees. The retry is handed to _purchase before the request goes
    // out, so that it is in place when the answer comes.
    const auto buy = [this, next] {
        _purchase.begin(next);
        sendMsg(CS_BUY{});
    };
    askForDiamonds(getModel().getCurBuyPrice(), whileAlive(buy),
                   {.question = next ? kAskToBuyAndFight : kAskToBuy,
                    .countsFirst = true,
                    .onShort = detached([] { openSourcesOf({Holdings::kDiamondTid}); })});
}

// The count has to be read before parseAtrr() overwrites it. A rise, say from 0 to 1, is what
// marks a purchase as arrived; a drop from 3 to 2, or a packet that changes only the price, passes
// false to end().
void SkyladderController::onSCUpdateInfo(const SC_UPDATE_INFO& packet) {
    const int before = getModel().getCount();
    getModel().parseAtrr(packet.attrs);
    _purchase.end(getModel().getCount() > before);
}

void SkyladderController::reqLike(int place) {
    sendMsg(CS_FAVOURS{place});
}

void SkyladderController::reqVideoList(SkyladderDefine::ReportList list) {
    sendMsg(CS_REPORT_LIST{static_cast<int>(list)});
}

void SkyladderController::onSCReportList2(int list, const std::vector<VideoEntry>& records, TeamVideoFunType funType) {
    // The kind of record goes along to the view, which needs it to know whom to ask when the
    // player turns to the other tab.
    Game().UI.openUI(UI::SkyLadderVideoView, {SkyladderDefine::ReportList{list}, records, funType});
}
