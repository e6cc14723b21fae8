#pragma once

#include <set>

#include "core/mvc/BaseModel.h"
#include "package/bag/BagEvents.h"
#include "package/bag/BagProtocol.h"
#include "package/common/OwnedRecords.h"
#include "package/props/model/vo/ItemVo.h"

/// Magic stones in the order of the lists, and which of them hold the best value of an attribute.
struct FushiList {
    /// Stands for the worn stone that the list was compared with.
    static ItemId wornStone() { return ItemId{"stone"}; }

    ItemVos stones;
    /// The attribute types by holder.
    std::map<ItemId, std::vector<int>> bestTypes;
};

struct FushiCondition {
    /// 0 for any.
    int kind = 0;
    int level = 0, quality = 0;
};

/// The player's item packages as the server last reported them. Queries read the main bag unless they take a bag type;
/// their lists are the caller's to reorder, and hold the stacks in the order of arrival unless they say otherwise.
class BagModel : public BaseModel {
public:
    // Filling. A record whose template has no row, or a new one whose id is taken, is logged and skipped.
    void initPackageData(BAG_TYPE bagType, const ServerItems& records);
    void packageUpdate(const SC_PACKAGE_UPDATE& update);
    void parseItemExchangeInfo(const std::vector<ItemExchangeState>& states);
    void clearData();

    // Counts. Currencies are not in the bag.
    Amount getBagItemNumByTID(int tid) const;
    bool checkBagNumIsEnoughByTID(int tid, Amount needed) const { return needed <= getBagItemNumByTID(tid); }
    bool getBagHasItemByType(ITEM_TYPE type, std::optional<int> subType = {}) const;

    // One stack, or null.
    Ref<ItemVo> getBagItemVoById(const ItemId& id) const { return getItemVoById(BAG_TYPE::BAG, id); }
    Ref<ItemVo> getItemVoById(BAG_TYPE bagType, const ItemId& id) const;
    /// The newest stack of that template.
    Ref<ItemVo> getBagItemVoByTID(int tid) const;

    // Lists.
    ItemVos getBagItemsByTID(int tid) const;
    ItemVos getBagItemListByType(ITEM_TYPE type) const { return getAllItemBySubType(BAG_TYPE::BAG, type); }
    ItemVos getAllBagItemBySubType(ITEM_TYPE type, int subType) const;
    ItemVos getAllItemBySubType(BAG_TYPE bagType, ITEM_TYPE type, std::optional<int> subType = {}) const;
    ItemVos getAllBagItemExceptSubTypeDic(ITEM_TYPE type, const std::set<int>& leftOut) const;
    /// In the order that the bag shows.
    ItemVos getBagItemListByTab(BAG_TAB_INDEX tab) const;

    // Whether any chip can be composed.
    bool getChipItemIsCompose() const;
    bool getViceChipIsCompose() const;

    // Magic stones. `worn` holds the attributes of a worn stone, which then competes for the best values.
    /// The best values are sought among the stones listed.
    FushiList getSortFushiList(const std::set<int>& leftOutKinds = {}, const AttrValues& worn = {}) const;
    /// The best values are sought among all stones of the bag.
    FushiList getFushiByCondition(const FushiCondition& condition, const AttrValues& worn = {}) const;
    static void sortFushiList(ItemVos& stones);

    /// Whether the activity in which this item was exchanged is over.
    bool itemExchangeIsEnd(int tid) const;

private:
    const ItemVos& stacksOf(BAG_TYPE bagType) const;
    const ItemVos& bagStacks() const { return stacksOf(BAG_TYPE::BAG); }
    /// False when the id is taken.
    bool addOneItem(BAG_TYPE bagType, const ServerItem& record);
    void removeStacks(BAG_TYPE bagType, const std::vector<ItemId>& ids, BagChange& change);
    void addStacks(BAG_TYPE bagType, std::vector<ReceivedItem> records, BagChange& change);
    void updateStacks(BAG_TYPE bagType, std::vector<ReceivedItem> records, BagChange& change);

    /// A package exists from its first stack on.
    std::map<BAG_TYPE, OwnedRecords<ItemId, ItemVo>> _packageList;
    std::map<int, int> _itemExchangeDic;
};
