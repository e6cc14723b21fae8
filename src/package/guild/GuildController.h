#pragma once

#include "core/mvc/BaseController.h"

class GuildModel;

/// The entry point of the guild and its wars.
class GuildController : public Controller<GuildController, GuildModel> {
public:
    void clickMainUIGuildBtn();
    void openGuildDupView();
    void openGuildContributeView();
    void openGuildSkillView();
    void openGuildWarView();
};
