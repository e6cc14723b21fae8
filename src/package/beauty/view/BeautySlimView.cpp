/*
 * Slims one beauty for props, by single taps or by a timer that repeats the request each half
 * second. `_run` holds that timer and decides what both buttons do. Requests do not wait for their
 * answers; a run ends when her level changes, the cost is not paid, the link was lost or the
 * button is tapped again.
 */
#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/BeautyGrowthViews.h"
#include "package/beauty/view/BeautyParts.h"
#include "platform/net/CNetWork.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kLevel{606117}, kTop{51152}, kAutomatic{606114}, kStop{606149};
constexpr double kInterval = 0.5;

}  // namespace

void BeautySlimView::bindAllEvents() {
    onClick("btn_slim", [this] {
        if (!_run) slim();
    });
    onClick("btn_auto", [this] { _run ? stopRun() : startRun(); });
}

void BeautySlimView::active(const Ref<BeautyVo>& beauty) {
    _run.reset();
    BeautyGrowthView::active(beauty);
}

void BeautySlimView::redraw() {
    const int id = _beauty->getBeautyId(), level = _beauty->getSlimLv();
    const auto row = BeautyRules::getSlim(id, level);
    if (!row) return;
    showBeautyAttrs(*find<List>("pgv_attrs"), _beauty->getSlimAttrList());
    find<Label>("lab_lv")->setText(lang(kLevel, level));

    const bool isTop = level == BeautyRules::getTopLevel(id);
    find("img_max")->setVisible(isTop);
    find("wt_operation")->setVisible(!isTop);
    // At the top level the bar gets 1 of 1 and stands full, whatever her experience. Below it, 30
    // of a max_exp of 120 fills a quarter.
    find<ProgressBar>("bar_exp")->setProgress(isTop ? 1 : _beauty->getSlimExp(), isTop ? 1 : row->max_exp);
    find<Label>("lab_exp")->setText(isTop ? lang(kTop) : fmt::format("{}/{}", _beauty->getSlimExp(), row->max_exp));
    if (!isTop) _cost->show(row->cost);
    find<Button>("btn_auto")->setText(lang(_run ? kStop : kAutomatic));
}

bool BeautySlimView::slim() {
    const int id = _beauty->getBeautyId();
    // False means that the cost was not paid, which ends a run. A level without a row sends
    // nothing, but does not count as that.
    if (!BeautyRules::getSlim(id, _beauty->getSlimLv())) return true;
    if (!_cost->pay()) return false;
    BeautyController::get().reqBeautySlim(BeautySlimKind::Props, false, id);
    return true;
}

void BeautySlimView::startRun() {
    _startLv = _beauty->getSlimLv();
    // After a lost link the bag is empty until its items have come again.
    _run = setTimer(kInterval, [this, link = CNetWork::get().getEndedLinks()] {
        // The count was captured when the run began, so a different one means that a link has
        // ended since.
        link == CNetWork::get().getEndedLinks() ? runOnce() : stopRun();
    });
    find<Button>("btn_auto")->setText(lang(kStop));
    // The first request goes out at once, but after `_run` is set: if the payment fails, stopRun()
    // needs the timer to end it.
    runOnce();
}

void BeautySlimView::runOnce() {
    // It does not wait for the answers, so the level may have risen since the last request.
    if (_beauty->getSlimLv() != _startLv || !slim()) stopRun();
}

void BeautySlimView::stopRun() {
    if (_run) killTimer(*_run);
    _run.reset();
    find<Button>("btn_auto")->setText(lang(kAutomatic));
}
