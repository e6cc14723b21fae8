#include "core/NotBuilt.h"
#include "package/tips/TipsController.h"

void TipsController::openPlainItemTips(int, const ItemTipsOptions&) {
    notBuiltOpener("tips");
}

void TipsController::openSkillFashionTips(int, const ItemTipsOptions&) {
    notBuiltOpener("tips");
}

void TipsController::openHeroFragmentView(const ItemId&) {
    notBuiltOpener("tips");
}

void TipsController::openViceFragmentView(const ItemId&) {
    notBuiltOpener("tips");
}

void TipsController::openViceView(const Ref<ItemVo>&, bool) {
    notBuiltOpener("tips");
}

void TipsController::openHeroCompondView(int, std::optional<int>) {
    notBuiltOpener("tips");
}

void TipsController::openAwardPreview(const ItemCounts&, std::string, std::optional<int>) {
    notBuiltOpener("tips");
}
