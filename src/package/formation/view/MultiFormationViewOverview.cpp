/*
 * Shows every team of the formation at once, one list row per team, and lets the player add,
 * remove and move heroes there. The data lives in the TeamDraft objects: a tap or a drop changes a
 * draft first, and updateOverView then redraws the rows from the drafts. A Place names a team and
 * a board cell, while the widgets are counted by slot, so getOverViewHeroItem translates one into
 * the other. Taps reach the drafts through selectHero2 and cancelSelectHero2, drops through
 * getDropIndex2 and swapPosition2.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/CampBond.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/view/CompanionCells.h"
#include "package/formation/view/MultiFormationView.h"
#include "package/tips/TipsController.h"

namespace {

using FormationDefine::kFieldSize;

// Slots 0 to kFieldSize - 1 are the field and slot kFieldSize is the substitute, so "lv1" must
// hold at least kFieldSize + 1 children.
Ref<Widget> getSlot(const Widget& row, int index) {
    return at(std::as_const(row.find("lv1")->getChildren()), index).as<Widget>();
}

}  // namespace

void MultiFormationView::updateOverView() {
    const int teams = static_cast<int>(_formationTypeList.size());
    if (_rows->getItemCount() != teams) _rows->setItemCount(teams);
    for (int team = 0; team < teams; ++team) refreshOverViewItem(*_rows->getItem(team), team);
    refreshSelectHero();
}

void MultiFormationView::refreshOverViewItem(Widget& row, int team) {
    row.find<Label>("lab_teamName")->setText(getTeamName(team));
    refreshItemHideState(row, team);
    for (const auto part : {"wt_summary", "lv1", "wt_artifact"}) row.find(part)->setVisible(takesPart(team));
    // A team that takes no part ends here: its parts are hidden, and its draft is not read.
    if (!takesPart(team)) return;

    const TeamDraft& draft = getTeam(team);
    row.find<Label>("lab_totleFight")->setText(getTeamFight(draft));
    row.find("btn_formation2")->setPicture(PathUtil::getFormationIcon(draft.formationId));
    updateFormationEff(*row.find("btn_formationEff2"), draft.getHeroes());
    refreshSlots(row, team);
    const Ref<Widget> artifact = row.find("wt_artifact");
    showOwnArtifact(*artifact, draft.artifactId);
    onClick(artifact, [this, team] { onItemArtifactItemClick(_formationTypeList[team]); });
}

void MultiFormationView::refreshItemHideState(Widget& row, int) {
    row.find("wt_hide")->setVisible(false);
}

// The order matters: selectHero2 fills the first free cell, so the substitute's cell, being last,
// is used only when the field cells are taken.
std::vector<int> MultiFormationView::getSlotCells(int team) {
    std::vector<int> cells = subTable(getTeam(team).getFormationCells(), 1, kFieldSize);
    if (isAlternateUsable()) cells.push_back(kAlternateCell);
    return cells;
}

Ref<Widget> MultiFormationView::getOverViewHeroItem(Place place) {
    // A cell outside the formation, such as kAlternateCell, has no index and falls to the
    // substitute's slot.
    const int index = indexOf(getTeam(place.team).getFormationCells(), place.cell).value_or(kFieldSize);
    return getSlot(*_rows->getItem(place.team), std::min(index, kFieldSize));
}

void MultiFormationView::refreshSlots(const Widget& row, int team) {
    // Every slot is emptied first, because getPlaced names only filled cells and a hero who has
    // left would otherwise stay on show.
    for (int index = 0; index <= kFieldSize; ++index) showSlotHero(*getSlot(row, index), nullptr, {});
    const Ref<Widget> substitute = getSlot(row, kFieldSize);
    substitute->setVisible(isAlternateUsable());

    for (const TeamDraft::Placed& placed : getTeam(team).getPlaced()) {
        const Place from{team, placed.cell};
        const auto onDrop = [this, from](Vec2 point) {
            // A drop outside the slots finds no place and changes nothing.
            if (const std::optional<Place> to = getDropIndex2(point)) swapPosition2(from, *to);
        };
        const Ref<Widget> slot = getOverViewHeroItem(from);
        showSlotHero(*slot, placed.hero,
                     {whileAlive([this, hero = placed.hero] { cancelSelectHero2(hero); }), whileAlive(onDrop)},
                     slot == substitute);
    }
}

void MultiFormationView::onHeroItemClick(const Ref<HeroVo>& hero) {
    if (!isOnOverview()) return FormationView::onHeroItemClick(hero);
    if (!_canClick) return;
    // Comes before the test for full teams, so that a second tap takes a hero out even when no
    // team has room.
    if (findOtherTeam(*hero)) return cancelSelectHero2(hero);

    if (std::ranges::all_of(getPlayingTeams(), [this](int team) { return getTeam(team).size() >= getMaxHeroNum(); }))
        return TipsController::get().showTips(FormationText::kFull);
    const std::optional<Place> place = selectHero2(hero);
    // Some team still has room here, so the failure is put down to a hero of the same template.
    if (!place) return TipsController::get().showTips(FormationText::kSameHero);
    refreshSelectHero();
    // The draft already holds the hero, but the slots are redrawn only when the flight ends.
    flyDown(hero, *getOverViewHeroItem(*place), whileAlive([this] { updateOverView(); }));
}

std::optional<MultiFormationView::Place> MultiFormationView::selectHero2(const Ref<HeroVo>& hero) {
    for (const int team : getPlayingTeams()) {
        TeamDraft& draft = getTeam(team);
        // A template may stand once in a team, yet again in another team.
        if (draft.hasTemplate(hero->getTid()) || draft.size() >= getMaxHeroNum()) continue;
        for (const int cell : getSlotCells(team))
            if (!draft.heroAt(cell)) {
                draft.put(cell, hero);
                return Place{team, cell};
            }
    }
    return std::nullopt;
}

void MultiFormationView::cancelSelectHero2(const Ref<HeroVo>& hero) {
    const std::optional<int> team = findOtherTeam(*hero);
    if (!team) return;
    // The cell is kept because the draft no longer knows it when the flight needs its starting
    // slot.
    const int cell = getTeam(*team).remove(*hero).value();
    updateOverView();
    flyUp(hero, *getOverViewHeroItem({*team, cell}));
}

std::optional<MultiFormationView::Place> MultiFormationView::getDropIndex2(Vec2 screenPoint) {
    for (const int team : getPlayingTeams())
        for (const int cell : getSlotCells(team))
            if (getOverViewHeroItem({team, cell})->containsScreenPoint(screenPoint)) return Place{team, cell};
    return std::nullopt;
}

void MultiFormationView::swapPosition2(Place from, Place to) {
    TeamDraft &source = getTeam(from.team), &target = getTeam(to.team);
    if (from.team == to.team) {
        source.swapCells(from.cell, to.cell);
    } else {
        if (!canExchange(from, to)) return TipsController::get().showTips(FormationText::kSameHero);
        // Kept before the next line overwrites the source cell.
        const Ref<HeroVo> moved = source.heroAt(from.cell);
        source.put(from.cell, target.heroAt(to.cell));
        target.put(to.cell, moved);
    }
    updateOverView();
}

bool MultiFormationView::canExchange(Place from, Place to) {
    return !getTeam(from.team).sharesTemplateWith(getTeam(to.team));
}

void MultiFormationView::swapTeams(int upper) {
    TeamDraft &first = getTeam(upper), &second = getTeam(upper + 1);
    std::swap(first, second);
    // Swaps the beauties back, so they stay with their row while the rest of the draft moves.
    // Beauties 3 and 8 become 8 and 3 with the drafts, then 3 and 8 again.
    std::swap(first.beautyId, second.beautyId);
    std::swap(at(_hideList, upper), at(_hideList, upper + 1));
    updateOverView();
}
