/*
 * Keeps the pay id and price of each skin by its id; a later entry for the same skin replaces both
 * together.
 */
#include "package/hero/model/side/HeroSkinPrices.h"

#include "base/Ranges.h"
#include "package/hero/HeroSideRecords.h"

void HeroSkinPrices::parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries) {
    for (const ServerSkinPrice& entry : entries) _dicFashionDirect[entry.fashion_id] = {entry.pay_id, entry.price};
}

int HeroSkinPrices::getFashionPayId(int fashionId) const {
    // The lookup does not insert, so asking for an unknown skin leaves the map as it was.
    return getOr(_dicFashionDirect, fashionId).payId;
}

int HeroSkinPrices::getFashionPrice(int fashionId) const {
    return getOr(_dicFashionDirect, fashionId).price;
}
