#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"

EVENT(EventArtifactManualInit, SC_YUNYING_ARTIFACT_CHART_INFO)
EVENT(EventArtifactManualMagicActive, SC_YUNYING_ARTIFACT_CHART_ACTIVE)
EVENT(EventArtifactManualGetAward, SC_YUNYING_ARTIFACT_CHART_GET_AWARD)
EVENT(EventArtifactManualAwardDetail, SC_YUNYING_ARTIFACT_CHART_AWARD_DETAIL)

EVENT(HeroSkinInfo, SC_HERO_SKIN_INFO)
/// It names no activity, so it is about the one that is shown.
EVENT(HeroSkinAward, SC_HERO_SKIN_AWARD)

EVENT(EventWenjiStrangeTreasuresLoginInfo, SC_WENJI_LOGIN_INFO)
EVENT(EventWenjiStrangeTreasuresSelectLoginAward, SC_WENJI_SELECT_LOGIN_AWARD)

struct WenjiStage {
    int keyIndex = 0;
    bool isOpen = false;
    ItemCounts box;
    bool isBoxClaimed = false;
    /// By id.
    std::vector<WenjiTask> tasks;

    /// Once all its tasks have been claimed.
    bool canClaimBox() const;
};
struct WenjiHome {
    int activityId = 0;
    Amount total = 0;
    /// By id.
    std::vector<WenjiTarget> targets;
    std::vector<WenjiStage> stages;

    bool canClaim(const WenjiTarget& target) const { return target.targetState == 0 && total >= target.targetNeed; }
    /// The place of the last open stage, or else of the first, from 0: where a page begins.
    int getCurrentStage() const;
};
EVENT(EventWenjiGoHomeInit, WenjiHome)
EVENT(EventWenjiGoHomeTaskAward, SC_WEN_JI_TASK_AWARD_INFO)
EVENT(EventWenjiGoHomeTargetAward, SC_WEN_JI_TARGET_AWARD_INFO)
