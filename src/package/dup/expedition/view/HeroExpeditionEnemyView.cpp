/*
 * Shows the enemy of one expedition floor, with its team, remaining health and awards, and leads
 * on to the battle. `active` draws everything from the server record but keeps only the floor
 * number, which `fight` later needs. The battle request is sent from the callback handed to the
 * formation view, not from this dialog.
 */
#include "package/dup/expedition/view/HeroExpeditionEnemyView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/BattleHeaderVo.h"
#include "package/common/AwardRow.h"
#include "package/common/LineUp.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionProtocol.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/formation/FormationController.h"
#include "package/props/view/PropHead.h"

namespace {

constexpr TextId kFloorTitle{12089};

Ref<HeroExpeditionVo> getExpedition() {
    return DupExpeditionController::get().getModel().getExpeditionInfo();
}

// Looks the hero's tid up among the extension numbers of the substitutes, read one index at a
// time; an empty list gives false.
bool isSubstitute(const SC_EXPEDITION_FLOOR_INFO& enemy, int tid) {
    for (int index = 0; index < std::ssize(enemy.substitutes); ++index)
        if (BattleHeaderVo::getExtNumber(enemy.substitutes, index) == tid) return true;
    return false;
}

}  // namespace

void HeroExpeditionEnemyView::bindAllEvents() {
    onClick("btn_fight", &HeroExpeditionEnemyView::fight);
}

void HeroExpeditionEnemyView::active(const SC_EXPEDITION_FLOOR_INFO& enemy) {
    _floor = enemy.floor;
    find<Label>("lab_title")->setText(lang(kFloorTitle, enemy.floor));
    find<Label>("lab_name")->setText(enemy.name);
    find<Label>("lab_fight")->setText(enemy.fight);
    PropHead::createHead(find("wt_playerHead"), enemy.head,
                         {.frameId = enemy.headFrame, .lv = enemy.level, .fit = true});

    const auto toTeamHero = [&](const ExpeditionEnemyHero& hero) -> TeamHero {
        return {
            .tid = hero.hero_tid,
            .look = {.star = hero.hero_star, .lv = hero.hero_level, .isAlternate = isSubstitute(enemy, hero.hero_tid)},
            .health = HeroHealth{hero.hero_hp, hero.hero_hp_max}};
    };
    find<List>("pgv_heroes")->setItems(mapped(enemy.heroes, toTeamHero), &showTeamHero);

    const Ref<HeroExpeditionVo> expedition = getExpedition();
    showAwards(find("pgv_awards"), HeroExpeditionVo::getAwardCfgByFloor(expedition->getChooseType(), _floor));
    // Floors already passed can be looked at but not fought again: with the current floor at 5,
    // the button is disabled for floor 4 and enabled for floor 5.
    setWidgetEnabled(find("btn_fight"), _floor >= expedition->getCurFloor());
}

void HeroExpeditionEnemyView::fight() {
    // The current floor is read again at the click, since the model may have moved on while the
    // dialog was open.
    if (_floor != getExpedition()->getCurFloor()) return;
    // The floor is copied into the callback because this view closes right after the formation
    // opens, so the callback must not reach back into it.
    const auto start = [floor = _floor](bool isSkipTicked) {
        const BATTLE_SKIP_TYPE skip = isSkipTicked ? BATTLE_SKIP_TYPE::Skip : BATTLE_SKIP_TYPE::Normal;
        BattleController::get().reqStartBattle(BATTLE_TYPE::HeroExpedition, {.id = floor, .skip = skip});
    };
    FormationController::get().openFormationView2(Formation_Tab_Type::Expedition, detached(start));
    close();
}
