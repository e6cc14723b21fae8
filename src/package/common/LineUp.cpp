/*
 * Turns teams from several sources into `TeamHero` records and draws these on cells. The
 * conversions leave a field at its default where they have nothing for it, so health is absent for
 * some sources. `showLineUp` matches records to positions by `cell` and draws or clears each place
 * through `showTeamHero` and `clearTeamHero`, so that a cell reused for another team keeps no hero
 * of the last one.
 */
#include "package/common/LineUp.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/common/FighterRecord.h"
#include "package/common/KnownRows.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamDraft.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/ProgressBar.h"

namespace {

using FormationDefine::getIsAlternatePos;

constexpr int kGridCells = 9;
constexpr double kFaint = 0.3;

Ref<Widget> headOf(Widget& cell) {
    // A cell without this child is itself the square that holds the head.
    const Ref<Widget> head = cell.getChild("wt_head");
    return head ? head : refOf(cell);
}

void showMarks(const Widget& cell, const std::optional<HeroHealth>& health, bool isFallen, bool isChosen) {
    const auto bar = cell.getChild<ProgressBar>("pb_hp");
    // The bar stands for the whole set of marks: a cell without it is not searched for the other
    // two.
    if (!bar) return;
    bar->setVisible(health.has_value());
    if (health) bar->setProgress(static_cast<double>(health->hp), static_cast<double>(health->maxHp));
    cell.find("lab_dead")->setVisible(isFallen);
    cell.find("img_chosen")->setVisible(isChosen && !isFallen);
}

}  // namespace

TeamHero TeamHero::of(const HeroVo& hero, int cell) {
    return {.tid = hero.getTid(), .look = PropHeroOptions::of(hero), .cell = cell};
}

// `cell` stays 0, which is no position of a line-up, so `showLineUp` would not place such a hero
// until it is set.
TeamHero TeamHero::of(const FighterRecord& fighter, bool isChosen) {
    return {.tid = fighter.tid,
            .look = {.star = fighter.star, .lv = fighter.level},
            .health = HeroHealth{fighter.hp, fighter.hp_max},
            .isChosen = isChosen};
}

std::vector<TeamHero> heroesOf(const TeamDraft& team) {
    return mapped(team.getPlaced(),
                  [](const TeamDraft::Placed& placed) { return TeamHero::of(*placed.hero, placed.cell); });
}

std::vector<TeamHero> heroesOf(const std::vector<ServerChampionHero>& deploy) {
    return mapped(deploy, [](const ServerChampionHero& hero) {
        return TeamHero{.tid = hero.hero_tid,
                        .look = {.star = hero.hero_star, .lv = hero.hero_level, .fashionId = hero.fashion_id},
                        .cell = hero.position};
    });
}

Ref<FormationVo> findLineUp(Formation_Type type) {
    const FormationModel& lineUps = FormationController::get().getModel();
    const Ref<FormationVo> saved = lineUps.getFormationByType(type);
    // A saved line-up with nobody in it counts as none. The main one is returned without that
    // check, so it may be empty itself.
    return saved && !saved->getIsEmpty() ? saved : lineUps.getFormationByType(Formation_Type::Main);
}

void showTeamHero(Widget& cell, const TeamHero& hero) {
    // Clearing also hides health and marks, which would otherwise stay from the hero shown before.
    if (!ConfigManager::getHeroConfig(hero.tid)) return clearTeamHero(cell);
    const bool isFallen = hero.health && hero.health->hp <= 0;
    PropHeroOptions look = hero.look;
    // The cell can add the substitute's mark but not take it away: a look that already has it
    // keeps it.
    look.isAlternate = look.isAlternate || getIsAlternatePos(hero.cell);
    PropHero::createHead(headOf(cell), hero.tid, look).setGrayEnabled(isFallen);
    showMarks(cell, hero.health, isFallen, hero.isChosen);
}

void clearTeamHero(Widget& cell) {
    PropCell::clear(headOf(cell));
    showMarks(cell, {}, false, false);
}

void showLineUp(const Widget& side, const std::vector<TeamHero>& all, int formationId) {
    // Unknown heroes go before the positions are matched, so their places count as free and may
    // turn faint like others.
    const std::vector<TeamHero> heroes = knownHeroes(all, &TeamHero::tid);
    const auto formation = ConfigManager::getFormationCfg(formationId);
    const auto fill = [&heroes](Widget& cell, int position) {
        const TeamHero* hero = findBy(heroes, &TeamHero::cell, position);
        hero ? showTeamHero(cell, *hero) : clearTeamHero(cell);
        return hero != nullptr;
    };
    const auto cells = side.findNumbered("wt_hero");
    for (int position = 1; position <= kGridCells; ++position) {
        // Positions count from 1, the list from 0.
        Widget& cell = *at(cells, position - 1);
        const bool isTaken = fill(cell, position);
        // Written on each pass, so a cell that was faint regains full strength once taken. If the
        // formation has positions 1, 4 and 5 and one hero stands on 4, then 1, 4 and 5 are full
        // and the other six faint. Without a formation row none is faint.
        cell.setAlpha(isTaken || !formation || contains(formation->pos, position) ? 1 : kFaint);
    }
    const auto substitute = side.findOptional(fmt::format("wt_hero{}", FormationDefine::AlternatePos::Pos1));
    // `fill` draws or clears the substitute and also tells whether there is one, which decides if
    // his cell shows.
    if (substitute) substitute->setVisible(fill(*substitute, FormationDefine::AlternatePos::Pos1));
}
