/*
 * Lists the cities with their progress and opens the siege window for one that is unlocked.
 * active() clears the red point flag and redraws; the same redraw follows a floor update event,
 * and fillCity() works out each row anew from the model. The list has one more row than there are
 * floors, which closes it with a hint.
 */
#include "package/excursion/view/ExcursionView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/common/Figures.h"
#include "package/common/ScreenPlacement.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/model/vo/ExcursionFloorVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kLocked{542020}, kMoreToCome{542022};
constexpr int kClosingPicture = 9999;
constexpr auto kBattle = "E10025_QM";

std::string getCityPicture(int floor) {
    return fmt::format("icons/excursion/city_m_{}.png", floor);
}

}  // namespace

void ExcursionView::bindAllEvents() {
    onClick("btn_totem", [] { ExcursionController::get().openTotemView(); });
}

void ExcursionView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EXCURSION_FLOOR_INFO_UPDATE, &ExcursionView::redraw);
}

void ExcursionView::setUp() {
    startBelowNotch(*find("wt_page"), ScreenAdapter::get().notchTop);
}

void ExcursionView::active() {
    ExcursionController::get().getModel().setIsShowRedPt(false);
    redraw();
}

void ExcursionView::redraw() {
    const int count = static_cast<int>(ExcursionController::get().getModel().getFloorList().size());
    _cities->setRows(count + 1, [this](Widget& row, int index) { fillCity(row, index); });
}

void ExcursionView::fillCity(Widget& row, int index) {
    const ExcursionModel& model = ExcursionController::get().getModel();
    const Ref<ExcursionFloorVo>* progress = tryAt(model.getFloorList(), index);
    const Ref<Widget> fight = row.find("wt_fight");
    // A row may still hold what an earlier fill left, so the fight animation and the optional
    // parts are cleared before the early return for the closing row.
    fight->destroyChildren();
    for (const auto part : {"img_fighting", "img_occupied", "wt_lock", "wt_progress"})
        row.find(part)->setVisible(false);
    row.find("img_city")->setPicture(getCityPicture(progress ? index + 1 : kClosingPicture));
    if (!progress) return onClick(row, [] { TipsController::get().showTips(kMoreToCome); });

    // Floors count from 1 and rows from 0, so row 0 is floor 1.
    const int floor = index + 1, got = (*progress)->getBoxGotNum(), total = (*progress)->getBoxTotalNum();
    const bool isDoing = floor == model.getDoingFloor();
    row.find("img_fighting")->setVisible(isDoing);
    if (isDoing) addSpineToNode(*fight, kBattle, {1, fight->getSize().center()});
    row.find("img_occupied")->setVisible(!isDoing && (*progress)->hasAllBoxes());

    const auto city = ConfigManager::getExcursionCfg(floor);
    // A floor without a config row counts as locked, and its lock text is then given level 0.
    const bool isOpen = city && city->isUnlocked(OnHookController::get().getModel().getCurLevel());
    const std::string lock = lang(kLocked, city ? city->story_level : 0);
    row.find("wt_lock")->setVisible(!isOpen);
    row.find("wt_progress")->setVisible(isOpen);
    row.find<Label>("lab_lock")->setText(lock);
    row.find<ProgressBar>("pb_boxes")->setProgress(got, total);
    // Whole percent, rounded down: 3 of 8 boxes give 37%. A floor without boxes counts as 100%,
    // which also avoids a division by zero.
    row.find<Label>("lab_boxes")->setText(fmt::format("{}%", total > 0 ? got * 100 / total : 100));
    // The handler outlives this call and so holds copies; whether the city is open is as of the
    // last redraw.
    onClick(row, [floor, isOpen, lock] {
        isOpen ? ExcursionController::get().openSiegeView(floor) : TipsController::get().showTips(lock);
    });
}
