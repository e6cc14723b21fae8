#pragma once

#include "core/mvc/BaseController.h"
#include "package/props/PropsScreens.h"
#include "package/props/model/vo/ItemVo.h"

class PropsModel;

/// Makes item records, and opens the reward display and the list of an item's sources.
class PropsController : public Controller<PropsController, PropsModel> {
public:
    // For a template without a row a maker throws, and a list leaves it out.
    /// An item that is only shown: `createBaseItemVo({tid, 5})`.
    static Ref<ItemVo> createBaseItemVo(const ItemCount& item);
    static ItemVos createBaseItemVos(const ItemCounts& items);
    static Ref<ItemVo> createServerItemVo(const ServerItem& record);
    static ItemVos createServerItemVos(const ServerItems& records);

    /// `sourceType` is one of `ITEM_SOURCE_TYPE` or `ITEM_CLIENT_SOURCE_TYPE`; 0 for none.
    void openGetItemView(int sourceType, ServerItems awardList, GetItemExtras extras = {});
    void openGetItemView(int sourceType, const ItemCounts& awardList, GetItemExtras extras = {});
    void openProItemSourceView(const ItemSourceArgs& args);
};
