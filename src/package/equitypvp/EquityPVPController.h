#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class EquityPVPModel;
struct VideoVsRecord;

struct EquityArtifactLevels {
    int level = 0;
    int refineLevel = 0;
};

/// The entry point of the fair-rule contest.
class EquityPVPController : public Controller<EquityPVPController, EquityPVPModel> {
public:
    void openEquityPvpView();

    void openEquityPvpBattleResult(const Ref<VideoVsRecord>& record);
    /// The levels that every artifact has at the player's dan.
    EquityArtifactLevels getCupEquityArtifactInfo() const;
    int getArtifactLv() const;
    int getCurEquityArtifactSkillLv() const;
};
