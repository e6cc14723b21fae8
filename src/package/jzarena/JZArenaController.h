#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"
#include "package/jzarena/model/JZArenaDefine.h"

class JZArenaModel;
struct VideoVsRecord;

struct JZArenaTeam {
    int formationId = 1;
    /// Parallel lists.
    std::vector<int> positions;
    std::vector<HeroId> heroIds;
    int artifactId = 0;
    int beautyId = 0;
    bool isHidden = false;
};

/// The entry point of the Nine Provinces arena.
class JZArenaController : public Controller<JZArenaController, JZArenaModel> {
public:
    void openJZArenaView();

    std::optional<FeatureState> getJZArenaState() const;

    /// How many teams fight at the player's dan.
    int getTeamNum() const;
    void reqJZArenaFormation(JZArenaDefine::FormationType kind, const std::array<JZArenaTeam, 3>& teams,
                             bool fromDefenceEditor);

    /// The player's recorded matches.
    void onSCGetVideo(const std::vector<VideoVsRecord>& matches);
};
