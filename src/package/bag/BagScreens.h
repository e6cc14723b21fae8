#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"

struct BagViewArgs {
    BAG_TAB_INDEX tabIndex = BAG_TAB_INDEX::PROP;
};
SCREEN(BagView, BagViewArgs)

/// For a dialog about one stack of the bag.
struct BagItemArgs {
    Ref<ItemVo> itemVo;
};
SCREEN(BatchUseItemView, BagItemArgs)
SCREEN(AwardBoxChooseView, BagItemArgs)
/// For a box whose choices lie on several pages.
SCREEN(AwardBoxChooseView2, BagItemArgs)

enum class GiftTipsType {
    FromBag = 1,
    Preview,
    /// A preview whose hero awards open the hero's screen.
    HeroPreview,
};

struct GiftBagTipsArgs {
    GiftTipsType type = GiftTipsType::Preview;
    Ref<ItemVo> itemVo;
    /// The action of its use button.
    Callback<> callback;
};
SCREEN(GiftBagTipsView, GiftBagTipsArgs)

enum class FushiOptionalMode { FromBag = 1, Preview };

struct FushiOptionalAttrArgs {
    Ref<ItemVo> itemVo;
    FushiOptionalMode type = FushiOptionalMode::Preview;
};
SCREEN(FushiOptionalAttrView, FushiOptionalAttrArgs)

SCREEN(GemSellView)
SCREEN(DragonBallSellView)

/// What a bulk sale would return.
struct SellPreviewArgs {
    ItemCounts award_list;
    /// How many items it would take.
    int num = 0;
    /// The qualities that were chosen.
    std::vector<int> ColorList;
};
SCREEN(GemSellPreview, SellPreviewArgs)
SCREEN(DragonBallSellPreview, SellPreviewArgs)
