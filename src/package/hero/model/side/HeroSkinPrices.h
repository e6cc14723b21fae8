#pragma once

#include <map>
#include <vector>

struct ServerSkinPrice;

/// The skins that are sold for money. Packets only add and overwrite; a skin that is not on sale gives 0.
class HeroSkinPrices {
public:
    void parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries);
    int getFashionPayId(int fashionId) const;
    int getFashionPrice(int fashionId) const;

private:
    struct Offer {
        int payId = 0, price = 0;
    };
    std::map<int, Offer> _dicFashionDirect;
};
