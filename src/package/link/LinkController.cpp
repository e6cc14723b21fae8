/*
 * Turns a link id into an opened screen, whether called directly or through the event. A lock
 * check comes first and tells the player the reason; then the route groups are tried in turn.
 */
#include "package/link/LinkController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/link/LinkRoutes.h"
#include "package/link/LinkTables.h"
#include "package/tips/TipsController.h"

void LinkController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::LINK_OPEN_VIEW, [this](const LinkArgs& link) { openView(link); });
}

bool LinkController::isLocked(int linkId, bool tellsPlayer) const {
    if (linkId == LinkId::HolyEquip && !HeroBagController::get().isHolyOpen(tellsPlayer)) return true;
    const auto row = ConfigManager::getJumpCfg(linkId);
    // A link without a row, or with `func_open` 0, counts as unlocked here.
    return row && row->func_open != 0 && !FuncOpenController::get().isFuncOpen(row->func_open, tellsPlayer);
}

void LinkController::openView(const LinkArgs& link) {
    logInfo("link {}", link.linkId);
    const bool isRefused = isLocked(link.linkId, true);
    // The caller may have asked to come back from a screen that will now not open.
    if (isRefused || link.linkId == 0) Game().UI.clearNotesUI();
    if (isRefused) return;

    InFront::get().open([&link] {
        // The first group that knows the id follows it and the rest are skipped. The notice
        // appears only if none does.
        if (followHeroLink(link) || followShopLink(link) || followFeatureLink(link) || followActivityLink(link)) return;
        TipsController::get().showTips(CommonText::kNotAvailable);
    });
}
