/*
 * Fills the damage award screen and the shop screen of the boss. The first pairs the player's best
 * damage with the configured targets, and the second hands its work to a shared goods page.
 */
#include "package/crossboss/view/CrossBossAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/DamageTargets.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"

namespace {

constexpr TextId kShop{608011};

}  // namespace

void CrossBossHurtAwardView::active(const CrossBossArgs& args) {
    const Amount best = CrossBossController::get().getModel().getMyMaxHurtByBossId(args.bossId);
    find<Label>("blbl_max_hurt")->setText(Common::getMoneyUnit2(best));
    const auto row = ConfigManager::getCrossBossHurtAwardCfg(args.bossId);
    // Stays empty for a boss without an award row, and the list is still set up from it.
    std::vector<DamageTarget> targets;
    if (row)
        for (const auto& [hurt, awards] : row->awards) targets.push_back({hurt, awards});
    showDamageTargets(find<List>("pgv_award"), targets, best, {.showsEmptyRest = true});
}

void CrossBossShopView::active() {
    find<Label>("lab_title")->setText(lang(kShop));
    _goods->open(SHOP_TYPE::CrossBoss);
}
