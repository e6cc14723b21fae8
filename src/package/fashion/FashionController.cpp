#include "package/fashion/FashionController.h"

#include "core/NotBuilt.h"
#include "package/fashion/FashionTables.h"

void FashionController::openFashionView(int, bool) {
    notBuiltOpener("fashion");
}

void FashionController::openFashionTipsView(const FashionTipsArgs&) {
    notBuiltOpener("fashion");
}

Ref<SkillFashionVo> FashionController::getHaveSkillFashionByItemTid(int) const {
    return notBuilt<Ref<SkillFashionVo>>("fashion");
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
