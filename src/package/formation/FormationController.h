#pragma once

#include "core/mvc/BaseController.h"
#include "package/equitypvp/model/EquityPVPDefine.h"
#include "package/formation/FormationScreens.h"

class FormationModel;
enum class FormationSaveFlag;
struct FormationTeam;
struct SC_OUT_FORMATION;

/// Opens the line-up editors and saves line-ups.
///
///     formation.openFormationView2(Formation_Tab_Type::Trial, detached([id] { startFight(id); }));
class FormationController : public Controller<FormationController, FormationModel> {
public:
    /// Picks the editor that suits the type.
    void openFormationView(const FormationArgs& args = {});
    /// With the Fight button, or without a function with the Save button.
    void openFormationView2(Formation_Tab_Type type, FormationFightCallback onFight = {},
                            std::optional<FormationCampCondition> campCondition = {});
    void openFormationView3(Formation_Tab_Type type, Callback<> onSaved);
    void openFormationSelectView(const FormationSelectArgs& args);
    /// The camp bonuses, with those of this group lit.
    void openFormationEffectView(const std::vector<Ref<HeroVo>>& heroVoList);

    // The editors of the modes with several teams.
    void openJZArenaAtkFormationView(Callback<> onSaved = {}, FormationFightCallback onFight = {});
    void openJZArenaDefFormationView();
    void openBeautyBattleFormationView();
    void openEquityPVPFormation(EquityPVPDefine::FormatType kind);
    /// Does nothing for an unknown boss.
    void openDragonDestinyFormat(int bossId);

    // Nothing is checked, and the model changes only with the server's update.
    void reqFormation(const FormationTeam& team, FormationSaveFlag flag);
    /// One to three teams at once.
    void reqFormation(const std::vector<FormationTeam>& teams);
    /// Asks the player first, naming the line-up `type`; the hero then leaves all of them.
    void reqOutFormationOneKey(const HeroId& heroId, Formation_Type type);
    /// For a task of a substitute cell.
    void reqGetAlternateAward(int cellId, int taskId);

private:
    void registerSocketHandler() override;
    void onSCOutFormation(const SC_OUT_FORMATION& packet);
};
