/*
 * Pairs the popups of the stones and of the lottery with the arguments they open with. A caller
 * fills the struct and opens the screen by its name, and the view's active() receives that struct;
 * a screen declared without one takes no arguments. The Ref fields point at shared records, so a
 * view that keeps a HeroStoneVo also sees its later updates.
 */
#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/hero/stone/HeroStoneProtocol.h"

class HeroStoneVo;

struct ZhenFaViewArgs {
    Ref<HeroVo> heroVo;
    bool isSwornPreview = false;
    HeroId leaderId;
};
SCREEN(ZhenFaView, ZhenFaViewArgs)

struct ZhenFaInheritArgs {
    // Change puts a stone from the bag into the slot; Inherit leads on to ZhenFaInheritView2,
    // where one attribute passes to the worn stone.
    enum class Mode { Change = 1, Inherit = 2 };

    Mode mode = Mode::Change;
    Ref<HeroStoneVo> stoneVo;
    Ref<HeroVo> heroVo;
};
SCREEN(ZhenFaInheritView, ZhenFaInheritArgs)

struct StoneInheritArgs {
    Ref<HeroStoneVo> stoneVo;
    Ref<HeroVo> heroVo;
    /// The stone of the bag that gives the attribute.
    Ref<ItemVo> source;
};
SCREEN(ZhenFaInheritView2, StoneInheritArgs)

struct StoneTipsArgs {
    Ref<ItemVo> itemVo;
    bool isInBag = false;
    bool notShowBtn = false, notShowLockBtn = false;
    /// The attributes of which it holds the best value.
    std::vector<int> bestAttrIdList;
};
SCREEN(StoneTipView, StoneTipsArgs)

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
    // Holds item ids, in spite of its name, in the same form in which callBack takes them.
    std::vector<ItemId> selectItemVoList;
    Callback<void(const std::vector<ItemId>&)> callBack;
};
SCREEN(StoneUpLvChooseView, StoneUpLvChooseArgs)
SCREEN(FuShiResolveView)

SCREEN(LotteryEnterView)
SCREEN(FushiLotteryView)
SCREEN(LotteryGemView)

struct PrayRecordViewArgs {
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
