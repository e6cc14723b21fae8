#pragma once

#include "core/mvc/BaseModel.h"

class FashionVo;
class SkillFashionVo;
struct ServerSkinPrice;

/// The state and rules of hero skins and skill skins.
class FashionModel : public BaseModel {
public:
    bool getFashionLiuBeiRed() const;

    // The owned skins of a hero template.
    std::vector<Ref<FashionVo>> getFashionListByHeroId(int heroTid) const;
    std::vector<Ref<SkillFashionVo>> getSkillFashionListByHeroTid(int heroTid) const;

    bool getCanActivateSkinRedById(int heroTid) const;
    bool getCanUpLvRedById(int heroTid) const;
    bool getSkillFashionUpLvRedById(int heroTid) const;

    bool getCanUpLvRed() const;
    bool getSkillFashionCanUpLvRed() const;
    /// Owned or not.
    std::vector<int> getHeroAllFashionIDs(int heroTid) const;

    // The skins that are sold for money. Packets only add and overwrite; a skin that is not on sale gives 0.
    void parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries);
    int getFashionPayId(int fashionId) const;
    int getFashionPrice(int fashionId) const;

private:
    struct Offer {
        int payId = 0, price = 0;
    };
    std::map<int, Offer> _dicFashionDirect;
};
