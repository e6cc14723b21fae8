/*
 * Declares which argument each of these screens takes, so that code can open one without the
 * header of its view. A screen that needs a single thing takes it directly, such as a HeroId or a
 * Ref, and one that needs more takes a struct whose fields have defaults. Two of the selection
 * screens also take a callback, through which the choice goes back to the opener.
 */
#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/hero/HeroStoneProtocol.h"

// The screens of what a hero wears and carries.

class HeroStoneVo;
class TotemVo;
// These structs are only declared here, so code that builds one as an argument must include its
// definition.
struct SC_GET_GOD_RECAST_INFO;
struct SC_GET_RUNE_RECAST_INFO;
struct StoneTipsArgs;

struct TotemDetailArgs {
    Ref<TotemVo> totemVo;
    bool isSwornStage = false;
};
SCREEN(TotemListView, Ref<HeroVo>)
SCREEN(TotemDetailView, TotemDetailArgs)
SCREEN(TotemUpView, Ref<TotemVo>)
SCREEN(TotemTipsView, Ref<TotemVo>)

struct FlagTipsArgs {
    Ref<ItemVo> itemVo;
    bool isShowBtn = false;
    bool isSwornStage = false;
};
SCREEN(FlagListView, HeroId)
SCREEN(FlagAtlasView)
SCREEN(FlagWashView, Ref<ItemVo>)
SCREEN(FlagUpView, Ref<ItemVo>)
SCREEN(FlagTipsView, FlagTipsArgs)

struct ZhenFaViewArgs {
    Ref<HeroVo> heroVo;
    bool isSwornPreview = false;
    HeroId leaderId;
};
SCREEN(ZhenFaView, ZhenFaViewArgs)

struct ZhenFaInheritArgs {
    // The values start at 1, so 0 is not a mode.
    enum class Mode { Change = 1, Inherit = 2 };

    Mode mode = Mode::Change;
    Ref<HeroStoneVo> stoneVo;
    Ref<HeroVo> heroVo;
};
SCREEN(ZhenFaInheritView, ZhenFaInheritArgs)

struct StoneWearArgs {
    Ref<ItemVo> itemVo;
    Ref<HeroVo> heroVo;
    int posIndex = 0;
    bool notShowBtn = false;
    Ref<HeroStoneVo> heroStoneVo;
    std::vector<int> bestAttrIdList;
    bool isInBag = false, notShowLockBtn = false;
};
SCREEN(StoneWearView, StoneWearArgs)
SCREEN(StoneTipView, StoneTipsArgs)

struct FakeStoneTipsArgs {
    Ref<ItemVo> itemVo;
    Ref<HeroVo> heroVo;
    std::vector<int> bestAttrIdList;
    /// A tapped cell opened it.
    bool isCurItem = false;
};
SCREEN(FakeStoneTipView, FakeStoneTipsArgs)

struct StoneUpLvChooseArgs {
    Ref<HeroVo> heroVo;
    int needStoneQuality = 0, needStoneLv = 0, needStoneType = 0, needStoneNum = 0;
    // Holds ids in spite of its name. It has the type that callBack receives, so an earlier choice
    // can be passed in again.
    std::vector<ItemId> selectItemVoList;
    Callback<void(const std::vector<ItemId>&)> callBack;
};
SCREEN(StoneUpLvChooseView, StoneUpLvChooseArgs)

struct PrayRecordViewArgs {
    // Another record type than `all`, so `own` cannot go to showPrayRecords without a conversion.
    std::vector<OwnPrayRecord> own;
    std::vector<HeavenPrayRecordVo> all;
    /// None for the screen's own.
    TextId title;
};
SCREEN(MagicStonePrepRecordView, PrayRecordViewArgs)

struct LotteryGemResultArgs {
    PrayKind kind = PrayKind::One;
    ItemCounts rewards;
};
SCREEN(LotteryGemResultView, LotteryGemResultArgs)

struct RuneAndWearer {
    Ref<ItemVo> itemVo;
    /// Null for a rune in the bag.
    Ref<HeroVo> heroVo;
};
struct RuneRefineSelectArgs {
    RuneAndWearer selectItemVo;
    // Receives the rune together with its wearer, as a rune alone would not tell whose it is.
    Callback<void(const RuneAndWearer&)> callBack;
};
SCREEN(RuneRefineView, RuneAndWearer)
SCREEN(RuneRefineSelectView, RuneRefineSelectArgs)
SCREEN(RuneResetView, SC_GET_RUNE_RECAST_INFO)

struct ExclusivePreviewArgs {
    Ref<HeroVo> hero;
    int pos = 0;
};
SCREEN(ExclusivePreview, ExclusivePreviewArgs)

/// The sale of holy equipment or of war flags: of one piece, or of `num` at once.
struct HolyEquipSellArgs {
    bool isFlag = false;
    ItemCounts award_list;
    ItemId item_id;
    // Being optional, it tells the sale of one piece, named by item_id, from a bulk sale that
    // comes to 0 pieces.
    std::optional<int> num;
    std::vector<int> flagColorList;
};
SCREEN(HolyEquipSellView, HolyEquipSellArgs)
SCREEN(HolyEquipSellChooseView, bool)
SCREEN(HolyEquipWashView, SC_GET_GOD_RECAST_INFO)

struct ViceResolvePreviewArgs {
    // Award list and count correspond to what SC_SELL_ALL_VICE_PREVIEW brings.
    ItemCounts award_list;
    int num = 0;
    std::vector<int> ColorList;
};
SCREEN(ViceHeroReslovePreview, ViceResolvePreviewArgs)

SCREEN(DragonBossListView)
/// Takes the boss.
SCREEN(DragonDestinyTestView, int)
SCREEN(DragonVeinView)
SCREEN(DragonVeinAttrTipsView)
SCREEN(DragonVeinAllAttrTipsView)
