#include "package/heaven/model/HeavenModel.h"

#include "base/Ranges.h"
#include "core/NotBuilt.h"
#include "core/config/ConfigManager.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/HeavenPrayRecords.h"

void HeavenModel::updateChapters(const std::vector<ServerHeavenChapter>& chapters) {
    _curMaxChapter = 0;
    std::optional<int> fighting;
    for (const ServerHeavenChapter& chapter : chapters) {
        if (chapter.state != HeavenChapterState::Locked) ++_curMaxChapter;
        if (chapter.state == HeavenChapterState::Fighting) fighting = chapter.chapter;
    }
    _curFightingChapter = fighting.value_or(_curMaxChapter);
    fireGlobalEvent(Event::HeavenServerDataInit);
}

std::vector<HeavenGoodsCfg> HeavenModel::getShowGoodsList(int shopType) const {
    const auto shop = ConfigManager::getHeavenShopCfg(shopType);
    if (!shop) return {};
    return filtered(shop->item_list,
                    [this](const HeavenGoodsCfg& goods) { return goods.notice_chapter < _curFightingChapter; });
}

int HeavenModel::getGoodsBuyedNum(int shopType, int goodsIndex) const {
    const auto* purchases = findValue(_buyedShopDic, shopType);
    const int* count = purchases ? findValue(*purchases, goodsIndex) : nullptr;
    return count ? *count : 0;
}

void HeavenModel::updateShop(const SC_HEAVEN_SHOP_INFO& packet) {
    std::map<int, int>& purchases = _buyedShopDic[packet.shopType];
    if (packet.purchases.empty()) purchases.clear();
    for (const ServerHeavenPurchases& goods : packet.purchases) purchases[goods.goodsIndex] = goods.count;
    fireGlobalEvent(Event::HeavenShopChange);
}

bool HeavenModel::hasPrayRedDot() const {
    return notBuilt<bool>("heaven");
}

std::optional<PrayPrice> HeavenModel::getPrayPrice(int, PrayKind) const {
    return notBuilt<std::optional<PrayPrice>>("heaven");
}
