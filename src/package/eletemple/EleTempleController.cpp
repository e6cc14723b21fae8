/*
 * Connects the element temple's packets, battles and purchases. Packets from the server go
 * straight to the model, and the request methods decide by what it holds. `reqChallenge` starts a
 * battle while tries are left and otherwise goes on to `offerTry`, which `reqBuy` uses too.
 * Nothing here changes the counts after a request: they change when the server sends them anew.
 */
#include "package/eletemple/EleTempleController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/battle/BattleController.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/MoneyTexts.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/eletemple/EleTempleScreens.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"

namespace {

constexpr TextId kBuyTry{28007}, kBuyTryToFight{28008}, kBuyTryToSweep{35022};
constexpr TextId kPrivilegeNote{35020}, kPrivilegeLink{35021};
constexpr TextId kClosed{35024}, kNoTriesLeft{35013}, kNoPurchasesLeft{35023};
constexpr auto kLinkColor = "#5dd55a";

/// The goods of the privilege shop that bring more tries.
constexpr int kPrivilegeGoods = 9;
/// A day's tries and purchases, without the privilege and with it.
constexpr ParamId<int> kTries{206}, kPurchases{207}, kPrivilegedTries{208}, kPrivilegedPurchases{209};

}  // namespace

void EleTempleController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OpenEleTempleView, &EleTempleController::openEleTempleView);
}

void EleTempleController::registerSocketHandler() {
    handle<SC_ELEMENT_DUP_START_INFO>([this](const auto& packet) { getModel().updateTemples(packet.types); });
    handle<SC_ELEMENT_DUP_TIMES_INFO>([this](const auto& packet) { getModel().updateTimes(packet); });
    handle<SC_ELEMENT_DUP_INFO>([this](const auto& packet) { getModel().updateProgress(packet); });
}

void EleTempleController::openEleTempleView() {
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_ELE, true)) return;
    // A temple battle that can be taken up again comes first; the screen opens only when
    // `tryReBattle` returns false.
    if (!BattleController::get().tryReBattle(BATTLE_TYPE::Ele)) Game().UI.openUI(UI::EleTempleView);
}

void EleTempleController::reqDupProgressInfo(int type) {
    sendMsg(CS_ELEMENT_DUP_INFO{type});
}

// The checks run from closed temple to tries to purchases. With 2 tries the battle starts at once;
// with 0 tries and 3 purchases left a try is offered; with neither there is only a message.
void EleTempleController::reqChallenge(int type, int dupId, bool isSweep) {
    const EleTempleModel& model = getModel();
    if (!model.getEleIsOpen(type)) return TipsController::get().showTips(kClosed);
    // A sweep is the same request as a fight and differs only in its skip type.
    if (model.getCount() > 0)
        return BattleController::get().reqStartBattle(
            BATTLE_TYPE::Ele, {.id = dupId, .skip = isSweep ? BATTLE_SKIP_TYPE::Sweep : BATTLE_SKIP_TYPE::Normal});
    // `offerTry` checks this as well, but with a text about purchases, which suits a player who
    // came to buy and not to fight.
    if (model.getBuyCount() <= 0) return TipsController::get().showTips(kNoTriesLeft);
    offerTry(EleTryUse::Stage, dupId, isSweep);
}

void EleTempleController::reqBuy() {
    // Stage 0 stands for none, as this try is not bought for a particular fight.
    offerTry(EleTryUse::Any, 0, false);
}

/// A player without the privilege reads of it there.
void EleTempleController::offerTry(EleTryUse use, int dupId, bool isSweep) {
    const EleTempleModel& model = getModel();
    if (model.getBuyCount() <= 0) return TipsController::get().showTips(kNoPurchasesLeft);
    // The sweep is asked about first, since `reqChallenge` passes `Stage` for fights and sweeps
    // alike.
    const TextId text = isSweep ? kBuyTryToSweep : use == EleTryUse::Stage ? kBuyTryToFight : kBuyTry;
    std::string question = lang(text, diamondIcon(), model.getCurBuyPrice());
    // The note and its link are added to the question itself, below some blank lines.
    if (!model.getEleVipOpen())
        question = TipsController::insertLinkData(question + "<br/><br/><br/>" + lang(kPrivilegeNote) + " ",
                                                  TipsElementClickType::JumpToEleSpecial, lang(kPrivilegeLink),
                                                  {.color = kLinkColor, .sameLine = true});
    // The callback holds copies of the use and the stage, not the controller. The packet carries
    // no price; the one given here serves the question.
    askForDiamonds(model.getCurBuyPrice(), detached([use, dupId] {
                       sendMsg(CS_ELEMENT_DUP_BUY_TIMES{use, dupId});
                   }),
                   {.question = question, .countsFirst = true, .onShort = detached([] {
                                                                   ActivityController::get().openWelfareViewByCharge();
                                                               })});
}

void EleTempleController::reqOnekey(int type) {
    // Sent without a look at the model, whose `getCanOnekeySweep` tells whether the server allows
    // it.
    sendMsg(CS_ELEMENT_DUP_ONE_KEY{type});
}

std::optional<FeatureState> EleTempleController::getEleTempleState() const {
    const ChargeGiftVo* privilege = VIPController::get().getModel().getPrivilegeShopVoById(kPrivilegeGoods);
    // While the privilege shop does not have these goods, no state can be given.
    if (!privilege) return std::nullopt;
    // Goods that are sold out count as a privilege already bought, which picks the higher limits.
    const bool isPrivileged = privilege->isSoldOut();
    const int tries = ConfigManager::getSystemParam(isPrivileged ? kPrivilegedTries : kTries);
    const int purchases = ConfigManager::getSystemParam(isPrivileged ? kPrivilegedPurchases : kPurchases);
    // Purchases already made are the day's purchases less those left. With 10 tries and 5
    // purchases a day, of which 3 are left, 2 were bought and 10 + 5 - 3 = 12 tries are allowed.
    return stateOfTries({.left = getModel().getCount(),
                         .allowed = tries + purchases - getModel().getBuyCount(),
                         .purchasesLeft = getModel().getBuyCount(),
                         .purchasesADay = purchases,
                         .countsFightsInBattle = true},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::Ele) != nullptr);
}
