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
