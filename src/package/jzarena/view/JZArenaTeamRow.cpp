/*
 * Fills one team row, from an opponent's team or from the player's own draft, and fits a dialog to
 * the number of teams. Either kind of row gets its header first and its hero list second. A hidden
 * team takes the covered cells; the others share showHeroes, which leaves the drawing of each head
 * to the function passed in.
 */
#include "package/jzarena/view/JZArenaTeamRow.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/formation/FormationTexts.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"

namespace {

constexpr TextId kHidden{609061};
constexpr int kCoveredHeroes = 5;

void showHeader(const Widget& row, int team, const std::string& fight) {
    // Teams count from 0 but are shown from 1, so team 0 gets the numeral for 1.
    row.find<Label>("lab_team")->setText(lang(FormationText::kTeam) + Common::getChineseNum(team + 1));
    row.find<Label>("lab_fight")->setText(fight);
}

template <class Hero, class Fill>
void showHeroes(const Widget& row, const std::vector<Hero>& heroes, Fill fill) {
    const auto fillCell = [fill](Widget& cell, const Hero& hero) {
        // The same list may have held covered heroes before, so the cover has to be taken off
        // explicitly.
        cell.find("img_covered")->setVisible(false);
        fill(cell.find("wt_hero"), hero);
    };
    row.find<List>("pgv_heroes")->setItems(heroes, fillCell, ScrollPosition::Reset);
}

void coverHeroes(const Widget& row) {
    const auto cover = [](Widget& cell, int) {
        // The head is cleared as well, so that no hero of an earlier filling remains beneath the
        // cover.
        PropCell::clear(cell.find("wt_hero"));
        cell.find("img_covered")->setVisible(true);
    };
    // Only the length counts: five zeros give five cells, and `cover` ignores the value.
    row.find<List>("pgv_heroes")->setItems(std::vector<int>(kCoveredHeroes), cover, ScrollPosition::Reset);
}

}  // namespace

void showOpponentTeam(Widget& row, int team, const JZArenaOpponentTeam& content) {
    showHeader(row, team, content.isHidden ? lang(kHidden) : toText(content.fight));
    // Returns before the heroes are read, so a hidden team shows the same five covers whatever its
    // size.
    if (content.isHidden) return coverHeroes(row);
    showHeroes(row, content.heroes, [](const Ref<Widget>& cell, const JZArenaHero& hero) {
        PropHero::createHead(cell, hero.tid, {.star = hero.star, .lv = hero.lv, .fashionId = hero.fashion});
    });
}

void showOwnTeam(Widget& row, int team, const TeamDraft& content) {
    // Sorted by cell, so the heroes appear in the order of the formation, whichever order
    // getPlaced returns.
    const auto heroes = mapped(sortedBy(content.getPlaced(), &TeamDraft::Placed::cell), &TeamDraft::Placed::hero);
    showHeader(row, team, toText(sumOf(heroes, [](const Ref<HeroVo>& hero) { return hero->getFight(); })));
    showHeroes(row, heroes,
               [](const Ref<Widget>& cell, const Ref<HeroVo>& hero) { PropHero::createHead(cell, *hero); });
}

void fitToTeams(Widget& form, const std::vector<Ref<Widget>>& panels, int teams) {
    constexpr double kRowHeight = 110;
    // Sums up only the rows whose visibility changes, so a repeated call with the same number adds
    // nothing. Going from three teams to one hides two rows a panel: -220 with one panel, -440
    // with two.
    double growth = 0;
    for (const Ref<Widget>& panel : panels)
        for (int team = 0; const Ref<Widget>& row : panel->findNumbered("wt_team")) {
            const bool isShown = team++ < teams;
            if (isShown != row->isVisible()) growth += isShown ? kRowHeight : -kRowHeight;
            row->setVisible(isShown);
        }
    form.setHeight(form.getHeight() + growth);
    form.restack();
}
