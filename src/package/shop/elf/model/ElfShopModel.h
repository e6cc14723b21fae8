#pragma once

#include <map>

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"
#include "package/shop/elf/ElfShopProtocol.h"

/// The six offers, and the refreshes that bring in others.
class ElfShopModel : public BaseModel {
public:
    void parseElfData(const SC_ELF_SHOP_PANEL& shop);
    void onElfInfoUpdate(const SC_UPDATE_ELF_INFO& info);
    void onElfRefresh(const std::vector<ElfVo>& changed);
    void onBuyResponse(const SC_ELF_BUY& answer);
    /// Its free and paid refreshes.
    const SC_UPDATE_ELF_INFO& getElfInfo() const { return _elfInfo; }
    /// Null for a place that has none.
    const ElfVo* getElfItem(int place) const { return findValue(_elfItems, place); }
    /// For the tutorial, which buys the first offer.
    bool checkElfShopCanBuy() const;

private:
    void takeItems(const std::vector<ElfVo>& items);

    SC_UPDATE_ELF_INFO _elfInfo;
    std::map<int, ElfVo> _elfItems;
};
