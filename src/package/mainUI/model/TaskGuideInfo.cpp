/*
 * Lists the daily plays of the task guide as pairs of functions: one says whether the play is
 * shown, the other reports its state. Task_Guide_Info hands the table to
 * MainUIModel::getTaskGuideList, which asks for the state only after the first function has
 * answered true. Nothing is stored here, so each pass asks the controllers and models afresh.
 */
#include "package/adventure/AdventureController.h"
#include "package/arena/ArenaController.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/crossboss/CrossBossController.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/eletemple/EleTempleController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/heaven/HeavenController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/worldboss/WorldBossController.h"
#include "package/worldboss/model/WorldBossModel.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/model/WrangleModel.h"

namespace MainUIDefine {

namespace {

// Both towers get their state from getTrialTowerState; this argument tells them apart.
constexpr int kTrialTower = 1, kHighTower = 2;

// The `auto&` hands back a reference to the controller's own model, so the checks below read live
// data and not a copy.
template <class T>
auto& modelOf() {
    return T::get().getModel();
}

// The id is a template argument because a row holds plain function pointers, which cannot carry a
// captured value. isOpen<Func_ID_Arena> is thus a function of its own that fits the slot directly.
template <int FuncId>
bool isOpen() {
    return FuncOpenController::get().isFuncOpen(FuncId);
}

// A free function, so that it can fill a row's isShow slot and also serve isGuildAtWar.
bool hasGuild() {
    return KingData::get().getHasGuild();
}

// Decided counts as well as Fighting, so the play stays listed once the outcome is known. A player
// without a guild does not see it in either status.
bool isGuildAtWar() {
    const GuildWarStatus status = modelOf<GuildWarController>().getGuildWarStatus();
    return (status == GuildWarStatus::Fighting || status == GuildWarStatus::Decided) && hasGuild();
}

// Boss states 1 and 2 show the play; with any other, such as 0, it stays hidden even though the
// feature is open.
bool isWorldBossUp() {
    const int state = modelOf<WorldBossController>().getBossState();
    return isOpen<Func_ID_WorldBoss>() && (state == 1 || state == 2);
}

// Gives a complete row for one kind of daily dungeon. Type is a template parameter, so both
// lambdas can use it without a capture and still convert to function pointers.
template <DailyDupType Type>
constexpr TaskGuideRow kDailyDup{[] { return modelOf<DupDailyController>().isDailyDupOpen(Type); },
                                 [] { return DupDailyController::get().getDailyDupState(Type); }};

// The order ties each row to its config: arena is 1, the coin dungeon 2, the EXP dungeon 3. A row
// inserted or removed in the middle would give all later plays the name, icon and jump of a
// neighbour. The order on screen comes from the sort by state and rank instead. The coin row
// borrows only the state half of kDailyDup and is shown by Func_ID_Dup. Each state lambda must
// return exactly std::optional<FeatureState>, as a lambda does not convert to a pointer with
// another return type; an empty one drops the play from the list.
constexpr TaskGuideRow kRows[] = {
    {isOpen<Func_ID_Arena>, [] { return ArenaController::get().getArenaState(); }},
    {isOpen<Func_ID_Dup>, kDailyDup<DailyDupType::COIN>.state},
    kDailyDup<DailyDupType::EXP>,
    kDailyDup<DailyDupType::HERO>,
    kDailyDup<DailyDupType::ARTIFACT>,
    kDailyDup<DailyDupType::RUNE>,
    kDailyDup<DailyDupType::VICE>,
    {isOpen<Func_ID_Endless>, [] { return DupEndlessController::get().getEndlessState(); }},
    {isOpen<FUNC_ID_HeroExpedition>, [] { return DupExpeditionController::get().getExpeditionState(); }},
    {isGuildAtWar, [] { return GuildWarController::get().getGuildWarState(); }},
    {hasGuild, [] { return GuildController::get().getGuildDupState(); }},
    {isOpen<FUNC_ID_GUANDU>, [] { return AdventureController::get().getAdventureState(); }},
    {isOpen<FUNC_ID_ELE>, [] { return EleTempleController::get().getEleTempleState(); }},
    {isWorldBossUp, [] { return WorldBossController::get().getWorldBossState(); }},
    {isOpen<FUNC_ID_HEAVEN>, [] { return HeavenController::get().getHeavenState(); }},
    {isOpen<Func_ID_TrialTower>, [] { return DupTowerController::get().getTrialTowerState(kTrialTower); }},
    {[] { return DupTowerController::get().isShowHightTower(); },
     [] { return DupTowerController::get().getTrialTowerState(kHighTower); }},
    {[] { return modelOf<SkyladderController>().getIsOpen(); },
     [] { return SkyladderController::get().getSkyLadderState(); }},
    {[] { return modelOf<DorAduzeController>().getDorAduzeIsOpen(); },
     [] { return DorAduzeController::get().getDorAduzeState(); }},
    {[] { return modelOf<NationalWarController>().getIsOpening(); },
     [] { return NationalWarController::get().getNationalState(); }},
    {[] { return modelOf<TeamArenaController>().getIsShow() && isOpen<Fuic_ID_TeamArena>(); },
     [] { return TeamArenaController::get().getTeamArenaState(); }},
    {isOpen<Func_ID_Uncommon>, [] { return UncommonStepController::get().getUncommonStepState(); }},
    {[] { return isOpen<Func_ID_Uncommon>() && modelOf<UncommonStepController>().isShowTask(); },
     [] { return UncommonStepController::get().getKingUncommonStepState(); }},
    {isOpen<Func_ID_CrossBoss>, [] { return CrossBossController::get().getCrossBossState(); }},
    {isOpen<Func_ID_JZArena>, [] { return JZArenaController::get().getJZArenaState(); }},
    {[] { return isOpen<Func_ID_Wrangle>() && modelOf<WrangleController>().hasSweepChapter(); },
     [] { return WrangleController::get().getWrangleState(); }},
    {[] { return isOpen<Func_ID_Arena>() && modelOf<ChampionController>().getIsBattleState(); },
     [] { return ChampionController::get().getChampionState(); }},
    {isOpen<Func_ID_JZFight>, [] { return modelOf<JzFightController>().getJzFightState(); }},
};

}  // namespace

// The span refers to a static array, so it stays valid for the whole run and callers may keep it.
std::span<const TaskGuideRow> Task_Guide_Info() {
    return kRows;
}

}  // namespace MainUIDefine
