/*
 * Draws the chart page from one stored packet, `_chart`. The info packet replaces it whole, while
 * the answers to activating and claiming patch one field each, and all three then redraw the page.
 * Taps only send requests or open other screens, so a changed state shows when its answer arrives.
 * The last target is drawn apart as the grand award, and the others fill the row of boxes.
 */
#include "package/activity/collection/view/ActivityArtifactManualView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/activity/view/GrandAward.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactTables.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/bag/BagEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/ProgressBar.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kMessage{603230}, kTooFew{603245};
/// The activity with a background of its own.
constexpr int kSpecialChart = 629;
// Goes to reqBattleVideo() from the power button, the same for each activity.
constexpr auto kPowerBattle = "1001-1-14-1938139";

}  // namespace

HallLook ActivityArtifactManualView::getLook() const {
    // The two pictures differ in file type as well as in name, so the path helper is chosen along
    // with the name.
    return {.background = getActivityId() == kSpecialChart ? PathUtil::getPngPath("txt_cn_action_ArtifactManual_629")
                                                           : PathUtil::getJpgPath("txt_cn_action_ArtifactManual")};
}

void ActivityArtifactManualView::bindAllEvents() {
    onClick("btn_active", &ActivityArtifactManualView::activate);
    onClick("btn_power", [] { BattleController::get().reqBattleVideo(BattleId(kPowerBattle)); });
    // Reads the item when tapped, so it follows the chart last received. A value captured here
    // would stay as it was at binding.
    onClick("btn_add", [this] { openSourcesOf({_chart.tid}); });
    onClick("imgBigAward", [this] {
        // back() needs at least one target, and the list is empty until a chart has come.
        if (_chart.targetList.empty()) return;
        const ArtifactChartTarget& target = _chart.targetList.back();
        // An award that is ready is claimed at once. One that is out of reach or already claimed
        // only has its contents shown.
        target.state == CanGet ? claim(target.id) : ask(target.id);
    });
}

void ActivityArtifactManualView::addAllGlobalEventHandler() {
    hear(Event::EventArtifactManualInit, &ActivityArtifactManualView::onChart);
    hear(Event::EventArtifactManualMagicActive, &ActivityArtifactManualView::onActivated);
    hear(Event::EventArtifactManualGetAward, &ActivityArtifactManualView::onClaimed);
    hear(Event::EventArtifactManualAwardDetail, [](const SC_YUNYING_ARTIFACT_CHART_AWARD_DETAIL& detail) {
        Game().UI.openUI(UI::WishAwardView, {PropsController::createBaseItemVos(detail.awards)});
    });
    // The collected total `historyNum` comes only with the info packet, so a bag change that
    // touches the item needs a new request and not just a redraw.
    addGlobalEventHandler(Event::bagUpdate, [this](const BagChange& change) {
        if (change.touches(_chart.tid)) requestData();
    });
}

void ActivityArtifactManualView::setUp() {
    for (const char* button : {"btn_active", "btn_add"}) needsData(find(button));
    find<Label>("rlab_msg")->setText(lang(CommonText::kAlignCenter, lang(kMessage)));
    // Both marks depend on the chart, so they stay hidden until redraw() decides.
    for (const char* mark : {"img_own", "imgDonw"}) find(mark)->setVisible(false);
}

void ActivityArtifactManualView::deactive() {
    // The member is cleared before the figure is destroyed, so a second call finds null and does
    // nothing.
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

void ActivityArtifactManualView::onChart(const SC_YUNYING_ARTIFACT_CHART_INFO& chart) {
    _chart = chart;
    redraw();
}

void ActivityArtifactManualView::onActivated(const SC_YUNYING_ARTIFACT_CHART_ACTIVE& answer) {
    // Must come before the assignment below: the award view opens only on the change from inactive
    // to active, and a repeated answer does not open it again.
    if (!_chart.isActive && answer.isActive) ArtifactController::get().onOpenArtifactMagicAwardView(_chart.magicId);
    _chart.isActive = answer.isActive;
    redraw();
}

void ActivityArtifactManualView::onClaimed(const SC_YUNYING_ARTIFACT_CHART_GET_AWARD& answer) {
    // An id that is not in the chart changes nothing.
    if (auto* target = findBy(_chart.targetList, &ArtifactChartTarget::id, answer.targetId))
        target->state = answer.state;
    redraw();
}

void ActivityArtifactManualView::redraw() {
    showForm();
    _held = createHeldItem(find("btn_item"), _chart.tid, detached(&openTipsOf));
    find("btn_active")->setVisible(!_chart.isActive);
    find("img_own")->setVisible(_chart.isActive);
    // The same limit that activate() checks: with 30 needed, 29 held leaves the mark off and 30
    // lights it.
    UIUtil::setRedDocVisible(find("btn_active"), Holdings::count(_chart.tid) >= _chart.num);
    showBoxes();
}

void ActivityArtifactManualView::showForm() {
    // The old figure goes first, so a magic id without a config leaves the model empty and not
    // with the form before.
    if (_figure) std::exchange(_figure, nullptr)->destroy();
    if (const auto form = ConfigManager::getArtifactMagicCfg(_chart.magicId))
        _figure = addTreasureFigure(*find("img_model"), form->effect, _chart.isActive);
}

void ActivityArtifactManualView::showBoxes() {
    // A copy, because the grand award is popped off below. `_chart` must keep the full list for
    // the next redraw and for the tap on the grand award.
    std::vector<ArtifactChartTarget> boxes = _chart.targetList;
    const auto isReached = [this](const ArtifactChartTarget& target) { return target.value <= _chart.historyNum; };
    find<Label>("lab_pro")->setText(_chart.historyNum);
    // The bar counts targets and not items: with targets at 10, 20 and 50 and 25 collected, it
    // stands at 2 of 3. It is set before the pop below, so the grand award counts too.
    find<ProgressBar>("pb_liveness")
        ->setProgress(static_cast<double>(std::ranges::count_if(boxes, isReached)), static_cast<double>(boxes.size()));
    find("imgBigAward")->setVisible(!boxes.empty());
    if (!boxes.empty()) {
        showGrandAward(*find("imgBigAward"), *find("imgEff"), boxes.back().state);
        find("imgDonw")->setVisible(boxes.back().state == Got);
        // The number is the largest value in the list, while the state is that of the last entry.
        // They belong to the same target as long as the values ascend.
        find<Label>("lab_big")->setText(std::ranges::max(boxes, {}, &ArtifactChartTarget::value).value);
        boxes.pop_back();
    }
    find<List>("pgv_award_box")->setItems(boxes, [this](Widget& row, const ArtifactChartTarget& target, int index) {
        fillBox(row, target, index);
    });
}

void ActivityArtifactManualView::fillBox(Widget& row, const ArtifactChartTarget& target, int index) {
    row.find<Label>("lbl_award_num")->setText(target.value);
    // Copies both ids and not `this`, so the claim does not depend on the page. The look handler
    // below does use the page and is therefore wrapped in whileAlive().
    const auto request = [activityId = getActivityId(), id = target.id] {
        ActivityController::get().reqActivityYunyingAward(activityId, id);
    };
    _chests->show(row.find("btn_award_anim"), getRisingChest(index),
                  {.state = target.state, .onClaim = detached(request), .onLook = whileAlive([this, id = target.id] {
                                                                            ask(id);
                                                                        })});
}

void ActivityArtifactManualView::activate() const {
    // With too few items the player gets a tip and no request is sent.
    if (Holdings::count(_chart.tid) < _chart.num) return TipsController::get().showTips(kTooFew);
    ActivityCollectionController::get().reqArtifactChartActive(getActivityId());
}

void ActivityArtifactManualView::ask(int targetId) const {
    ActivityCollectionController::get().reqArtifactChartAwardDetail(getActivityId(), targetId);
}
