#pragma once

#include "core/ui/Screen.h"
#include "package/activity/recruit/ActivityRecruitProtocol.h"
#include "package/props/ItemRecords.h"
#include "package/recruit/RecruitProtocol.h"

struct ActivityRecruitAwardArgs {
    std::vector<RecruitedHero> heroList;
};
SCREEN(ActivityRecruitAwardView, ActivityRecruitAwardArgs)

/// The awards for the number of recruits.
struct RecruitTargetsArgs {
    std::vector<ScoreTarget> boxData;
    int activityId = 0;
    /// Recruits made.
    int totleNum = 0;
};

SCREEN(ActivityHeroRecruitingView)
SCREEN(ActivityHeroRecruitingBoxView, RecruitTargetsArgs)

SCREEN(ActivityRecordOfGeneralsView)
SCREEN(ActivityRecordOfGeneralsBoxView, RecruitTargetsArgs)

struct GeneralChoiceArgs {
    int id = 0;
    /// The hero wished for at present.
    HeroTid targetId;
    /// Diamonds to wish for another.
    Amount selectCostNum = 0;
    std::vector<HeroTid> cfgHerTidList;
};
SCREEN(ActivityRecordOfGeneralsSelectHeroView, GeneralChoiceArgs)
/// Lists the heroes of one draw.
SCREEN(ActivityRecordOfGeneralsGetItemView, std::vector<AwardedHero>)

SCREEN(ActivityBattleOfTheGodsAndDevils)
struct GodRecruitPreviewArgs {
    std::vector<GodRecruitAward> awardList;
    /// The item of the chosen hero, who comes first.
    ItemTid targetId;
};
SCREEN(ActivityBattleOfTheGodsAndDevilsPreview, GodRecruitPreviewArgs)
