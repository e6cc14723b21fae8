#pragma once

#include "core/mvc/BaseController.h"
#include "package/bag/BagScreens.h"

class BagModel;
struct BagChange;
struct SC_AWARD_ITEM_LIST;
struct SC_ITEM_EXCHANGE_INFO;
struct SC_PACKAGE_DATA;
struct SC_PACKAGE_UPDATE;
struct StackCount;

/// The entry point of the player's items: it keeps the bag, uses and sells what lies in it, and decides which tip an
/// item opens. To count something: `BagController::get().getModel().getBagItemNumByTID(tid)`.
class BagController : public Controller<BagController, BagModel> {
public:
    void openBagView(BAG_TAB_INDEX tab = BAG_TAB_INDEX::PROP);
    void openGiftBagTipsView(GiftTipsType type, const Ref<ItemVo>& item, Callback<> onUse = {});
    void openFushiOptionalAttrView(const Ref<ItemVo>& item, FushiOptionalMode mode);

    /// Opens the tip that fits a held item, with its actions.
    void clickedBagItem(const Ref<ItemVo>& item);
    /// Uses it, asks first, or leads to where it is used, as its row says.
    void useBagItem(const Ref<ItemVo>& item);
    void useSkillFashionItem(const Ref<ItemVo>& item);

    void reqUscByID(const ItemId& id, Amount count);
    void reqUscByTID(int tid, Amount count);
    void reqChooseAward(const ItemId& boxId, int awardTid, Amount boxCount);
    /// For all but equipment.
    void reqSellItem(const std::vector<StackCount>& stacks);
    void reqSellEquip(const std::vector<StackCount>& stacks);
    void reqChipCompound(int chipTid, Amount count);
    void reqViceCompound(int chipTid, Amount count);
    void reqInitFushiAttr(const ItemId& id, const std::vector<int>& attrTypes);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;

    void onSCPackageData(const SC_PACKAGE_DATA& packet);
    void onSCPackageUpdate(const SC_PACKAGE_UPDATE& packet);
    void onSCAwardItemList(const SC_AWARD_ITEM_LIST& packet);
    void onSCItemExchangeInfo(const SC_ITEM_EXCHANGE_INFO& packet);
    void onBagUpdate(const BagChange& change);
};
