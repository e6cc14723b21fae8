/*
 * Fills the level bar from the VIP model and from the table row of the level after the player's.
 * Where there is no such row, the top-level text takes over and the bar is drawn full.
 */
#include "package/vip/view/VipBar.h"

#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "package/common/CommonTexts.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPTables.h"
#include "package/vip/model/VIPModel.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Around the experience that is missing, and the level.
constexpr TextId kToNextLevel{938004};
constexpr TextId kTopLevel{938005};

}  // namespace

void showVipBar(const Widget& bar) {
    const VIPModel& vip = VIPController::get().getModel();
    const Amount exp = vip.getVipExp();
    const auto next = ConfigManager::getVIPCfg(vip.getVipLv() + 1);
    bar.find<Label>("lab_level")->setText(vip.getVipLv());
    // With 300 experience and a next level at 500, the text asks for 200 more. The floor of 0
    // covers experience that is already past the mark.
    bar.find<Label>("lab_next")
        ->setText(next ? lang(kToNextLevel, std::max<Amount>(next->exp - exp, 0), next.key()) : lang(kTopLevel));
    bar.find<Label>("lab_exp")->setText(next ? lang(CommonText::kFraction, exp, next->exp) : toText(exp));
    const auto progress = bar.find<ProgressBar>("pb_exp");
    progress->setMaxValue(next ? static_cast<double>(next->exp) : 1);
    progress->setValue(next ? static_cast<double>(exp) : 1);
}
