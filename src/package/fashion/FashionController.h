#pragma once

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseController.h"
#include "package/fashion/FashionScreens.h"

class FashionModel;
class SkillFashionVo;
struct FashionCfg;
struct SkillFashionCfg;
struct SC_CHANGE_HERO_FASHION;
struct SC_CHANGE_HERO_SKILLFASHION;
struct SC_GET_HERO_FASHION;
struct SC_GET_HERO_SKILL_FASHION;
struct SC_HERO_FASHION_DIRECT;
struct SC_SEND_HERO_FASHION;
struct SC_SEND_HERO_SKILL_FASHION;
struct SC_UPDATE_HERO_FASHION;
struct SC_UPDATE_HERO_SKILL_FASHION;

namespace ChatDefine {
enum class channelID;
}

/// The entry point of hero skins and skill skins. Wherever a skin is named, id 0 is the hero's own look.
class FashionController : public Controller<FashionController, FashionModel> {
public:
    void openFashionView(int heroTid, bool isPreview = false);
    void openSkillFashionView(int heroTid);
    void openFashionTipsView(const FashionTipsArgs& args);
    void openFashionAwardView(int heroTid, int fashionId);

    /// The hero's own look, then of each look its owned variants, or else the first.
    std::vector<int> getHeroFashionList(int heroTid) const;
    /// The skin that an item grants; tests false when there is none.
    ConfigRow<FashionCfg> getFashionCfgByItemTid(int itemTid) const;
    // The hero's picture, and his figure in `hero_model`. A skin without a row leaves him his own.
    int getFashionHeroIcon(int heroTid, int fashionId) const;
    int getFashionHeroModel(int heroTid, int fashionId) const;

    /// Of each look its owned variants, or else the first.
    std::vector<int> getSkillFashionList(int heroTid) const;
    /// The skill skin that an item grants; tests false when there is none.
    ConfigRow<SkillFashionCfg> getSkillFashionIdByItemTid(int itemTid) const;
    /// The first owned skill skin of the hero that the item is for, or null.
    Ref<SkillFashionVo> getHaveSkillFashionByItemTid(int itemTid) const;
    /// Whether a skill skin has awakened the skill of that position by that level.
    bool getIsAwaken(int skillFashionId, int level, int position) const;

    void reqChangeHeroFashion(int tid, int fashionId);
    void reqSkinUpgrade(int tid, int fashionId);
    void reqSellHeroFashion(int tid, int fashionId);
    void reqShareFashion(int fashionId, ChatDefine::channelID channel);
    void reqChangeHeroSkillFashion(int tid, int id);
    void reqUpHeroSkillFashion(int tid, int id);
    void reqSellHeroSkillFashion(int tid, int id);

private:
    void registerSocketHandler() override;
    void onSCSendHeroFashion(const SC_SEND_HERO_FASHION& packet);
    void onSCUpdateHeroFashion(const SC_UPDATE_HERO_FASHION& packet);
    void onSCGetHeroFashion(const SC_GET_HERO_FASHION& packet);
    void onSCChangeHeroFashion(const SC_CHANGE_HERO_FASHION& packet);
    void onSCSendHeroSkillFashion(const SC_SEND_HERO_SKILL_FASHION& packet);
    void onSCUpdateHeroSkillFashion(const SC_UPDATE_HERO_SKILL_FASHION& packet);
    void onSCGetHeroSkillFashion(const SC_GET_HERO_SKILL_FASHION& packet);
    void onSCChangeHeroSkillfashion(const SC_CHANGE_HERO_SKILLFASHION& packet);
    void onSCHeroFashionDirect(const SC_HERO_FASHION_DIRECT& packet);
};
