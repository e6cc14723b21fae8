/*
 * Fills the purchase prompt for one pack with its icon, name, description and diamond price. The
 * request goes out only when the player presses the button, and the prompt then closes without
 * waiting for an answer.
 */
#include "package/supergift/view/SuperGiftBuyTips.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/global/GameDefine.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/supergift/SuperGiftController.h"

namespace {

/// Around the name.
constexpr TextId kPack{47016};
constexpr int kIconSize = 39;

}  // namespace

void SuperGiftBuyTips::active(const SuperGiftBuyArgs& args) {
    const auto pack = PropsController::createBaseItemVo({args.gift.item_id, 1});
    PropItem::createItem(find("wt_prop"), pack, {.isShowNum = false});
    find<Label>("lab_name")->setText(lang(kPack, pack->getName()));
    find<Label>("lab_desc")->setText(pack->getDes());
    find<RichLabel>("rlab_price")
        ->setText(itemIconMarkup(GameDefine::MoneyTypeIcon(MoneyType::Diamond), kIconSize) +
                  toText(args.gift.cost_buy));
    // The gift is copied into the handler, because args is only a reference and the press comes
    // after active has returned.
    onClick("btn_use", [this, gift = args.gift] {
        SuperGiftController::get().reqBuySuperGift(gift);
        close();
    });
}
