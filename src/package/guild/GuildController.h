#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class GuildModel;
struct BattleResult;

/// The entry point of the guild and its wars.
class GuildController : public Controller<GuildController, GuildModel> {
public:
    void clickMainUIGuildBtn();
    void openGuildDupView();
    void openGuildContributeView();
    void openGuildSkillView();

    std::optional<FeatureState> getGuildDupState() const;

    // Result screens.
    void openGuildDupBattleSuccView(const BattleResult& result);

    void openGuildRedPacketView(int tabIndex = 1);
    bool isShowMainGuildBtnRed() const;
};
