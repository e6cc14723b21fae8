/*
 * Fills two popups that share one layout, one for a task of the square and one for the box of a
 * line. The task popup opens empty, asks for the detail and is filled by onDetail when the answer
 * comes. The box popup is handed its detail on opening and asks for nothing. Both write progress
 * and awards through showContent.
 */
#include "package/activity/board/view/LineLinePopups.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/link/LinkController.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Each around the names of cells.
constexpr TextId kTaskTitle{603201}, kBoxTasks{603212};
constexpr TextId kBoxTitle{603211}, kTaskProgress{603197}, kTaskAwards{603198}, kBoxProgress{603199},
    kBoxAwards{603200};
// The order matters: the entry at index 0 names cell 1.
constexpr TextId kCells[] = {TextId{603202}, TextId{603203}, TextId{603204}, TextId{603205}, TextId{603206},
                             TextId{603207}, TextId{603208}, TextId{603209}, TextId{603210}};

// Cells count from 1, so cell 9 takes the last entry; a number without an entry, such as 10, gives
// an empty name.
std::string nameOfCell(int cell) {
    const TextId* name = tryAt(kCells, cell - 1);
    return name ? lang(*name) : "";
}

// Does not limit the progress itself. The callers cap it at the total, so 12 out of 10 is shown as
// 10 out of 10.
void showContent(const BaseView& view, Amount done, Amount total, const ItemCounts& awards) {
    view.find<Label>("lab_progress")->setText(lang(CommonText::kFraction, done, total));
    view.find<ProgressBar>("pb_progress")->setProgress(static_cast<double>(done), static_cast<double>(total));
    showAwards(view.find("lv_award"), awards);
}

}  // namespace

void ActivityLineLineDetailView::bindAllEvents() {
    onClick("btn_ok", &ActivityLineLineDetailView::goThere);
    onClick("btn_cancel", &ActivityLineLineDetailView::close);
}

void ActivityLineLineDetailView::addAllGlobalEventHandler() {
    hear(Event::EventSoulArrayTaskDetail, &ActivityLineLineDetailView::onDetail);
}

void ActivityLineLineDetailView::active(const LineLineTaskArgs& args) {
    setActivityId(args.activityId);
    find<Label>("lab_title")->setText(lang(kTaskTitle, nameOfCell(args.cell)));
    find<Label>("lab_subTitle1")->setText(lang(kTaskProgress));
    find<Label>("lab_subTitle2")->setText(lang(kTaskAwards));
    find<RichLabel>("rlab_tips")->setText("");
    // Clears what an earlier task may have left, until the answer arrives.
    showContent(*this, 0, 0, {});
    // goThere reads the first jump of the detail, so the button stays off until onDetail has seen
    // one.
    setWidgetEnabled(find("btn_ok"), false);
    ActivityBoardController::get().reqSoulArrayTaskDetail(args.activityId, args.taskId);
}

void ActivityLineLineDetailView::onDetail(const SC_SOUL_ARRAY_TASK_DETAIL& detail) {
    _detail = detail;
    showContent(*this, std::min(detail.curProgress, detail.maxProgress), detail.maxProgress, detail.itemList);
    find<RichLabel>("rlab_tips")->setText(lang(detail.name, detail.maxProgress));
    // Only an unfinished task offers the way to it. Otherwise the button says OK and merely closes
    // the popup.
    const bool isOpen = detail.state == ITEM_AWARD_STATE::NotGet;
    find<Button>("btn_ok")->setText(lang(isOpen ? CommonText::kGo : CommonText::kOk));
    // Keeps goThere from taking the front of an empty list.
    setWidgetEnabled(find("btn_ok"), !detail.jumpList.empty());
}

void ActivityLineLineDetailView::goThere() {
    // Relies on onDetail enabling the button only when there is a jump.
    if (_detail.state == ITEM_AWARD_STATE::NotGet) LinkController::get().openView(_detail.jumpList.front().type);
    close();
}

void ActivityLineLineBoxDetailView::bindAllEvents() {
    onClick("btn_ok", &ActivityLineLineBoxDetailView::close);
    onClick("btn_cancel", &ActivityLineLineBoxDetailView::close);
}

void ActivityLineLineBoxDetailView::active(const SC_SOUL_ARRAY_AWARD_DETAIL& detail) {
    constexpr auto kSeparator = "、";
    find<Label>("lab_title")->setText(lang(kBoxTitle));
    find<Label>("lab_subTitle1")->setText(lang(kBoxProgress));
    find<Label>("lab_subTitle2")->setText(lang(kBoxAwards));
    // The detail lists the cells of the line, so their number is the total: for cells 1, 2 and 3
    // the progress runs up to 3.
    const auto total = static_cast<int>(detail.number.size());
    showContent(*this, std::min(detail.progress, total), total, detail.itemList);
    // Turns the cell numbers into their names, in the order given, and joins them for the
    // sentence.
    const std::string names = fmt::format("{}", fmt::join(mapped(detail.number, &nameOfCell), reworded(kSeparator)));
    find<RichLabel>("rlab_tips")->setText(lang(kBoxTasks, names));
}
