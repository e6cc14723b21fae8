#pragma once

#include "core/mvc/BaseModel.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/OwnedSkins.h"
#include "package/fashion/model/vo/FashionVo.h"
#include "package/fashion/model/vo/SkillFashionVo.h"

struct ServerHeroFashions;
struct ServerSkinPrice;

/// The state and rules of hero skins and skill skins.
class FashionModel : public BaseModel {
public:
    /// Heroes that the list does not name keep their skins.
    void updateFashion(const std::vector<ServerHeroFashions>& list);
    void initSkillFashion(const std::vector<ServerSkillFashion>& list);
    void updateSkillFashion(const std::vector<ServerSkillFashion>& list);

    // The owned skins of a hero template.
    const std::vector<Ref<FashionVo>>& getFashionListByHeroId(int heroTid) const { return _fashions.ofHero(heroTid); }
    const std::vector<Ref<SkillFashionVo>>& getSkillFashionListByHeroTid(int heroTid) const {
        return _skillFashions.ofHero(heroTid);
    }
    bool getIsHaveFashion(int heroTid) const { return !getFashionListByHeroId(heroTid).empty(); }

    // Null, or level 0, for a skin that the player does not own.
    Ref<FashionVo> getFashionVoByFashionId(int id) const { return _fashions.find(id); }
    Ref<SkillFashionVo> getSkillFashionVoById(int id) const { return _skillFashions.find(id); }
    int getFashionLvByFashionId(int id) const;
    int getSkillFashionLv(int id) const;

    // The first owned variant of a look, or null.
    Ref<FashionVo> getIsHaveForeverFashion(int heroTid, int type) const;
    Ref<FashionVo> getIsHaveTimeLimitedSkinFashion(int heroTid, int type) const;

    /// Owned or not.
    const std::vector<RowKey<"fashion_config">>& getHeroAllFashionIDs(int heroTid) const;

    // Red dots. A level-up dot that the player has seen stays off until the next login.
    bool getCanActivateSkinRedById(int heroTid) const;
    bool getCanUpLvRedById(int heroTid) const;
    bool getSkillFashionUpLvRedById(int heroTid) const;
    bool getCanUpLvRed() const { return _fashions.hasLevelUpDot(); }
    bool getSkillFashionCanUpLvRed() const { return _skillFashions.hasLevelUpDot(); }
    void setFashionNotRed(int heroTid);
    void setSkillFashionNotRed(int heroTid);

    /// The dot of the skin event on the main screen.
    bool getFashionLiuBeiRed() const { return _fashionLiuBeiRed; }
    void setFashionLiuBeiRed(bool isRed);

    // The skins that are sold for money. Packets only add and overwrite; a skin that is not on sale gives 0.
    void parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries);
    int getFashionPayId(int fashionId) const;
    double getFashionPrice(int fashionId) const;

private:
    struct Offer {
        int payId = 0;
        double price = 0;
    };

    OwnedSkins<FashionVo> _fashions;
    OwnedSkins<SkillFashionVo> _skillFashions;
    bool _fashionLiuBeiRed = true;
    std::map<int, Offer> _dicFashionDirect;
};
