#include "package/fashion/FashionController.h"

#include "core/mvc/NotBuiltScreen.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"

void FashionController::registerSocketHandler() {
    handle(&FashionController::onSCSendHeroFashion, &FashionController::onSCUpdateHeroFashion,
           &FashionController::onSCGetHeroFashion, &FashionController::onSCChangeHeroFashion,
           &FashionController::onSCHeroFashionDirect);
    handle(&FashionController::onSCSendHeroSkillFashion, &FashionController::onSCUpdateHeroSkillFashion,
           &FashionController::onSCGetHeroSkillFashion, &FashionController::onSCChangeHeroSkillfashion);
}

void FashionController::openFashionView(int heroTid, bool isPreview) {
    notBuiltScreen("fashion", UI::FashionView, {heroTid, isPreview});
}

void FashionController::openSkillFashionView(int heroTid) {
    notBuiltScreen("fashion", UI::SkillFashionView, heroTid);
}

void FashionController::openFashionTipsView(const FashionTipsArgs&) {
    notBuiltOpener("fashion");
}

Ref<SkillFashionVo> FashionController::getHaveSkillFashionByItemTid(int) const {
    return notBuilt<Ref<SkillFashionVo>>("fashion");
}

bool FashionController::getIsAwaken(int skillFashionId, int level, int position) const {
    const auto skin = ConfigManager::getSkillFashionConfig(skillFashionId);
    return skin && std::ranges::any_of(skin->lv_attr, [&](const auto& row) {
               return row.first <= level && row.second.awaken != 0 && row.second.awaken == position;
           });
}

int FashionController::getFashionIcon(int fashionId) const {
    return ConfigManager::getFashionCfg(fashionId)->icon;
}

ConfigRow<SkillFashionCfg> FashionController::getSkillFashionIdByItemTid(int itemTid) const {
    for (const auto skin : ConfigManager::getSkillFashionConfig())
        if (skin->tid == itemTid) return skin;
    return {};
}

std::vector<Ref<SkillFashionVo>> FashionController::getSkillFashionList(int) const {
    return notBuilt<std::vector<Ref<SkillFashionVo>>>("fashion");
}

void FashionController::reqChangeHeroFashion(int tid, int fashionId) {
    sendMsg(CS_CHANGE_HERO_FASHION{tid, fashionId});
}

void FashionController::reqSkinUpgrade(int tid, int fashionId) {
    sendMsg(CS_UP_HERO_FASHION{tid, fashionId});
}

void FashionController::reqSellHeroFashion(int tid, int fashionId) {
    sendMsg(CS_SELL_HERO_FASHION{tid, fashionId});
}

void FashionController::reqShareFashion(int fashionId, ChatDefine::channelID channel) {
    sendMsg(CS_SHARE_FASHION{fashionId, channel});
}

void FashionController::onSCSendHeroFashion(const SC_SEND_HERO_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCUpdateHeroFashion(const SC_UPDATE_HERO_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCGetHeroFashion(const SC_GET_HERO_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCChangeHeroFashion(const SC_CHANGE_HERO_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCSendHeroSkillFashion(const SC_SEND_HERO_SKILL_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCUpdateHeroSkillFashion(const SC_UPDATE_HERO_SKILL_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCGetHeroSkillFashion(const SC_GET_HERO_SKILL_FASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCChangeHeroSkillfashion(const SC_CHANGE_HERO_SKILLFASHION&) {
    notBuilt("fashion");
}

void FashionController::onSCHeroFashionDirect(const SC_HERO_FASHION_DIRECT& packet) {
    getModel().parseHeroFashionDirect(packet.prices);
}
