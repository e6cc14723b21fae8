#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"

struct SC_SELL_ALL_GEM_PREVIEW;

/// The exclusive treasure of a hero, and its gems.
class HeroExclusiveController : public Controller<HeroExclusiveController> {
public:
    void reqHeroUnlockExclusive(const HeroId& heroId, const std::vector<HeroId>& first,
                                const std::vector<HeroId>& second);
    /// No item takes the gem off. A second gem of one sub-type is refused.
    void reqSetExclusiveGem(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqResetExclusiveAttr(const HeroId& heroId, std::optional<int> lockedComb = {});
    void reqSaveExclusiveAttr(const HeroId& heroId);
    void reqExclusiveLvUp(const HeroId& heroId);
    void reqSellGemPreview(const std::vector<int>& qualities);
    void reqSellGem(const std::vector<int>& qualities);

private:
    void registerSocketHandler() override;
    void onSCSellAllGemPreview(const SC_SELL_ALL_GEM_PREVIEW& packet);

    /// Of a sale of these qualities.
    RequestAbout<std::vector<int>> _preview;
};
