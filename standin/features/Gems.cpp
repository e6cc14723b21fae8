/*
 * Sells the gems of chosen qualities from the bag, all at once. Preview and sale share
 * planGemSale, so on an unchanged bag the player gets what the preview showed.
 */
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {

struct GemSale {
    ItemCounts gems, proceeds;
};

GemSale planGemSale(Session& session, const std::vector<int>& qualities) {
    GemSale sale;
    for (const ServerItem& stack : bagStacks(session)) {
        const ItemCfg* item = findRow<ConfigManager::getItemConfig>(stack.tid);
        if (!item || item->type != ITEM_TYPE::Exclusive_Equip || !contains(qualities, item->quality)) continue;
        sale.gems.push_back({stack.tid, stack.num});
        // The table's price is for one piece, so a stack of three brings three times sell_item.
        addItems(sale.proceeds, timesOf(item->sell_item, stack.num));
    }
    return sale;
}

void previewGemSale(Session& session, const CS_SELL_ALL_GEM_PREVIEW& request) {
    const GemSale sale = planGemSale(session, request.qualities);
    session.send(SC_SELL_ALL_GEM_PREVIEW{static_cast<int>(sumOf(sale.gems, &ItemCount::num)), sale.proceeds});
}

void sellGems(Session& session, const CS_SELL_ALL_GEM& request) {
    const GemSale sale = planGemSale(session, request.qualities);
    // The proceeds are paid only when the gems could be taken. An empty plan ends before that,
    // with nothing taken or paid.
    if (!sale.gems.empty() && takeCost(session, sale.gems)) payAward(session, sale.proceeds);
}

}  // namespace

void registerGems(Script& script) {
    script.on<CS_SELL_ALL_GEM_PREVIEW>(previewGemSale);
    script.on<CS_SELL_ALL_GEM>(sellGems);
}

}  // namespace standin
