/*
 * Opens the game's lasting features from link ids: stages and dungeons, arenas and wars, guild and
 * player screens. followFeatureLink hands the id to followRoute together with kRoutes, and nothing
 * else in the link is used. Plain rows call a controller or fire a global event whose listeners do
 * the opening. The named functions above the table serve links that need more than one call:
 * closing the open dialogs first, asking whether a function is open, or updating state once the
 * view has been opened.
 */
#include "core/GameMode.h"
#include "package/adventure/AdventureEvents.h"
#include "package/arena/ArenaEvents.h"
#include "package/battle/BattleController.h"
#include "package/beauty/BeautyController.h"
#include "package/champion/ChampionController.h"
#include "package/crossboss/CrossBossController.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/excursion/ExcursionController.h"
#include "package/friend/FriendController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/war/GuildWarController.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzfight/JzFightController.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/link/LinkRoutes.h"
#include "package/mail/MailEvents.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/rank/RankController.h"
#include "package/skyladder/SkyladderController.h"
#include "package/task/TaskEvents.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/video/VideoController.h"
#include "package/voyage/VoyageEvents.h"
#include "package/worldboss/WorldBossController.h"
#include "package/wrangle/WrangleController.h"

namespace {

// Clears the open dialogs before the event goes out; in the other order the sweep could take the
// new view away with them. The opening itself is left to whoever listens for ON_HOOK_OPEN_VIEW.
void openCampaign() {
    Game().UI.closeAllDialogOpenUI();
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
}

// Keeps the order of openCampaign, close and then open, but calls the controller directly instead
// of firing an event.
void openTrialTower() {
    Game().UI.closeAllDialogOpenUI();
    DupTowerController::get().openTrialTower();
}

// Goes through the controller's handler for the guild button instead of naming a view, so the link
// and the button share whatever that handler decides. GuildDup, GuildDonate and GuildSkill open
// their own views and leave the dialogs alone.
void openGuild() {
    Game().UI.closeAllDialogOpenUI();
    GuildController::get().clickMainUIGuildBtn();
}

// Serves ArenaChampion. The Champion row opens the same view without closing the dialogs, so the
// choice of link id decides whether they stay.
void openChampionship() {
    Game().UI.closeAllDialogOpenUI();
    ChampionController::get().openArenaChampionMatchView();
}

// Nothing is opened when isFuncOpen returns false for FUNC_ID_Milky. The handler returns void, so
// followRoute cannot learn of the refusal from it.
void openStarRiver() {
    if (FuncOpenController::get().isFuncOpen(FUNC_ID_Milky, true)) DupTempleController::get().openStarRiverDupView();
}

// The same gate as openStarRiver, with its own function id. It covers the Wrangle link; the
// WrangleAward row calls the controller directly.
void openWrangle() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_Wrangle, true)) WrangleController::get().openView();
}

void openCampTrials() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_NKTrials, true)) NKTrialsController::get().openNKTrialsView();
}

// Sets hasOpendBindPhone as soon as the open call returns, so the flag records that the view was
// asked for, not that a phone was bound.
void openBindPhone() {
    KingInfoController::get().openBindPhoneView();
    KingData::get().hasOpendBindPhone = true;
    // Fired after the flag is set, so that listeners reading hasOpendBindPhone find the new value;
    // fired earlier, they could refresh from the old one.
    fireGlobalEvent(Event::MainUI_Update_Func);
}

// Two ids may share a target: ArenaChallenge and ArenaBox fire the same event. Others differ only
// by an argument: TaskGuideEndless passes true where EndlessTrial passes nothing, GoldDup relies
// on the default of openDailyDupView while ExpDup and its neighbours name a DailyDupType, and
// TaskDaily and TaskAchievement send one event with different pages. Not every row opens a view
// itself: DragonBattle asks for a battle to start, and VideoSelfLog calls reqSelfList. Handlers
// get no arguments, so a link that depends on its hero or item cannot be served from this table.
constexpr LinkRoute kRoutes[] = {
    // Stages and dungeons.
    {LinkId::DramaDup, openCampaign},
    {LinkId::TrialTower, openTrialTower},
    {LinkId::StarRiver, openStarRiver},
    {LinkId::NKTrials, openCampTrials},
    {LinkId::FastFight, [] { fireGlobalEvent(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW); }},
    {LinkId::AdventureGod, [] { fireGlobalEvent(Event::ADVENTURE_OPEN_GOD_VIEW); }},
    {LinkId::Voyage, [] { fireGlobalEvent(Event::VOYAGE_OPEN_VIEW); }},
    {LinkId::EleDup, [] { fireGlobalEvent(Event::OpenEleTempleView); }},
    {LinkId::HeavenDup, [] { fireGlobalEvent(Event::OpenHeavenView); }},
    {LinkId::EndlessTrial, [] { DupEndlessController::get().openEndlessView(); }},
    {LinkId::TaskGuideEndless, [] { DupEndlessController::get().openEndlessView(true); }},
    {LinkId::GoldDup, [] { DupDailyController::get().openDailyDupView(); }},
    {LinkId::ExpDup, [] { DupDailyController::get().openDailyDupView(DailyDupType::EXP); }},
    {LinkId::HeroDup, [] { DupDailyController::get().openDailyDupView(DailyDupType::HERO); }},
    {LinkId::ArtifactDup, [] { DupDailyController::get().openDailyDupView(DailyDupType::ARTIFACT); }},
    {LinkId::DragonSpiritDup, [] { DupDailyController::get().openDailyDupView(DailyDupType::RUNE); }},
    {LinkId::ViceDup, [] { DupDailyController::get().openDailyDupView(DailyDupType::VICE); }},
    {LinkId::HeroExpedition, [] { DupExpeditionController::get().openHeroExpeditionView(); }},
    {LinkId::HightTower, [] { DupTowerController::get().openHightTowerView(); }},
    {LinkId::TowerWarKey, [] { DupTowerController::get().openTowerWarKey(); }},
    {LinkId::HightTowerWarKey, [] { DupTowerController::get().openHightTowerWarKey(); }},
    {LinkId::DragonBattle, [] { BattleController::get().reqStartBattle(BATTLE_TYPE::DragonUnlockDup); }},
    {LinkId::HeavenLuck, [] { HeavenController::get().openPrayView(); }},
    {LinkId::Excursion, [] { ExcursionController::get().openView(); }},
    {LinkId::JzFight, [] { JzFightController::get().openView(); }},
    {LinkId::LandStrength, [] { LandStrengthController::get().openView(); }},
    {LinkId::WorldBoss, [] { WorldBossController::get().openView(); }},

    // Arenas and wars.
    {LinkId::ArenaChallenge, [] { fireGlobalEvent(Event::ARENA_OPEN_VIEW); }},
    {LinkId::ArenaBox, [] { fireGlobalEvent(Event::ARENA_OPEN_VIEW); }},
    {LinkId::ArenaChampion, openChampionship},
    {LinkId::Champion, [] { ChampionController::get().openArenaChampionMatchView(); }},
    {LinkId::JZArena, [] { JZArenaController::get().openJZArenaView(); }},
    {LinkId::Ladder, [] { SkyladderController::get().openUI(); }},
    {LinkId::UncommandStep, [] { UncommonStepController::get().openUncommonStepView(); }},
    {LinkId::KingUncommonStep, [] { UncommonStepController::get().openKingUncommonStep(); }},
    {LinkId::UncommonWarToken, [] { UncommonStepController::get().openUncommonStepExperienceView(); }},
    {LinkId::TeamArena, [] { TeamArenaController::get().openTeamArenaView(); }},
    {LinkId::EquityPvp, [] { EquityPVPController::get().openEquityPvpView(); }},
    {LinkId::DorAduze, [] { DorAduzeController::get().openDorAduzeView(); }},
    {LinkId::NationalWar, [] { NationalWarController::get().openNationalWarView(); }},
    {LinkId::NationalScoreView, [] { NationalWarController::get().openNationalWarScoreView(); }},
    {LinkId::MergeServer, [] { MergeServerController::get().openMergeView(); }},
    {LinkId::CrossBoss, [] { CrossBossController::get().openMainView(); }},
    {LinkId::Wrangle, openWrangle},
    {LinkId::WrangleAward, [] { WrangleController::get().openWrangleAwardView(); }},

    // The player and others.
    {LinkId::Guild, openGuild},
    {LinkId::GuildDup, [] { GuildController::get().openGuildDupView(); }},
    {LinkId::GuildDonate, [] { GuildController::get().openGuildContributeView(); }},
    {LinkId::GuildWar, [] { GuildWarController::get().openGuildWarView(); }},
    {LinkId::GuildSkill, [] { GuildController::get().openGuildSkillView(); }},
    {LinkId::Friend, [] { FriendController::get().openFriendView(); }},
    {LinkId::Rank, [] { RankController::get().openRankView(); }},
    {LinkId::Video, [] { VideoController::get().openVideoView(); }},
    {LinkId::VideoSelfLog, [] { VideoController::get().reqSelfList(); }},
    {LinkId::Beauty, [] { BeautyController::get().openView(); }},
    {LinkId::BeautyStory, [] { BeautyController::get().openVisitView(); }},
    {LinkId::Mail, [] { fireGlobalEvent(Event::MAIL_OPEN_VIEW); }},
    {LinkId::TaskDaily, [] { fireGlobalEvent(Event::TASK_OPEN_VIEW, TaskPage::TaskDailyView); }},
    {LinkId::TaskAchievement, [] { fireGlobalEvent(Event::TASK_OPEN_VIEW, TaskPage::TaskAchievementView); }},
    {LinkId::SETNAME, [] { KingInfoController::get().openKingSetNameView(); }},
    {LinkId::BindPhone, openBindPhone},
};

}  // namespace

// Every id handled here has a row in kRoutes, so adding a feature link means adding a row, plus a
// named function if it takes several steps.
bool followFeatureLink(const LinkArgs& link) {
    return followRoute(kRoutes, link.linkId);
}
