/*
 * Holds a team under edit as a list of cell and hero pairs, and turns a saved line-up into it and
 * back. Changes to who stands where go through `put`, which keeps one hero to a cell, except for
 * swapping and clearing, which work on the list directly. Heroes are matched by key rather than by
 * record, so another record of the same hero is still found. Automatic placement reads the current
 * formation, so that must be set before heroes are placed.
 */
#include "package/formation/model/TeamDraft.h"

#include "base/Ranges.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroSupportVo.h"

namespace {

using FormationDefine::getIsAlternatePos;
using FormationDefine::AlternatePos::Pos1;

constexpr int kColumns = 3, kCellsPerColumn = 3;

}  // namespace

HeroKey HeroKey::of(const HeroVo& hero) {
    // A lent hero is keyed by its lender, so it stays apart from an own hero that has the same id.
    if (const auto* lent = dynamic_cast<const HeroSupportVo*>(&hero)) return {lent->getPlayerId(), hero.getId()};
    // A hero without an id gets its template number as text, so that two template heroes don't
    // share one key.
    return {KingData::get().getPlayerId(), hero.getId() ? hero.getId() : HeroId(std::to_string(hero.getTid()))};
}

bool HeroKey::isOwn() const {
    return owner == KingData::get().getPlayerId();
}

void TeamDraft::loadHeroes(const Ref<FormationVo>& saved) {
    clear();
    formationId = saved ? saved->getFormationId() : FormationDefine::kDefaultFormationId;
    if (!saved) return;
    // A hero saved in two cells keeps the first one met, because the key check skips it the second
    // time.
    for (const auto& [cell, hero] : saved->getHeroVoDic())
        if (!cellOf(*hero)) put(cell, hero);
}

FormationTeam TeamDraft::toTeam(Formation_Type type) const {
    const auto entryOf = [](const Placed& placed) {
        const HeroKey key = HeroKey::of(*placed.hero);
        return FormationEntry{placed.cell, key.id, key.owner};
    };
    // Sorted by cell, so the entries don't depend on the order in which the player placed the
    // heroes.
    return {type, formationId, mapped(sortedBy(_placed, &Placed::cell), entryOf), artifactId, beautyId};
}

HeroList TeamDraft::getHeroes() const {
    // The flag is written to the shared hero records, not to copies, so other holders of the
    // heroes see it too.
    for (const auto& [cell, hero] : _placed) hero->setIsAlternate(getIsAlternatePos(cell));
    return mapped(_placed, &Placed::hero);
}

HeroList TeamDraft::getFieldHeroes() const {
    HeroList heroes;
    for (const auto& [cell, hero] : _placed)
        if (!getIsAlternatePos(cell)) heroes.push_back(hero);
    return heroes;
}

Ref<HeroVo> TeamDraft::heroAt(int cell) const {
    const Placed* placed = findBy(_placed, &Placed::cell, cell);
    return placed ? placed->hero : nullptr;
}

std::optional<int> TeamDraft::cellOf(const HeroVo& hero) const {
    const HeroKey key = HeroKey::of(hero);
    for (const Placed& placed : _placed)
        if (HeroKey::of(*placed.hero) == key) return placed.cell;
    return std::nullopt;
}

bool TeamDraft::hasTemplate(int tid) const {
    return std::ranges::any_of(_placed, [tid](const Placed& placed) { return placed.hero->getTid() == tid; });
}

bool TeamDraft::sharesTemplateWith(const TeamDraft& other) const {
    return std::ranges::any_of(_placed, [&](const Placed& placed) { return other.hasTemplate(placed.hero->getTid()); });
}

std::vector<int> TeamDraft::getFormationCells() const {
    const auto formation = ConfigManager::getFormationCfg(formationId);
    return formation ? formation->pos : std::vector<int>();
}

/// A hero's position type is its favourite column, from 1; the others follow in a ring.
std::optional<int> TeamDraft::findFreeCell(const HeroVo& hero) const {
    const std::vector<int> usable = getFormationCells();
    // Clamped, so that an odd position type still starts in a real column, then made to count from
    // 0.
    const int favourite = std::clamp(hero.getHeroCfg()->pos_type, 1, kColumns) - 1;
    constexpr int kCells = kColumns * kCellsPerColumn;
    for (int step = 0; step < kCells; ++step) {
        // Type 2 gives column 1, so the cells are tried in the order 4 to 9, then 1 to 3. The
        // remainder makes the wrap, and the 1 added turns it into a cell number.
        const int cell = (favourite * kCellsPerColumn + step) % kCells + 1;
        if (contains(usable, cell) && !heroAt(cell)) return cell;
    }
    // Reached when no usable grid cell is free, or when the formation is unknown and has no cells.
    return heroAt(Pos1) ? std::nullopt : std::optional(Pos1);
}

std::optional<int> TeamDraft::place(const Ref<HeroVo>& hero) {
    const std::optional<int> cell = findFreeCell(*hero);
    if (cell) put(*cell, hero);
    return cell;
}

void TeamDraft::put(int cell, const Ref<HeroVo>& hero) {
    // The old occupant goes first, so a cell never holds two heroes. The hero's own former cell is
    // not cleared here; a caller that moves a hero has to do that.
    std::erase_if(_placed, [cell](const Placed& placed) { return placed.cell == cell; });
    if (hero) _placed.push_back({cell, hero});
}

std::optional<int> TeamDraft::remove(const HeroVo& hero) {
    const std::optional<int> cell = cellOf(hero);
    if (cell) put(*cell, nullptr);
    return cell;
}

void TeamDraft::swapCells(int from, int to) {
    // Only the numbers change, so the order of arrival stays. If one of the cells is empty, the
    // other's hero simply moves there.
    for (Placed& placed : _placed)
        if (placed.cell == from || placed.cell == to) placed.cell = placed.cell == from ? to : from;
}

void TeamDraft::clearField() {
    std::erase_if(_placed, [](const Placed& placed) { return !getIsAlternatePos(placed.cell); });
}

void TeamDraft::changeFormation(int id) {
    // Taken before the field is cleared, as the list is the only place that still holds these
    // heroes. The new id must also be set before placing, since the search for a cell reads it.
    const HeroList field = getFieldHeroes();
    formationId = id;
    clearField();
    // Earlier arrivals choose first. A hero without a free grid cell takes the substitute cell if
    // that is empty, and otherwise drops out of the team.
    for (const Ref<HeroVo>& hero : field) place(hero);
}
