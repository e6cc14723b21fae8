#pragma once

#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"

struct BattleRequest {
    /// The stage, floor or wave.
    int id = 0;
    /// The opponent, in the modes that have one.
    std::string target = "0";
    BATTLE_SKIP_TYPE skip = BATTLE_SKIP_TYPE::Normal;
};

/// The entry point of battles and their playback.
class BattleController : public Controller<BattleController> {
public:
    /// Shows the battle of that type again while it runs; otherwise asks for a new one.
    void reqStartBattle(BATTLE_TYPE type, const BattleRequest& request = {});
    void reqBattleShare(ChatDefine::channelID channel, const BattleId& battleId);
    /// Asks for a hero as it fought in a stored battle.
    void reqBattleVideoHeroInfo(const BattleId& battleId, int source, const HeroId& heroId, int channel = 1);
    void openSkillEditor();
};
