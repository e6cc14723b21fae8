/*
 * Counts the heroes of each camp, turns the counts into a level for each bonus group and returns
 * the groups with the highest level first.
 */
#include "package/formation/model/CampBonus.h"

#include "base/Ranges.h"
#include "package/formation/model/FormationDefine.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

using FormationDefine::kAllCampsGroup;

constexpr int kCampCount = 5;
constexpr TextId kAllCampsNote{11167};

// A camp's level is one less than its heroes, so three give level 2. GOD and DEVIL count from the
// first hero, unless all five camps are present.
int getEffIndex(int quality, const std::map<CAMP, int>& countByCamp) {
    if (quality == kAllCampsGroup) return countByCamp.size() == kCampCount ? 1 : 0;
    const CAMP camp{quality};
    const int count = getOr(countByCamp, camp);
    const bool countsFromOne = (camp == CAMP::GOD || camp == CAMP::DEVIL) && countByCamp.size() < kCampCount;
    return countsFromOne ? count : std::max(count - 1, 0);
}

}  // namespace

bool CampBonusGroup::isActive(int rowIndex) const {
    // Level 2 lights the row at index 1 alone; the group for all camps lights all its rows
    // together.
    return quality == kAllCampsGroup ? level != 0 : rowIndex + 1 == level;
}

std::vector<CampBonusGroup> getCampBonusGroups(const HeroList& heroes) {
    std::map<CAMP, int> countByCamp;
    // Substitutes do not count towards a bonus.
    for (const Ref<HeroVo>& hero : heroes)
        if (!hero->getIsAlternate()) ++countByCamp[hero->getCamp()];

    std::map<int, std::vector<FormationQualityCfg>> rowsByGroup;
    for (const auto row : ConfigManager::getFormationQualityCfg()) rowsByGroup[row->quality].push_back(*row);
    // The number 6 sorts this note behind rows for up to five heroes.
    rowsByGroup[kAllCampsGroup].push_back({.quality = kAllCampsGroup, .number = kCampCount + 1, .des = kAllCampsNote});

    std::vector<CampBonusGroup> groups;
    for (const auto& [quality, rows] : rowsByGroup)
        groups.push_back({quality, getEffIndex(quality, countByCamp), sortedBy(rows, &FormationQualityCfg::number)});
    sortByDescending(groups, &CampBonusGroup::level);
    return groups;
}
