#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/formation/model/FormationCondition.h"
#include "package/formation/model/FormationDefine.h"

/// Starts the fight. `skip` is the editor's skip box, which only the expedition shows; a lambda may leave it out.
using FormationFightCallback = Callback<void(bool skip)>;

struct FormationArgs {
    Formation_Tab_Type type = Formation_Tab_Type::Default;
    /// With it the editor offers Fight in place of Save, and calls it once the line-up is sent.
    FormationFightCallback callBack;
    /// Runs after the Save button.
    Callback<> saveCallBack;
    std::optional<FormationCampCondition> campCondition;
    /// Only the filtered editor tests these.
    std::optional<FormationCondition> conditionData, conditionData2;
    /// Names the conditions: the condition line, and the refusal.
    TextId condLang;
    /// In place of the hint line of the filtered editor.
    std::string conditionStr;
    /// The ranked season is matching the player, so the editor shows its countdown.
    bool matching = false;
};
SCREEN(FormationView, FormationArgs)
SCREEN(FormationSupportView, FormationArgs)
SCREEN(FormationExpeditionView, FormationArgs)
SCREEN(FormationFilterView, FormationArgs)

/// For the editors that derive from `MultiFormationView`.
struct MultiFormationArgs {
    FormationArgs editor;
    /// One to three teams.
    std::vector<Formation_Type> list;
};
SCREEN(JZArenaAtkFormationView, MultiFormationArgs)
SCREEN(JZArenaDefFormationView, MultiFormationArgs)
SCREEN(JZArenaFormationView, MultiFormationArgs)
SCREEN(EquityPvpFormatView, MultiFormationArgs)

struct DragonDestinyFormatArgs {
    MultiFormationArgs teams;
    int bossId = 0;
};
SCREEN(DragonDestinyFormatView, DragonDestinyFormatArgs)

struct FormationSelectArgs {
    /// The formation in use.
    int type = FormationDefine::kDefaultFormationId;
    Callback<void(int formationId)> callBack;
};
SCREEN(FormationSelectView, FormationSelectArgs)

struct FormationEffectArgs {
    std::vector<Ref<HeroVo>> heroVoList;
};
SCREEN(FormationEffectView, FormationEffectArgs)

struct FormationSupportTaskArgs {
    /// The substitute cell.
    int id = FormationDefine::AlternatePos::Pos1;
};
SCREEN(FormationSupportTask, FormationSupportTaskArgs)
SCREEN(FormationSupportTaskAward)
