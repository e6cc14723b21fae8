/*
 * Takes a draw from the button press to the result screen. `reqRecruitHero` settles how the draw
 * is paid for, `reqRecruitIfRoom` checks the space for heroes, and `reqRecruit` sends the request,
 * provided no other is pending. The model's recruit state is the lock between request and answer:
 * it is closed just before sending and opened when the heroes arrive or the data is cleared. The
 * answer then updates an open result screen or opens a new one.
 */
#include "package/recruit/RecruitController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/common/MoneyTexts.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/props/PropsController.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/model/RecruitModel.h"
#include "package/tips/TipsController.h"

using namespace RecruitDefine;

namespace {

constexpr TextId kAskForOne{314}, kAskForTen{315}, kAskForMissing{359};
constexpr TextId kRosterFull{347}, kToHeroes{348};
constexpr TextId kStillDrawing{11060}, kNotEnoughScore{25484}, kNotEnoughDiamonds{38014};
constexpr int kTen = 10;

}  // namespace

void RecruitController::registerSocketHandler() {
    handle(&RecruitController::onSCRecruitInfo, &RecruitController::onSCRecruitHero);
}

void RecruitController::disconnect() {
    // This also reopens the recruit state, so a draw whose answer was lost with the connection
    // does not block the next one.
    getModel().clearData();
}

void RecruitController::openRecruitView() {
    Game().UI.openUI(UI::RecruitView);
}

void RecruitController::closeRecruitView() {
    Game().UI.closeUI(UI::RecruitView);
}

void RecruitController::openRecruitRuleView() {
    Game().UI.openUI(UI::RecruitRuleView);
}

void RecruitController::openRecruitScoreView() {
    Game().UI.openUI(UI::RecruitScoreView);
}

void RecruitController::openRecruitAwardView(const RecruitAwardArgs& args) {
    Game().UI.openUI(UI::RecruitAwardView, args);
}

void RecruitController::closeRecruitAwardView() {
    Game().UI.closeUI(UI::RecruitAwardView);
}

void RecruitController::openRecruitAwardView2(const RecruitAwardArgs& args) {
    Game().UI.openUI(UI::RecruitAwardView2, args);
}

void RecruitController::openHeroTipsView(int heroTid) {
    Game().UI.openUI(UI::HeroTipsView, heroTid);
}

void RecruitController::reqRecruitHero(RecruitType pool, RecruitExtract kind, bool again) {
    // The score pool is handled first because `getCost` has no item for it. It draws one hero at a
    // time, whatever `kind` says.
    if (pool == RECRUIT_TYPE_SCORE) {
        if (!RecruitModel::canPayScore()) return TipsController::get().showTips(kNotEnoughScore);
        return reqRecruitIfRoom(pool, RECRUIT_EXTRACT_ONE);
    }

    // Any kind but one counts as ten; the free kind is chosen below from what the model says.
    const bool isTen = kind != RECRUIT_EXTRACT_ONE;
    if (pool == RECRUIT_TYPE_ADVANCE) return recruitAdvanced(isTen, again);
    if (pool == RECRUIT_TYPE_NORMAL && !isTen && !again && getModel().getNormalIsFree())
        return reqRecruitIfRoom(pool, RECRUIT_EXTRACT_FREE);
    const std::optional<ItemCount> cost = RecruitModel::getCost(pool, isTen);
    // A pool without an item price, such as `RECRUIT_TYPE_NONE`, ends here without a message.
    if (!cost) return;
    if (Holdings::count(cost->tid) < cost->num) return PropsController::get().openProItemSourceView({.tid = cost->tid});
    reqRecruitIfRoom(pool, isTen ? RECRUIT_EXTRACT_TEN : RECRUIT_EXTRACT_ONE);
}

void RecruitController::recruitAdvanced(bool isTen, bool again) {
    if (!isTen && !again && getModel().getAdvanceIsFree())
        return reqRecruitIfRoom(RECRUIT_TYPE_ADVANCE, RECRUIT_EXTRACT_FREE);
    const Amount tickets = Holdings::count(Advanced_Id), price = RecruitModel::getDiamondPrice(isTen);
    if (tickets >= (isTen ? kTen : 1))
        return reqRecruitIfRoom(RECRUIT_TYPE_ADVANCE, isTen ? RECRUIT_EXTRACT_TEN : RECRUIT_EXTRACT_ONE);
    // Repeating a single draw without a ticket leads to the ticket's sources and not to diamonds.
    // A first single draw, and any ten, go on to the diamond offer.
    if (!isTen && again) return PropsController::get().openProItemSourceView({.tid = Advanced_Id});
    // Only a draw of ten gets here with tickets in hand, since a single one would already have
    // been paid with a ticket.
    if (tickets > 0) {
        // Diamonds replace just the missing tickets, at the price for ten. With 3 tickets and a
        // price of 2000, (10 - 3) * 2000 / 10 makes 1400.
        const Amount missing = (kTen - tickets) * price / kTen;
        return offerForDiamonds(missing, isTen, lang(kAskForMissing, missing));
    }
    offerForDiamonds(price, isTen, lang(isTen ? kAskForTen : kAskForOne, diamondIcon(), KingData::get().getDiamond()));
}

// The price serves only the question and the check of the diamonds; the request itself carries
// just the pool and the kind. Room for the heroes is checked after the player has agreed.
void RecruitController::offerForDiamonds(Amount price, bool isTen, std::string question) {
    const auto recruit = [this, isTen] {
        reqRecruitIfRoom(RECRUIT_TYPE_ADVANCE, isTen ? RECRUIT_EXTRACT_TEN : RECRUIT_EXTRACT_ONE);
    };
    const auto refuse = [this, isTen] {
        TipsController::get().showTips(kNotEnoughDiamonds);
        // A single draw stops at the tip. For ten, the charge page opens and the result screen
        // closes.
        if (!isTen) return;
        ActivityController::get().openWelfareViewByCharge();
        closeRecruitAwardView();
    };
    askForDiamonds(price, whileAlive(recruit), {.question = std::move(question), .onShort = whileAlive(refuse)});
}

// A false result ends the draw. The dialog only offers the way to the hero bag and does not resume
// the draw afterwards, so the player has to press again.
bool RecruitController::checkRoom(int heroes) {
    if (!roster().isHeroFull(heroes)) return true;
    const Callback<> makeRoom = whileAlive([this] {
        closeRecruitAwardView();
        closeRecruitView();
        HeroController::get().openHeroBagView();
    });
    TipsController::get().openCustomTipsMessageView(lang(kRosterFull), makeRoom, {.okLabel = lang(kToHeroes)});
    return false;
}

void RecruitController::reqRecruitIfRoom(RecruitType pool, RecruitExtract kind) {
    // One and free both need a single place, ten needs ten.
    if (checkRoom(kind == RECRUIT_EXTRACT_TEN ? kTen : 1)) reqRecruit(pool, kind);
}

void RecruitController::reqRecruit(RecruitType pool, RecruitExtract kind) {
    if (!getModel().getRecruitState()) return TipsController::get().showTips(kStillDrawing);
    // The lock is set before sending, so a second press is refused until `onSCRecruitHero`
    // releases it.
    getModel().setRecruitState(false);
    sendMsg(CS_RECRUIT_HERO{pool, kind});
}

void RecruitController::onSCRecruitInfo(const SC_RECRUIT_INFO& packet) {
    getModel().parseRecruitServerData(packet.pools);
}

void RecruitController::onSCRecruitHero(const SC_RECRUIT_HERO& packet) {
    getModel().setRecruitState(true);
    const std::vector<RecruitedHero> heroes = knownHeroes(packet.heroes, &RecruitedHero::tid);
    const RecruitAwardArgs result{.type = packet.pool, .heroList = heroes, .dataList = heroes};
    // An open result screen of either kind gets the new heroes by event, so a repeated draw does
    // not open a second screen over it.
    if (Game().UI.getIsOpenUI(UI::RecruitAwardView) || Game().UI.getIsOpenUI(UI::RecruitAwardView2))
        fireGlobalEvent(Event::RECRUIT_REWARD_UPDATE, result);
    else
        openRecruitAwardView(result);
}
