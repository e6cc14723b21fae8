/*
 * Runs the dialogs for fighting a guard, healing a hero and poisoning a guard. They draw from the
 * model and send requests through the controller; nothing here changes the model, so results show
 * only when its events or a later opening cause a redraw. The main button of each sends its
 * request and closes without waiting for the answer. All three read the adventure without a null
 * check, so it must have arrived before they open.
 */
#include "package/adventure/view/AdventureFightViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/adventure/view/AdventureLook.h"
#include "package/common/LineUp.h"
#include "package/common/Recharge.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookTables.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopScreens.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kFallen{30055};
/// Around the uses left and those held.
constexpr TextId kUses{30064}, kNoUses{30066};
constexpr TextId kTargetFallen{30075}, kUnhurt{30032}, kNoMedicine{30074};
constexpr TextId kNoTarget{30067}, kNoPoison{30073};

AdventureModel& model() {
    return AdventureController::get().getModel();
}

std::string getUsesText(BlessingType type) {
    const AdventureBlessingInfoVo* blessing = model().getAdventureInfoVo()->getBlessingInfoVo(type);
    // A blessing that the adventure does not list is shown with zeros, the same as one that is
    // used up.
    return lang(kUses, blessing ? blessing->remain_use_num : 0, blessing ? blessing->total_num : 0);
}

/// Whether the player has the blessing and may use it; he is told why not.
bool checkBlessing(BlessingType type, TextId noneHeld) {
    const AdventureBlessingInfoVo* blessing = model().getAdventureInfoVo()->getBlessingInfoVo(type);
    // Two counts must both be above zero: the uses left and the number held. With no uses left but
    // 3 held the player reads kNoUses; with 2 uses left and none held he reads noneHeld. If both
    // are zero, or the blessing is missing, kNoUses wins.
    const bool hasUses = blessing && blessing->remain_use_num > 0, isHeld = blessing && blessing->total_num > 0;
    if (!hasUses || !isHeld) TipsController::get().showTips(hasUses ? noneHeld : kNoUses);
    return hasUses && isHeld;
}

}  // namespace

void AdventureChallengeView::bindAllEvents() {
    onClick("cb_skip", [this] {
        // Sets the box back to the state in the model, whatever the click did to it. It changes
        // for good when the server's answer fires ADVENTURE_SKIP_STATE_UPDATE.
        showSkip();
        AdventureController::get().reqAdventureSkipBattle();
    });
    onClick("btn_fight", [this] {
        AdventureController::get().reqAdventureGridOperate(_grid->getGridId());
        close();
    });
}

void AdventureChallengeView::addAllGlobalEventHandler() {
    // A choice made in the list shows only through this event, which redraws the fighter and the
    // marks together.
    addGlobalEventHandler(Event::ADVENTURE_CHOOSE_HERO_UDPATE, &AdventureChallengeView::showHeroes);
    addGlobalEventHandler(Event::ADVENTURE_SKIP_STATE_UPDATE, &AdventureChallengeView::showSkip);
}

void AdventureChallengeView::active(const Ref<AdventureGridInfoVo>& grid) {
    // Must come first, because showMonster and the fight button read the cell from here.
    _grid = grid;
    showMonster();
    showHeroes();
    showSkip();
}

void AdventureChallengeView::showMonster() {
    showTeamHero(*find("wt_monster"), TeamHero::of(_grid->getMonsterInfoVo()));
    // A cell without the parameter gives group 0. If the table has no such group, the name is left
    // blank.
    const Amount group = _grid->getEventParamValueByKey(EventParamKey::MonsterGroupId).value_or(0);
    const auto lineUp = ConfigManager::getMonsterCfg(static_cast<int>(group));
    find<Label>("lab_monster")->setText(lineUp ? lineUp->name : "");
}

void AdventureChallengeView::showHeroes() {
    const AdventureInfoVo& info = *model().getAdventureInfoVo();
    // Null when the chosen id is not among the heroes, for instance before one has been chosen.
    // The slot is then cleared and the strength shown as 0.
    const AdventureHeroInfoVo* fighter = info.getHeroInfoVo(info.chooseHeroId);
    fighter ? showTeamHero(*find("wt_fighter"), TeamHero::of(*fighter)) : clearTeamHero(*find("wt_fighter"));
    find<Label>("lab_fight")->setText(fighter ? fighter->fight : 0);
    find<List>("pgv_hero")->setItems(info.heroList, [this](Widget& cell, const AdventureHeroInfoVo& hero) {
        const bool isChosen = hero.id == model().getChooseHeroId();
        showTeamHero(cell, TeamHero::of(hero, isChosen));
        // The hero is captured by value, since the entry in the model may be replaced or moved
        // before the click.
        onClick(cell, [hero, isChosen] {
            if (isChosen) return;
            if (hero.isDead()) return TipsController::get().showTips(kFallen);
            // The mark is not moved here. It follows once the server has confirmed the choice.
            AdventureController::get().reqAdventureChooseHero(hero.id);
        });
    });
}

void AdventureChallengeView::showSkip() {
    const SkipState state = model().getAdventureInfoVo()->skipState;
    const auto box = find<Checkbox>("cb_skip");
    // The box is hidden while skipping is not open to the player; otherwise it is ticked only in
    // the Skip state.
    box->setVisible(state != SkipState::NotOpen);
    box->setChecked(state == SkipState::Skip);
}

void AdventureRecoverHpView::bindAllEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", &AdventureRecoverHpView::confirm);
}

void AdventureRecoverHpView::active() {
    // Starts with the hero who fights. Another pick stays in this dialog and does not change the
    // fighter.
    _target = model().getChooseHeroId();
    find<Label>("lab_uses")->setText(getUsesText(BlessingType::RecoverHp));
    showHeroes();
}

void AdventureRecoverHpView::showHeroes() {
    find<List>("pgv_hero")
        ->setItems(model().getAdventureInfoVo()->heroList, [this](Widget& cell, const AdventureHeroInfoVo& hero) {
            showTeamHero(cell, TeamHero::of(hero, hero.id == _target));
            onClick(cell, [this, hero] {
                if (hero.isDead()) return TipsController::get().showTips(kFallen);
                _target = hero.id;
                // Redraws the whole list, so that the mark leaves the old target and appears on
                // the new one.
                showHeroes();
            });
        });
}

void AdventureRecoverHpView::confirm() {
    // Looked up again by id, so health is judged by the model's present values and not by the copy
    // in the cell. The death check is needed here too: the preset fighter may have fallen, and he
    // never went through the click's check.
    const AdventureHeroInfoVo* hero = model().getAdventureInfoVo()->getHeroInfoVo(_target);
    if (!hero || hero->isDead()) return TipsController::get().showTips(kTargetFallen);
    if (hero->hp >= hero->hp_max) return TipsController::get().showTips(kUnhurt);
    // Asked last, so a player with a wrong target hears about that before he hears about missing
    // medicine.
    if (!checkBlessing(BlessingType::RecoverHp, kNoMedicine)) return;
    AdventureController::get().reqAdventureHeal(_target);
    close();
}

void AdventureKillGuardView::bindAllEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", &AdventureKillGuardView::confirm);
    onClick("btn_buy", &AdventureKillGuardView::buy);
}

void AdventureKillGuardView::addAllGlobalEventHandler() {
    // This dialog stays open during a purchase, so the uses have to follow when the blessing
    // changes.
    addGlobalEventHandler(Event::ADVENTURE_BLESSING_INFO_UDPATE, &AdventureKillGuardView::showUses);
}

void AdventureKillGuardView::active() {
    // A target from an earlier opening may belong to another floor or be dead already.
    _target.reset();
    showUses();
    showGuards();
}

void AdventureKillGuardView::showUses() {
    find<Label>("lab_uses")->setText(getUsesText(BlessingType::KillGuard));
}

void AdventureKillGuardView::showGuards() {
    const auto guards = model().getCurFloorMonsterList();
    // With no living guard in progress the notice takes the place of the list.
    find("lab_no_target")->setVisible(guards.empty());
    const auto list = find<List>("pgv_guard");
    list->setVisible(!guards.empty());
    list->setItems(guards, [this](Widget& cell, const Ref<AdventureGridInfoVo>& guard) {
        showMonsterHead(cell, *guard);
        // An empty target equals no id, so nothing is marked until the player picks a guard.
        cell.find("img_chosen")->setVisible(_target == guard->getGridId());
        onClick(cell, [this, guard] {
            _target = guard->getGridId();
            showGuards();
        });
    });
}

void AdventureKillGuardView::confirm() {
    // Tests whether a target is set and not its value, so a cell with id 0 would count as chosen.
    if (!_target) return TipsController::get().showTips(kNoTarget);
    if (!checkBlessing(BlessingType::KillGuard, kNoPoison)) return;
    AdventureController::get().reqAdventurePoison(*_target);
    close();
}

void AdventureKillGuardView::buy() {
    const AdventurePrice price = ConfigManager::getSystemParam(AdventureParam::kPoisonPrice);
    const int most = ConfigManager::getSystemParam(AdventureParam::kMostPoisons);
    const auto onCount = [this, price](Amount count) {
        // One must be within reach; the server sees to the others.
        if (KingData::get().getMoneyByType(price.type) >= price.amount)
            return AdventureController::get().reqBuyPoison(count);
        // Too few diamonds lead to the recharge question, which is given a callback that closes
        // this dialog. Any other currency opens the view of its sources, and this dialog stays.
        if (price.type == MoneyType::Diamond) return askToRecharge(whileAlive([this] { close(); }));
        PropsController::get().openProItemSourceView({.tid = GameDefine::MoneyTypeIcon(price.type)});
    };
    // The purchase view may outlast this one, and its callback uses this dialog, hence whileAlive.
    // The configured maximum is passed both as buy_count and as batch, and the count starts at 1.
    Game().UI.openUI(UI::AdventureBuyPoisonView, {{.id = 1,
                                                   .pay_type = price.type,
                                                   .price = price.amount,
                                                   .tid = {GameDefine::MoneyTypeIcon(price.type)},
                                                   .num = 1,
                                                   .buy_count = most,
                                                   .batch = most},
                                                  whileAlive(onCount)});
}
