#pragma once

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseController.h"

class FashionModel;
class SkillFashionVo;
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

struct FashionTipsArgs {
    /// The skin's item.
    int tid = 0;
    bool isShowBtn = false;
    /// Uses the item.
    Callback<> callBack;
    int lv = 0;
};

/// The entry point of hero skins and skill skins.
class FashionController : public Controller<FashionController, FashionModel> {
public:
    void openFashionView(int heroTid, bool isPreview = false);

    void openSkillFashionView(int heroTid);
    void openFashionTipsView(const FashionTipsArgs& args);

    /// Whether a skill skin has awakened the skill of that position by that level.
    bool getIsAwaken(int skillFashionId, int level, int position) const;
    /// The picture id of a skin.
    int getFashionIcon(int fashionId) const;
    /// The skill skin that an item grants; tests false when there is none.
    ConfigRow<SkillFashionCfg> getSkillFashionIdByItemTid(int itemTid) const;
    /// The first owned skill skin of the hero that the item is for, or null.
    Ref<SkillFashionVo> getHaveSkillFashionByItemTid(int itemTid) const;

    /// Of each type of skill skin, those owned or else the first.
    std::vector<Ref<SkillFashionVo>> getSkillFashionList(int heroTid) const;

    void reqChangeHeroFashion(int tid, int fashionId);
    void reqSkinUpgrade(int tid, int fashionId);
    void reqSellHeroFashion(int tid, int fashionId);
    void reqShareFashion(int fashionId, ChatDefine::channelID channel);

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
