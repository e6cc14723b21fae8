/*
 * Links the adventure's server packets with its model and its screens. Most packets hand one field
 * to a parse method of the model; a few open a screen or end a request mark instead. The req
 * methods only send, and results come back later as packets. Two marks hold back repeated taps
 * between a request and its answer, one for cell operations and one for the merchant. A full info
 * packet refills the model and then closes the screens of the run.
 */
#include "package/adventure/AdventureController.h"

#include "core/GameMode.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureProtocol.h"
#include "package/adventure/AdventureScreens.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/battle/BattleController.h"
#include "package/common/KnownKeys.h"
#include "package/tips/TipsController.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kNoBonuses{30052};
constexpr TextId kReady{614401}, kDone{614409};

}  // namespace

void AdventureController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ADVENTURE_OPEN_VIEW, [] { Game().UI.openUI(UI::AdventureView); });
    // This goes through openGodView() and not straight to the screen, so that the hero choice and
    // a running fight take precedence over the floor.
    addGlobalEventHandler(Event::ADVENTURE_OPEN_GOD_VIEW, &AdventureController::openGodView);
}

void AdventureController::registerSocketHandler() {
    handle(&AdventureController::onSCAdventureInfo, &AdventureController::onSCAdventureAttrBuffInfo);
    handle<SC_ADVENTURE_FLOOR_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureFloorUpdate(packet.floor); });
    handle<SC_ADVENTURE_KILL_NUM_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureKillNumUpdate(packet.killNum); });
    handle<SC_ADVENTURE_CHOOSE_HERO_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureChooseHeroUpdate(packet.heroId); });
    handle<SC_ADVENTURE_GRID_INFO_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureGridInfoUpdate(packet.grids); });
    handle<SC_ADVENTURE_BLESSING_INFO_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureBlessingInfoUpdate(packet.blessings); });
    handle<SC_ADVENTURE_HERO_INFO_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureHeroInfoUpdate(packet.heroes); });
    handle<SC_ADVENTURE_TARGET_AWARD_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureTargetAwardUpdate(packet.awards); });
    handle<SC_ADVENTURE_SKIP_BATTLE>(
        [this](const auto& packet) { getModel().parseAdventureSkipBattle(packet.skipState); });
    handle<SC_ADVENTURE_SHOP_INFO>([this](const auto& packet) { getModel().parseAdventureShopInfo(packet.goods); });
    handle<SC_ADVENTURE_SHOP_INFO_UPDATE>(
        [this](const auto& packet) { getModel().parseAdventureShopInfoUpdate(packet.goods); });
    // The packet is empty, and openGodView() asks the model where to go. The model must therefore
    // know of the chosen heroes by now, or the choice would open again.
    handle<SC_ADVENTURE_CHOOSE_HERO_LIST>([this](const auto&) { openGodView(); });
    handle<SC_ADVENTURE_SUMMON_MERCHANT>([this](const auto& packet) {
        // Ending the mark lets reqAdventureMerchant() send again; until this packet comes, it
        // stays blocked.
        _summoning.end();
        Game().UI.openUI(UI::AdventureMysteryShopView, {nullptr, packet.goods});
    });
    handle<SC_ADVENTURE_ENTER_NEXT>(
        [](const auto& packet) { Game().UI.openUI(UI::AdventureResultView, packet.awards); });
    // What it has changed came in packets of its own.
    handle<SC_ADVENTURE_GRID_OPERATE>([this](const auto&) { _operating.end(); });
}

/// The options keep the order in which they have been shown.
void AdventureController::backLogin() {
    // The orders cross the base call in a local variable, taken out before it and moved back after
    // it. Drawn anew, the options of an open question could change places before the player's
    // eyes.
    AdventureModel::OptionOrders orders = getModel().takeOptionOrders();
    Controller::backLogin();
    getModel().setOptionOrders(std::move(orders));
}

// Picks one of three ways: the hero choice while no heroes are chosen, nothing if the floor is
// already open, otherwise the floor unless tryReBattle() reports that it has taken over. With the
// floor open, tryReBattle() is not even called.
void AdventureController::openGodView() {
    if (!getModel().isChoosedHeroList()) {
        Game().UI.openUI(UI::AdventureChooseHeroView);
    } else if (!Game().UI.getIsOpenUI(UI::AdventureGodView) &&
               !BattleController::get().tryReBattle(BATTLE_TYPE::Adventure)) {
        Game().UI.openUI(UI::AdventureGodView);
    }
}

void AdventureController::openShopView() {
    // The screen does not wait for the answer; the goods reach the model afterwards, through
    // SC_ADVENTURE_SHOP_INFO.
    sendMsg(CS_ADVENTURE_SHOP_INFO{});
    Game().UI.openUI(UI::AdventureShopView);
}

std::optional<FeatureState> AdventureController::getAdventureState() const {
    const AdventureModel& model = getModel();
    if (!model.getAdventureInfoVo()) return std::nullopt;
    // Dead heroes count only once heroes have been chosen, so that a player who has none yet is
    // not taken for one who has lost them all.
    const bool isDone = model.isPassAllLevel() || (model.isChoosedHeroList() && model.isAllHeroDead());
    return isDone ? FeatureState{FeatureState::Stage::Done, "", kDone}
                  : FeatureState{FeatureState::Stage::CanAct, "", kReady};
}

void AdventureController::reqAdventureChooseHeroList(const std::vector<HeroId>& heroIds) {
    sendMsg(CS_ADVENTURE_CHOOSE_HERO_LIST{heroIds});
}

void AdventureController::reqAdventureChooseHero(const HeroId& heroId) {
    sendMsg(CS_ADVENTURE_CHOOSE_HERO{heroId});
}

// While cell 7 waits for its answer, another tap on 7 is dropped. A tap on 8 ends that mark,
// starts a new one and is sent at once, so a slow answer for one cell does not block the others.
void AdventureController::reqAdventureGridOperate(int gridId) {
    if (_operatedGrid == gridId && _operating.isUnderWay()) return;
    _operating.end();
    _operatedGrid = gridId;
    if (!_operating.begin()) return;
    getModel().setIsShowEventAward(true);
    sendMsg(CS_ADVENTURE_GRID_OPERATE{gridId});
}

// Key and choice travel as two lists of one element each, matched by position. The mark for plain
// operations is neither asked nor started here.
void AdventureController::reqAdventureGridOperate(int gridId, EventParamKey key, int choice) {
    getModel().setIsShowEventAward(true);
    sendMsg(CS_ADVENTURE_GRID_OPERATE{gridId, {key}, {choice}});
}

void AdventureController::reqAdventureHeal(const HeroId& heroId) {
    sendMsg(CS_ADVENTURE_USE_BLESSING{BlessingType::RecoverHp, heroId.value});
}

void AdventureController::reqAdventurePoison(int gridId) {
    getModel().setIsShowEventAward(true);
    // The target field is text because healing puts a hero's id there, so the cell number is
    // converted.
    sendMsg(CS_ADVENTURE_USE_BLESSING{BlessingType::KillGuard, toText(gridId)});
}

void AdventureController::reqAdventureMerchant() {
    if (_summoning.begin()) sendMsg(CS_ADVENTURE_USE_BLESSING{BlessingType::SummonMerchant});
}

void AdventureController::reqBuyPoison(Amount count) {
    sendMsg(CS_ADVENTURE_BUY_BLESSING{BlessingType::KillGuard, count});
}

void AdventureController::reqAdventureBuyGoods(int goodsId) {
    sendMsg(CS_ADVENTURE_BUY_GOODS{goodsId});
}

void AdventureController::reqAdventureAttrBuffInfo() {
    sendMsg(CS_ADVENTURE_ATTR_BUFF_INFO{});
}

void AdventureController::reqAdventureGetTargetAward() {
    sendMsg(CS_ADVENTURE_GET_TARGET_AWARD{});
}

void AdventureController::reqAdventureEnterNext() {
    sendMsg(CS_ADVENTURE_ENTER_NEXT{});
}

// The request names no state. The new one comes back in SC_ADVENTURE_SKIP_BATTLE, and the model
// takes it from there.
void AdventureController::reqAdventureSkipBattle() {
    sendMsg(CS_ADVENTURE_SKIP_BATTLE{});
}

void AdventureController::onSCAdventureInfo(const SC_ADVENTURE_INFO& packet) {
    // The model is filled first, so whatever reacts to the closing of a screen already reads the
    // new run.
    getModel().parseAdventureInfo(packet);
    closeAllView();
}

void AdventureController::onSCAdventureAttrBuffInfo(const SC_ADVENTURE_ATTR_BUFF_INFO& packet) {
    const AttrValues attrs = knownAttrs(packet.attrs), activityAttrs = knownAttrs(packet.activityAttrs);
    // The tip replaces the screen only if both lists are empty after knownAttrs(); with bonuses
    // from activities alone, the screen opens with an empty first list.
    if (attrs.empty() && activityAttrs.empty()) return TipsController::get().showTips(kNoBonuses);
    Game().UI.openUI(UI::AdventureAttrView, {attrs, activityAttrs});
}

/// The player begins anew from outside. What only tells him something stays.
void AdventureController::closeAllView() {
    // Of the screens registered for the adventure, AdventureAttrView and AdventureResultView are
    // left out on purpose. A new screen that depends on the current run has to be entered here
    // too, or it would stay open over data that has been replaced.
    constexpr UIName kScreens[]{UI::AdventureView,
                                UI::AdventureChooseHeroView,
                                UI::AdventureGodView,
                                UI::AdventureTargetAwardView,
                                UI::AdventureShopView,
                                UI::AdventureBoxView,
                                UI::AdventureMysteryEventView,
                                UI::AdventureMysteryShopView,
                                UI::AdventureAnswerView,
                                UI::AdventureAnswerStartView,
                                UI::AdventureDialogView,
                                UI::AdventureChallengeView,
                                UI::AdventureRecoverHpView,
                                UI::AdventureKillGuardView,
                                UI::AdventureMorraView};
    for (const UIName screen : kScreens) Game().UI.closeUI(screen);
}
