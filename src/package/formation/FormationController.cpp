/*
 * Opens the line-up editors, sends the player's changes to the server and hands the server's lists
 * to the model. Editors for a single line-up are chosen by type in one switch, while most modes
 * with several teams get their team list along with the screen. Both ways of saving meet in one
 * helper that builds the packet.
 */
#include "package/formation/FormationController.h"

#include "core/GameMode.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/model/FormationModel.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/jzarena/JZArenaController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToTakeOut{53010}, kLeftLineUps{955026}, kStaysInLineUps{53011};

// The packet has three fixed blocks but one flag, which covers them all. The first block is filled
// by position, so this list must follow the field order of CS_FORMATION: several neighbours are
// plain integers, and a swapped pair would still compile.
CS_FORMATION savePacket(const FormationTeam& first, const FormationTeam& second, const FormationTeam& third,
                        FormationSaveFlag flag) {
    CS_FORMATION packet{first.type, first.formationId, first.list, first.artifactId, flag, first.beautyId};
    // Ties the fields of a team by reference, and the assignments below copy them into the packet.
    // The order here must match both left-hand sides: type, formation, list, artifact, beauty.
    const auto block = [](const FormationTeam& team) {
        return std::tie(team.type, team.formationId, team.list, team.artifactId, team.beautyId);
    };
    std::tie(packet.type2, packet.formationId2, packet.list2, packet.artifactId2, packet.beautyId2) = block(second);
    std::tie(packet.type3, packet.formationId3, packet.list3, packet.artifactId3, packet.beautyId3) = block(third);
    return packet;
}

}  // namespace

void FormationController::registerSocketHandler() {
    // Both packets carry the same kind of list, so the flag is what tells the model whether it is
    // an update.
    handle<SC_FORMATION_LIST>(
        [this](const SC_FORMATION_LIST& packet) { getModel().parseFormationServerData(packet.list, false); });
    handle<SC_FORMATION_UPDATE>(
        [this](const SC_FORMATION_UPDATE& packet) { getModel().parseFormationServerData(packet.list, true); });
    handle<SC_ALTERNATE_LIST>([this](const SC_ALTERNATE_LIST& packet) { getModel().setAlternateList(packet.list); });
    // The model is set before the event goes out, so that listeners read the new cells. The first
    // list above fires no event here.
    handle<SC_UPDATE_ALTERNATE_LIST>([this](const SC_UPDATE_ALTERNATE_LIST& packet) {
        getModel().setAlternateList(packet.list);
        fireGlobalEvent(Event::UPDATE_ALTERNATE_LIST);
    });
    handle(&FormationController::onSCOutFormation);
}

// Types without a case of their own, the default one among them, get the general editor. The
// arguments are passed on unchanged.
void FormationController::openFormationView(const FormationArgs& args) {
    using enum Formation_Tab_Type;
    switch (args.type) {
        case Trial:
        case NKTrials: Game().UI.openUI(UI::FormationSupportView, args); break;
        case Expedition:
        case Excursion: Game().UI.openUI(UI::FormationExpeditionView, args); break;
        case Wrangle:
        case JZFight: Game().UI.openUI(UI::FormationFilterView, args); break;
        default: Game().UI.openUI(UI::FormationView, args);
    }
}

void FormationController::openFormationView2(Formation_Tab_Type type, FormationFightCallback onFight,
                                             std::optional<FormationCampCondition> campCondition) {
    openFormationView({.type = type, .callBack = std::move(onFight), .campCondition = campCondition});
}

// callBack stays empty, which keeps the Save button that onSaved belongs to.
void FormationController::openFormationView3(Formation_Tab_Type type, Callback<> onSaved) {
    openFormationView({.type = type, .saveCallBack = std::move(onSaved)});
}

void FormationController::openFormationSelectView(const FormationSelectArgs& args) {
    Game().UI.openUI(UI::FormationSelectView, args);
}

void FormationController::openFormationEffectView(const std::vector<Ref<HeroVo>>& heroVoList) {
    Game().UI.openUI(UI::FormationEffectView, {heroVoList});
}

// Takes the callbacks in the opposite order to the fields of FormationArgs that they fill, so take
// care when passing both.
void FormationController::openJZArenaAtkFormationView(Callback<> onSaved, FormationFightCallback onFight) {
    Game().UI.openUI(UI::JZArenaAtkFormationView,
                     {{.type = Formation_Tab_Type::JZArena_Atk_2, .callBack = onFight, .saveCallBack = onSaved},
                      JZArenaController::get().getFormationList(JZArenaDefine::FormationType::Attack)});
}

void FormationController::openJZArenaDefFormationView() {
    Game().UI.openUI(UI::JZArenaDefFormationView,
                     {{.type = Formation_Tab_Type::JZArena_Def_2},
                      JZArenaController::get().getFormationList(JZArenaDefine::FormationType::Defence)});
}

void FormationController::openBeautyBattleFormationView() {
    Game().UI.openUI(UI::ActivityBeautyBattleFormationView);
}

void FormationController::openEquityPVPFormation(EquityPVPDefine::FormatType kind) {
    using enum Formation_Tab_Type;
    // Any kind other than Def opens the attack editor, while the team list is fetched for the kind
    // as given.
    Game().UI.openUI(UI::EquityPvpFormatView,
                     {{.type = kind == EquityPVPDefine::FormatType::Def ? EquityPVPDef : EquityPVPAtk},
                      EquityPVPController::get().getFormationList(kind)});
}

void FormationController::openDragonDestinyFormat(int bossId) {
    constexpr Formation_Tab_Type kEditor = Formation_Tab_Type::DragonDestiny;
    const auto boss = ConfigManager::getLevelBossCfg(bossId);
    if (!boss) return;
    // One team for each entry in the boss row: three ids give three teams.
    const int teams = static_cast<int>(boss->boss_id.size());
    Game().UI.openUI(UI::DragonDestinyFormatView,
                     {{{.type = kEditor}, FormationDefine::getTeamList(kEditor, teams)}, bossId});
}

// The two empty teams leave type 0 in their blocks, which marks them as unused.
void FormationController::reqFormation(const FormationTeam& team, FormationSaveFlag flag) {
    sendMsg(savePacket(team, {}, {}, flag));
}

// The first team must be there; a second or third that is not given leaves its block empty. Teams
// after the third are not sent. The flag is Implicit for any such save.
void FormationController::reqFormation(const std::vector<FormationTeam>& teams) {
    sendMsg(savePacket(at(teams, 0), atOr(teams, 1), atOr(teams, 2), FormationSaveFlag::Implicit));
}

// The type only supplies the name in the question. The request carries nothing but the hero, so it
// cannot be limited to that line-up.
void FormationController::reqOutFormationOneKey(const HeroId& heroId, Formation_Type type) {
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToTakeOut, FormationDefine::Formation_Type_DATA(type).tabName),
        detached([heroId] { sendMsg(CS_OUT_FORMATION{heroId}); }));
}

// Only the two known results show a tip; any other value passes silently.
void FormationController::onSCOutFormation(const SC_OUT_FORMATION& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kLeftLineUps);
    if (packet.result == 0) TipsController::get().showTips(kStaysInLineUps);
}

void FormationController::reqGetAlternateAward(int cellId, int taskId) {
    sendMsg(CS_GET_ALTERNATE_AWARD{cellId, taskId});
}
