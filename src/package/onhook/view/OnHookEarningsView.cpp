/*
 * Shows the idle time, the current stage's awards and an animated figure, all read once on
 * opening. The figure is created in active() and destroyed in deactive(), so it lasts for one
 * opening. The button closes this view before it fires the event that leads on.
 */
#include "package/onhook/view/OnHookEarningsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/beauty/BeautyTables.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"

namespace {

constexpr TextId kIdleTime{607801};
constexpr int kCompanionId = 1;
/// The beauties' skeletons have their origin far from the figure.
constexpr Vec2 kCompanionPosition{-300, 1800};

}  // namespace

void OnHookEarningsView::bindAllEvents() {
    onClick("btn_go", [this] {
        close();
        fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
    });
}

void OnHookEarningsView::active() {
    const OnHookModel& model = OnHookController::get().getModel();
    // The model counts idle time in minutes, which are converted before formatting.
    find<Label>("lab_time")
        ->setText(lang(kIdleTime, TimeUtil::getHMSByTime(model.getOnHookTime() * TimeUtil::kMinute)));
    if (const auto stage = model.getCurLevelCfgVo()) showAwards(find("pgv_drops"), stage->getAwardList());
    if (const auto beauty = ConfigManager::getBeautyCfg(kCompanionId))
        _companion = addSpineToNode(*find("wt_figure"), beauty->model, {.position = kCompanionPosition});
}

void OnHookEarningsView::deactive() {
    // The reference is cleared before destroy() runs. There is none if the figure's configuration
    // was not found.
    if (_companion) std::exchange(_companion, nullptr)->destroy();
}
