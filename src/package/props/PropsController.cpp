/*
 * Turns item counts and server records into `ItemVo` objects, and opens the screens for rewards
 * and item sources. The list makers leave out unknown templates before they call the single
 * makers, which do not filter.
 */
#include "package/props/PropsController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/common/KnownRows.h"
#include "package/props/ItemLists.h"

Ref<ItemVo> PropsController::createBaseItemVo(const ItemCount& item) {
    require(item.tid != 0, "createBaseItemVo tid is nil!");
    const Ref<ItemVo> vo = make<ItemVo>();
    vo->parseBaseConfigItemVo(item);
    return vo;
}

ItemVos PropsController::createBaseItemVos(const ItemCounts& items) {
    return mapped(knownItems(items, &ItemCount::tid), createBaseItemVo);
}

Ref<ItemVo> PropsController::createServerItemVo(const ServerItem& record) {
    const Ref<ItemVo> vo = make<ItemVo>();
    vo->parseServerData(record);
    return vo;
}

ItemVos PropsController::createServerItemVos(const ServerItems& records) {
    return mapped(knownItems(records, &ServerItem::tid), createServerItemVo);
}

void PropsController::openGetItemView(int sourceType, ServerItems awardList, GetItemExtras extras) {
    Game().UI.openUI(UI::GetItemView, {sourceType, std::move(awardList), std::move(extras)});
}

void PropsController::openGetItemView(int sourceType, const ItemCounts& awardList, GetItemExtras extras) {
    // The screen is opened with server records, so the counts are converted; all fields but
    // template and number keep their defaults.
    openGetItemView(sourceType, recordsOf(awardList), std::move(extras));
}

void PropsController::openProItemSourceView(const ItemSourceArgs& args) {
    // An unknown template opens nothing and raises no error.
    if (isKnownItem(args.tid)) Game().UI.openUI(UI::ProItemSourceView, args);
}
