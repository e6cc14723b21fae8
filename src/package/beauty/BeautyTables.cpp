/*
 * Answers questions about the slimming, favour and skill ladders by scanning config rows for a
 * beauty and a level. One pair of templates serves all three: the first finds a single row, the
 * second the highest level. The `can...` functions build on both, adding what the player holds.
 * Nothing is stored here, so callers pass in the current levels and a way to count items.
 */
#include "package/beauty/BeautyTables.h"

namespace BeautyRules {

namespace {

template <class Row>
ConfigRow<Row> findRung(const ConfigTable<Row>& ladder, int Row::*levelField, int beauty, int level) {
    // An unknown beauty or a level off the ladder gives an empty row, so test it before reading.
    return ladder.findIf([&](const Row& row) { return row.id == beauty && row.*levelField == level; });
}

template <class Row>
int findTop(const ConfigTable<Row>& ladder, int Row::*levelField, int beauty) {
    int top = 1;
    for (const Row& row : ladder.rows())
        if (row.id == beauty) top = std::max(top, row.*levelField);
    return top;
}

}  // namespace

ConfigRow<BeautySlimCfg> getSlim(int beauty, int level) {
    return findRung(ConfigManager::getBeautySlimCfg(), &BeautySlimCfg::lvl, beauty, level);
}

ConfigRow<BeautyFavorCfg> getFavor(int beauty, int favorLevel) {
    return findRung(ConfigManager::getBeautyPatronizeCfg(), &BeautyFavorCfg::favor_lvl, beauty, favorLevel);
}

ConfigRow<BeautySkillCfg> getSkill(int beauty, int skillLevel) {
    return findRung(ConfigManager::getBeautySkillCfg(), &BeautySkillCfg::skill_lvl, beauty, skillLevel);
}

int getTopLevel(int beauty) {
    return findTop(ConfigManager::getBeautySlimCfg(), &BeautySlimCfg::lvl, beauty);
}

int getTopFavorLevel(int beauty) {
    return findTop(ConfigManager::getBeautyPatronizeCfg(), &BeautyFavorCfg::favor_lvl, beauty);
}

int getTopSkillLevel(int beauty) {
    return findTop(ConfigManager::getBeautySkillCfg(), &BeautySkillCfg::skill_lvl, beauty);
}

AttrValues getFavorAttrs(int beauty, int favorLevel) {
    AttrValues total;
    // Favour rows hold increments, so they are summed: favour level 3 takes the rows of 1, 2 and
    // 3.
    for (const BeautyFavorCfg& row : ConfigManager::getBeautyPatronizeCfg().rows())
        if (row.id == beauty && row.favor_lvl <= favorLevel) addAttrValues(total, row.attr);
    return total;
}

int getTopAwardLevel(int beauty, int level) {
    const auto row = getSlim(beauty, level);
    return row ? row->max_bead_lvl : 1;
}

std::optional<int> getLevelForAward(int beauty, int awardLevel) {
    // If levels 1 to 3 allow awards up to 5, 5 and 10, award level 5 gives 3, while award level 10
    // gives nothing.
    for (int level = 1; level <= getTopLevel(beauty); ++level)
        if (getTopAwardLevel(beauty, level) > awardLevel) return level;
    return std::nullopt;
}

int getExpGained(int beauty, Progress before, Progress after) {
    // The difference may start out negative. From level 2 with 80 to level 4 with 10, where rows 2
    // and 3 need 100 and 150, it is 10 - 80 + 100 + 150 = 180.
    int gained = after.exp - before.exp;
    for (const BeautySlimCfg& row : ConfigManager::getBeautySlimCfg().rows())
        if (row.id == beauty && row.lvl >= before.level && row.lvl < after.level) gained += row.max_exp;
    return gained;
}

bool canSlim(int beauty, int level, bool hasEnergy, const HeldCount& held) {
    const auto row = getSlim(beauty, level);
    // Energy stands in for the item cost, but not for the top level check.
    return row && level < getTopLevel(beauty) && (hasEnergy || isCostHeld(row->cost, held));
}

bool canRaiseAward(int beauty, int level, int awardLevel, bool hasAwardItem) {
    return awardLevel < getTopAwardLevel(beauty, level) && hasAwardItem;
}

bool canRaiseSkill(int beauty, int level, int skillLevel, const HeldCount& held) {
    const auto row = getSkill(beauty, skillLevel);
    return row && level >= row->limit_lvl && skillLevel < getTopSkillLevel(beauty) && isCostHeld(row->cost, held);
}

bool canRaiseFavor(int beauty, int level, int favorLevel, const HeldCount& held) {
    const auto row = getFavor(beauty, favorLevel);
    return row && level >= row->limit_lvl && favorLevel < getTopFavorLevel(beauty) && isCostHeld(row->cost, held);
}

std::optional<int> getCurrentChapter(int playerLevel, const std::function<bool(int)>& isRead) {
    std::optional<int> current;
    for (const auto chapter : ConfigManager::getBeautyStoryCfg()) {
        // Closed chapters are skipped without ending the walk. With three open chapters and only
        // the first read, the second is returned.
        if (!chapter->isOpen(playerLevel)) continue;
        current = chapter.key();
        if (!isRead(chapter.key())) break;
    }
    return current;
}

}  // namespace BeautyRules
