/*
 * Holds the city's buildings as one constant table, in which a row joins a widget's name to plain
 * functions for its tap, its look, its events, its battle and its unlocking. Nothing is stored
 * here: the functions ask the features' controllers and models whenever they are called, so a look
 * is only as fresh as its last refresh. The city view walks the table, hands `listen` a callback
 * that runs `refresh`, and calls the rest itself. Small templates turn lists of events, battle
 * types or function ids into functions that fit the table's pointers.
 */
#include "package/maincity/view/CityBuildings.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaDefine.h"
#include "package/arena/model/ArenaModel.h"
#include "package/bag/BagEvents.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/FuncOpenState.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/crosswar/CrosswarController.h"
#include "package/crosswar/model/CrosswarModel.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/dup/DupEvents.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/forge/ForgeEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/heaven/HeavenEvents.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/model/RecruitModel.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/shop/ShopController.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/task/TaskEvents.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/waractivity/WarActivityEvents.h"
#include "package/worldboss/WorldBossEvents.h"
#include "package/wrangle/WrangleEvents.h"

namespace {

using namespace Event;

constexpr TextId kPassStageFirst{609};
// Keys of system parameters, not the thresholds themselves: the stage and the level behind them
// are read from the config at each use.
constexpr ParamId<int> kElfShopStage{92}, kArenaLevel{109};
constexpr int kLotteryLevel = 100, kHubPreviewLevels = 10;

template <class T>
auto& modelOf() {
    return T::get().getModel();
}

int level() {
    return KingData::get().getLevel();
}

bool isOpen(int funcId) {
    return FuncOpenController::get().isFuncOpen(funcId);
}

/// As `isOpen`, but tells the player why not.
bool check(int funcId) {
    return FuncOpenController::get().isFuncOpen(funcId, true);
}

void setDot(Widget& building, bool shown, BadgeOptions options = {.offset = {-10, -10}}) {
    UIUtil::setRedDocVisible(refOf(building), shown, options);
}

// The events are template arguments, so that `on<A, B>` is itself a function of the type that
// `CityBuilding::listen` points to; a lambda that captured a list of events could not become such
// a pointer. Whichever event fires, `refresh` gets no data from it.
template <const auto&... Events>
void on(GlobalEventListener& city, const Callback<>& refresh) {
    city.addGlobalEventHandlers(refresh, Events...);
}

/// The same, and after a change of the bag that touches an item that `Concerns` it.
template <bool (*Concerns)(int), const auto&... Events>
void onItemsOr(GlobalEventListener& city, const Callback<>& refresh) {
    on<Events...>(city, refresh);
    // One matching entry is enough and gives a single refresh, however many items changed; a
    // change of other items gives none. `Concerns` is a template argument, so the lambda has to
    // capture only `refresh`.
    city.addGlobalEventHandler(bagUpdate, [refresh](const BagChange& change) {
        if (findIf(change.updateList, [](const auto& entry) { return Concerns(entry.second.tid); })) refresh();
    });
}

// True if at least one of the types has a battle. The fold stops at the first that does, and each
// choice of types yields a function that fits `isBattling`.
template <BATTLE_TYPE... Types>
bool isRunning() {
    return ((BattleController::get().getIsInBattleTime(Types) != nullptr) || ...);
}

// Sets the grey both on and off, so the building gets its colours back at the first refresh after
// the function opens. It fits `refresh` as it stands.
template <int FuncId>
void greyUntilOpen(Widget& building) {
    building.setGray(!isOpen(FuncId));
}

// Goes by the stage passed, not by a function id, so its row listens to ON_HOOK_INFO_UPDATE and
// not to the list of unlocked functions. Both the grey and the tap ask here, which keeps them in
// step.
bool isElfShopOpen() {
    return modelOf<OnHookController>().isPassLevel(ConfigManager::getSystemParam(kElfShopStage));
}

void enterElfShop() {
    if (isElfShopOpen()) return ElfShopController::get().openElfShopView();
    TipsController::get().showTips(
        kPassStageFirst, modelOf<OnHookController>().getLevelName(ConfigManager::getSystemParam(kElfShopStage)));
}

void enterArena() {
    if (!check(Func_ID_Arena)) return;
    // A closed arena has already ended the tap above. In the championship's battle state the tap
    // leads to the entrance at its Champion tab; at other times the event asks for the arena's own
    // view.
    if (!modelOf<ChampionController>().getIsBattleState()) return fireGlobalEvent(ARENA_OPEN_VIEW);
    ArenaController::get().openEnterView(ArenaDefine::EnterTabIndex::Champion);
}

void refreshCrossServerHub(Widget& building) {
    const int openLevel = ConfigManager::getModuleOpenCfg(Func_ID_CrossBoss)->open_level;
    // With an open level of 60 and the function still closed, the building shows grey from level
    // 50 to 59 as a preview. Below 50 it is hidden, and from 60 on it shows only if the function
    // itself is open.
    const bool isNear = level() >= openLevel - kHubPreviewLevels && level() < openLevel;
    building.setVisible(isOpen(Func_ID_CrossBoss) || isNear);
    building.setGray(!isOpen(Func_ID_CrossBoss));
    setDot(building, modelOf<CrossBossController>().isShowRedPt());
}

// The hall's building also stands for the land strength, so an item that either of them spends
// makes `onItemsOr` refresh it.
bool isSwornHallCost(int tid) {
    return modelOf<SwornHallController>().isSowrnHallUpgradeCost(tid) ||
           modelOf<LandStrengthController>().isLandStrengthCost(tid);
}

void refreshSwornHall(Widget& building) {
    const SwornHallController& hall = SwornHallController::get();
    building.setVisible(isOpen(Func_ID_SwronHall));
    // Three checks share the one dot. Another one added here needs its event in the row's `listen`
    // too, or the dot stays as it was until something else refreshes the building.
    setDot(building, hall.checkRedDot() || hall.checkScienceUpgrade() || LandStrengthController::get().checkRedDot());
}

void refreshLotteryDot(Widget& building) {
    // Looks for a draw that has free turns left; one is enough for the dot. A closed hall gets no
    // dot, whatever this finds.
    const auto freeDraw = ConfigManager::getLotteryHallCfg().findIf(
        [](const LotteryHallCfg& draw) { return HeroStoneController::get().getFreeLotterTimes(draw.module_id); });
    setDot(building, isOpen(Func_ID_Lottery) && freeDraw, {.offset = {-6, -6}});
}

// Rows follow the order of the fields in `CityBuilding` and leave out the last ones they do not
// need, which are then null and skipped by the view. The lambdas capture nothing, since only such
// lambdas convert to function pointers. A `listen` has to name the events that can change what its
// `refresh` reads, or the look goes stale.
constexpr CityBuilding kBuildings[] = {
    {"btn_lib", [] { TipsController::get().showTips(CommonText::kNotAvailable); }},
    {"btn_mall", [] { ShopController::get().openShopView(); }},
    {"btn_spriteShop", enterElfShop, [](Widget& shop) { shop.setGray(!isElfShopOpen()); }, on<ON_HOOK_INFO_UPDATE>},
    {"btn_sacrifice", [] { HeroController::get().openHeroSacrificeView(1); },
     [](Widget& altar) { altar.setGray(level() < HeroController::get().getHeroSacrificeUnlockLevel()); },
     on<UPDATE_LEVEL>},
    {"btn_forge", [] { fireGlobalEvent(FORGE_OPEN_VIEW, ForgeTabIndex::Equip); }},
    {"btn_beauty",
     [] {
         if (modelOf<BeautyController>().isOpenBeauty(true)) BeautyController::get().openView();
     },
     [](Widget& garden) {
         garden.setVisible(modelOf<BeautyController>().isOpenBeauty());
         setDot(garden, modelOf<BeautyController>().hasBeautyRedPt());
     },
     onItemsOr<BeautyDefine::isBeautyMaterial, UPDATE_LEVEL, Update_Func_Info, BEAUTY_INFO_UPDATE,
               BEAUTY_ENERGY_INFO_UPDATE, BEAUTY_STORY_STATE_UPDATE>},
    {"btn_summon", [] { RecruitController::get().openRecruitView(); },
     [](Widget& hall) { setDot(hall, modelOf<RecruitController>().getShowRed()); }, on<RECRUIT_DATA_UPDATE>},
    {"wt_summonStatue", [] { RecruitController::get().openRecruitView(); }},
    {"btn_mix",
     [] {
         if (check(Func_ID_HeroFuse)) HeroController::get().openHeroFuseView();
     },
     [](Widget& shrine) {
         greyUntilOpen<Func_ID_HeroFuse>(shrine);
         setDot(shrine, modelOf<HeroDetailController>().getFusion().checkFuseRedDoc(),
                {.offset = {-10, -10}, .scale = 0.8});
     },
     on<UPDATE_LEVEL, Update_Func_Info, HERO_INFO_UPDATE, UpdateMainUIHeroBtnRed>},
    {"btn_xianzhi",
     [] {
         if (check(Func_ID_SeerPlace)) SeerPlaceController::get().openSeerPlaceViewHandler();
     },
     greyUntilOpen<Func_ID_SeerPlace>, on<UPDATE_LEVEL, Update_Func_Info>},
    {"btn_pk", enterArena,
     [](Widget& arena) {
         arena.setGray(level() < ConfigManager::getSystemParam(kArenaLevel));
         setDot(arena, modelOf<ArenaController>().hasArenaRedPt());
     },
     on<UPDATE_LEVEL, ARENA_RECORD_LIST_UPDATE, ARENA_AWARD_STATE_UPDATE, ARENA_INFO_UPDATE, ARENA_TIMES_UPDATE>,
     isRunning<BATTLE_TYPE::PVP>},
    {"btn_crossboss",
     [] {
         if (check(Func_ID_CrossBoss)) CrossBossController::get().openEntranceView();
     },
     refreshCrossServerHub,
     on<UPDATE_LEVEL, Update_Func_Info, BE_CHALLENGE, CROSS_BOSS_INFO_UPDATE, WRANGLE_CHAPTER_INFO_UPDATE,
        WRANGLE_SWEEP_INFO_UPDATE, WRANGLE_AWARD_INFO_UPDATE, JZFight_UpdateRed, JZArena_UpdateRed, UPDATE_DUP_RED_DOC>,
     isRunning<BATTLE_TYPE::NKTrials>},
    {"btn_displace", [] { HeroController::get().openHeroDisplaceView(1); },
     [](Widget& hall) { hall.setGray(!HeroController::get().isDisplaceOpen()); }, on<UPDATE_LEVEL>},
    {"btn_mergeSever", [] { MergeServerController::get().openMergeView(); },
     [](Widget& camp) {
         camp.setVisible(modelOf<MergeServerController>().isOpen());
         // Reads back the visibility that the line before has just set, so the order matters: a
         // camp that is hidden gets no dot, whatever the model says.
         setDot(camp, camp.isVisible() && modelOf<MergeServerController>().isShowRedDot());
     },
     on<Update_Func_Info, MergeServerStateUpdate, MergeServerRedDoc>, isRunning<BATTLE_TYPE::MergeServer>},
    {"btn_swornHall", [] { SwornHallController::get().openSwornView(); }, refreshSwornHall,
     onItemsOr<isSwornHallCost, UPDATE_LEVEL, Update_Func_Info, SwornHallRedDot, DiShaRedDot, UPDATE_COIN>},
    {"btn_lottery",
     [] {
         if (check(Func_ID_Lottery)) HeroController::get().openLotteryEnterView();
     },
     refreshLotteryDot,
     on<UPDATE_LEVEL, Update_Func_Info, HeavenPrayRedDotUpdate, HERO_GEMSTONE_UPDATE, Hero_Stone_Free_Time>, nullptr,
     [](Widget& hall) {
         // These stand here and not in `refresh`, so a rise in level alone does not bring the hall
         // out. At level 100 UPDATE_LEVEL renews only the dot, and the hall appears with the next
         // Update_Func_Info or entry into the game. The null before this lambda keeps the place of
         // `isBattling`.
         hall.setVisible(level() >= kLotteryLevel);
         hall.setGray(!isOpen(Func_ID_Lottery));
     }},

    // On the hills.
    {"btn_kuafu",
     [] {
         if (check(FUNC_ID_Ladder)) CrosswarController::get().openUI();
     },
     [](Widget& fort) {
         updateFuncOpenState(fort, nullptr, FUNC_ID_Ladder);
         setDot(fort, modelOf<CrosswarController>().getHasRedPt());
     },
     on<Update_Func_Info, BE_CHALLENGE, LadderInfoChange, LadderAttrChange, WarActivityChange, UpdateUncommonStepRed,
        KingUncommonStepRedDoc, UPDATE_KING_LADDER_NUM, Update_DorAduze_Red, NationalWar_Red, TASK_LIST_UPDATE>,
     [] { return modelOf<CrosswarController>().getIsBattling(); }},
    {"btn_tower",
     [] {
         if (check(Func_ID_TrialTower)) DupTowerController::get().openTrialTower();
     },
     [](Widget& tower) {
         greyUntilOpen<Func_ID_TrialTower>(tower);
         setDot(tower, modelOf<DupTowerController>().getTrialTowerRedDoc());
     },
     on<UPDATE_LEVEL, Update_Func_Info, UPDATAE_TOWER_REDDOC>,
     isRunning<BATTLE_TYPE::TowerDup, BATTLE_TYPE::HightTower, BATTLE_TYPE::HightTowerChallenge>},
    {"btn_mijing",
     [] {
         if (check(FUNC_ID_EXPLORE)) fireGlobalEvent(ADVENTURE_OPEN_VIEW);
     },
     [](Widget& cave) {
         updateFuncOpenState(cave, nullptr, FUNC_ID_EXPLORE);
         setDot(cave, modelOf<AdventureController>().getHasRedPt());
     },
     on<Update_Func_Info, EleTempleCountChange, ADVENTURE_INFO_UPDATE, ADVENTURE_HERO_INFO_UDPATE,
        ADVENTURE_TARGET_AWARD_UDPATE, HeavenPrayRedDotUpdate, WORLD_BOSS_STATE_UPDATE>,
     [] { return modelOf<AdventureController>().getIsBattling(); }},
};

}  // namespace

// The table is static, so references to its rows stay valid for the whole run. The view relies on
// this: its callbacks for taps and events keep a row by reference.
std::span<const CityBuilding> cityBuildings() {
    return kBuildings;
}
