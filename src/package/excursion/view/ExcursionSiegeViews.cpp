/*
 * Shows one city with its progress and the buttons to start, end or resume its siege, and in a
 * second window the awards of its boxes. active() keeps the floor in _floor for the button
 * handlers. Which siege is running is not stored here but read from the model again at a click on
 * start.
 */
#include "package/excursion/view/ExcursionSiegeViews.h"

#include "core/mvc/ViewKit.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/model/vo/ExcursionFloorVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kAskToLeaveSiege{542021}, kEnd{542023}, kBegin{542024};
/// The names of the next ones follow it.
constexpr TextId kFirstCity{542008};

}  // namespace

void ExcursionSiegeView::bindAllEvents() {
    onClick("btn_box", [this] { ExcursionController::get().openAwardView(_floor); });
    onClick("btn_start", &ExcursionSiegeView::start);
    onClick("btn_continue", &ExcursionSiegeView::goOn);
}

void ExcursionSiegeView::active(const ExcursionFloorArgs& args) {
    _floor = args.floor;
    const ExcursionModel& model = ExcursionController::get().getModel();
    find("img_city")->setPicture(fmt::format("icons/excursion/city_b_{}.jpg", _floor));
    if (const auto city = ConfigManager::getExcursionCfg(_floor)) {
        find<Label>("lab_title")->setText(lang(city->name));
        find<Label>("lab_des")->setText(lang(city->des));
    }
    if (const Ref<ExcursionFloorVo> progress = model.getFloorVo(_floor)) {
        const int got = progress->getBoxGotNum(), total = progress->getBoxTotalNum();
        find<ProgressBar>("pb_boxes")->setProgress(got, total);
        find<Label>("lab_boxes")->setText(fmt::format("{}/{}", got, total));
    }
    const bool isDoing = model.getDoingFloor() == _floor;
    find<Button>("btn_start")->setText(lang(isDoing ? kEnd : kBegin));
    find("btn_continue")->setVisible(isDoing);
    find("wt_buttons")->restack();
}

void ExcursionSiegeView::start() {
    const int doing = ExcursionController::get().getModel().getDoingFloor();
    // There are three cases: with no siege running the button enters this floor, with this floor's
    // own siege running it ends it, and with another floor's it asks first and enters only on
    // confirmation.
    if (doing != 0 && doing != _floor) {
        // City names have consecutive text ids, so floor 3 gives 542008 + 3 - 1 = 542010.
        const std::string question = lang(kAskToLeaveSiege, lang(TextId{kFirstCity.value + _floor - 1}));
        return TipsController::get().openCustomTipsMessageView(question, bind([this, floor = _floor] {
                                                                   ExcursionController::get().reqExcursionSiege(
                                                                       floor, ExcursionSiege::Enter);
                                                                   close();
                                                               }));
    }
    ExcursionController::get().reqExcursionSiege(_floor, doing == 0 ? ExcursionSiege::Enter : ExcursionSiege::End);
    close();
}

void ExcursionSiegeView::goOn() {
    ExcursionController& excursions = ExcursionController::get();
    close();
    // Without grid data the scene is not opened from here; entering is requested instead. With the
    // scene already open, closing this window is enough, as when it was opened from the scene's
    // own menu button.
    if (!excursions.getModel().hasGridInfo()) return excursions.reqExcursionSiege(_floor, ExcursionSiege::Enter);
    if (Game().UI.getIsOpenUI(UI::ExcursionSceneView)) return;
    excursions.closeView();
    excursions.openSceneView(_floor);
}

void ExcursionAwardView::active(const ExcursionFloorArgs& args) {
    const auto city = ConfigManager::getExcursionCfg(args.floor);
    // A floor without a config row gets an empty list.
    find<List>("pgv_awards")
        ->setItems(city ? ExcursionRules::getBoxAwards(*city) : ItemCounts{}, [](Widget& cell, const ItemCount& award) {
            PropItem::createItem(refOf(cell), award, {.fit = true});
        });
}
