/*
 * Fills team rows and handles their size and exchange in dialogs. toTeamLine() turns a draft into
 * the data that showTeam() draws, with either the heroes or covered cards. fitToTeams() and
 * glideToSwap() work on the row widgets alone and know nothing of their content.
 */
#include "package/common/TeamRow.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "core/utils/PathUtil.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/model/TeamDraft.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

namespace {

constexpr int kCoveredHeroes = 5;
constexpr double kGlideSeconds = 0.5;

void showHeroes(List& list, const std::vector<TeamHero>& heroes) {
    const auto fill = [](Widget& cell, const TeamHero& hero) {
        // The same row may have shown a hidden team before, so the cover has to come off.
        cell.find("img_covered")->setVisible(false);
        showTeamHero(cell, hero);
    };
    list.setItems(sortedBy(heroes, &TeamHero::cell), fill, ScrollPosition::Reset);
}

void coverHeroes(List& list) {
    const auto cover = [](Widget& cell, int) {
        cell.find("img_covered")->setVisible(true);
        clearTeamHero(cell);
    };
    // Only the number of elements matters; the cover function ignores their value.
    list.setItems(std::vector<int>(kCoveredHeroes), cover, ScrollPosition::Reset);
}

}  // namespace

void showTeam(Widget& row, const TeamLine& team) {
    row.find<Label>("lab_team")->setText(team.name);
    row.find<Label>("lab_fight")->setText(team.fight);
    const auto formation = row.find("img_formation");
    if (team.formationId) formation->setPicture(PathUtil::getFormationIcon(*team.formationId));
    formation->setVisible(team.formationId.has_value());
    // Comes after the texts and the icon's visibility, since these decide how much room each piece
    // needs.
    row.restack();

    List& heroes = *row.find<List>("pgv_heroes");
    team.isHidden ? coverHeroes(heroes) : showHeroes(heroes, team.heroes);
}

std::string teamName(int team) {
    return lang(FormationText::kTeam) + Common::getChineseNum(team + 1);
}

TeamLine toTeamLine(int team, const TeamDraft& content) {
    const Amount fight = sumOf(content.getPlaced(), [](const auto& placed) { return placed.hero->getFight(); });
    return {.name = teamName(team), .fight = toText(fight), .heroes = heroesOf(content)};
}

void fitToTeams(Widget& form, const std::vector<Ref<Widget>>& panels, int teams) {
    double growth = 0;
    for (const Ref<Widget>& panel : panels)
        for (int team = 0; const Ref<Widget>& row : panel->findNumbered("wt_team")) {
            const bool isShown = team++ < teams;
            // Only rows that change count, so a repeated call with the same number adds nothing.
            // Going from three teams to one with rows 120 high gives -240 for each panel.
            if (isShown != row->isVisible()) growth += isShown ? row->getHeight() : -row->getHeight();
            row->setVisible(isShown);
        }
    form.setHeight(form.getHeight() + growth);
    form.restack();
}

void glideToSwap(const Ref<Widget>& first, const Ref<Widget>& second, Callback<> onDone) {
    const Vec2 from = first->getPosition(), to = second->getPosition();
    // Both rows return to their own places before onDone refills them, so the exchanged content
    // appears where the glide ended. If the second row is gone by then, onDone does not run.
    const auto finish = second->whileAlive([first, &second = *second, from, to, onDone = std::move(onDone)] {
        first->setPosition(from);
        second.setPosition(to);
        onDone();
    });
    first->runAction(act::moveTo(kGlideSeconds, to));
    // Both glides last equally long, so the finish hangs on this one alone.
    second->runAction(act::sequence(act::moveTo(kGlideSeconds, from), act::call(finish)));
}
