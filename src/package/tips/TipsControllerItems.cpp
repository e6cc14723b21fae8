/*
 * Opens this feature's item screens, one call to openUI for each method. The braced lists fill the
 * argument structs of TipsScreens.h by position, so their order must follow the order of the
 * fields there. No argument is checked here; looking up the item or stack is left to the screen.
 */
#include "core/GameMode.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"

void TipsController::openPlainItemTips(int tid, const ItemTipsOptions& options) {
    Game().UI.openUI(UI::TipsItemView, {tid, options});
}

void TipsController::openSkillFashionTips(int tid, const ItemTipsOptions& options) {
    Game().UI.openUI(UI::TipsSkillFashionView, {tid, options});
}

void TipsController::openHeroFragmentView(const ItemId& id) {
    Game().UI.openUI(UI::TipsFragmentView, {id});
}

void TipsController::openViceFragmentView(const ItemId& id) {
    Game().UI.openUI(UI::TipsViceFragmentView, {id});
}

void TipsController::openViceView(const Ref<ItemVo>& item, bool isShowBtn) {
    Game().UI.openUI(UI::TipsViceView, {item, isShowBtn});
}

void TipsController::openHeroCompondView(int heroTid, std::optional<int> star) {
    Game().UI.openUI(UI::TipHeroCompondView, {heroTid, star});
}

void TipsController::openAwardPreview(const ItemCounts& awards, std::string caption, ITEM_AWARD_STATE state) {
    Game().UI.openUI(UI::AwardPreview, {awards, std::move(caption), state});
}
