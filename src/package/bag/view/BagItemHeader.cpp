/*
 * Writes one item's icon, name and kind into a header widget that the caller has already loaded.
 * The item must not be null, as it is read without a check.
 */
#include "package/bag/view/BagItemHeader.h"

#include "core/config/Lang.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kItemKind{32039};

}  // namespace

void showBagItemHeader(const Widget& header, const Ref<ItemVo>& item) {
    PropItem::createItem(header.find("wt_icon"), item, {.isShowTips = false});
    header.find<Label>("lab_name")->setText(item->getName());
    header.find<Label>("lab_type")->setText(lang(kItemKind, item->getItemTypeDesc()));
}
