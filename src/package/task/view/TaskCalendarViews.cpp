/*
 * Draws the week as seven lines, Monday to Sunday, and opens the details of a tapped activity. For
 * each line the activities come from `TaskCalendarRules`, which is given the open functions and
 * the weekday of the arena season's start. They share the width of the line, and a day without any
 * shows one cell that says so. The detail view leads on to the activity once its function and link
 * are both open.
 */
#include "package/task/view/TaskCalendarViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/link/LinkController.h"
#include "package/task/TaskScreens.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoActivity{614433}, kNothingToShow{614432};
constexpr std::array kDayNames{TextId{614425}, TextId{614426}, TextId{614427}, TextId{614428},
                               TextId{614429}, TextId{614430}, TextId{614431}};
/// Of each cell in a line with that many.
constexpr std::array<double, 5> kCellWidths{502, 249, 162, 121, 99};
constexpr Color kToday{0xa5, 0x4d, 0x22}, kOtherDay{0x74, 0x61, 0x52};

using Activities = std::vector<ConfigRow<TaskCalendarCfg>>;

int weekDayOf(Timestamp time) {
    return TimeUtil::getTimeYMDHM(time).weekDay;
}

Activities activitiesOf(int weekDay) {
    // Without a begin time the rules get no start day, rather than a made-up one.
    const std::optional<Timestamp> season = ArenaController::get().getModel().getBeginTime();
    return TaskCalendarRules::getActivities(
        weekDay, [](int funcId) { return FuncOpenController::get().isFuncOpen(funcId); },
        season ? std::optional(weekDayOf(*season)) : std::nullopt);
}

void setText(const Ref<Label>& label, std::string_view text, Color color) {
    label->setText(text);
    label->setTextColor(color);
}

void showCell(Widget& cell, const ConfigRow<TaskCalendarCfg>& activity, Color color) {
    setText(cell.find<Label>("lbl_content"), lang(activity ? activity->name : kNoActivity), color);
    // The handler holds its own copy of the row, since the list it came from is gone once
    // `showDay` returns. An empty row stands for a day without activities.
    cell.setClickHandler(detached([activity] {
        if (!activity) return TipsController::get().showTips(kNothingToShow);
        Game().UI.openUI(UI::TaskCalendarDetailView, activity);
    }));
}

void showDay(Widget& line, int weekDay, Timestamp now) {
    const int today = weekDayOf(now);
    const Color color = weekDay == today ? kToday : kOtherDay;
    line.find("img_selected")->setVisible(weekDay == today);
    // The date is counted from today. On a Wednesday (3), Monday's line (1) shows now minus two
    // days and Sunday's (7) now plus four.
    setText(line.find<Label>("lbl_date"), TimeUtil::getMDByTime11(now + (weekDay - today) * TimeUtil::kDay), color);
    setText(line.find<Label>("lbl_week"), lang(kDayNames.at(weekDay - 1)), color);

    const Activities activities = activitiesOf(weekDay);
    const auto cells = line.findNumbered("wt_content");
    // At least one cell stays for the empty notice, and activities beyond the last cell are not
    // shown. With five cells, no activity gives one of width 502 and three give three of 162. The
    // layout needs one to five cells, or the clamp or the width lookup fails.
    const std::size_t shown = std::clamp<std::size_t>(activities.size(), 1, cells.size());
    for (std::size_t place = 0; place < cells.size(); ++place) {
        cells[place]->setVisible(place < shown);
        cells[place]->setWidth(kCellWidths.at(shown - 1));
        if (place < shown) showCell(*cells[place], atOr(activities, place), color);
    }
    line.find("lv_content")->restack();
}

}  // namespace

void TaskCalendarView::active() {
    // Read once for the whole page, so that the seven lines agree on which day is today.
    const Timestamp now = serverTime();
    find<List>("pgv_act")->setRows(static_cast<int>(kDayNames.size()),
                                   [now](Widget& line, int index) { showDay(line, index + 1, now); });
}

void TaskCalendarDetailView::active(const ConfigRow<TaskCalendarCfg>& activity) {
    find<Label>("lbl_time")->setText(lang(activity->time_text));
    find<RichLabel>("rlbl_desc")->setText(lang(activity->state_text));
    find("img_icon")->setPicture(fmt::format("png/task/{}.png", activity->icon));
    showAwards(find("pgv_award"), activity->awards);
    onClick("btn_goto", [this, activity] {
        // Both checks come before the battle scene is closed, so a closed function or locked link
        // leaves the fight and this view as they are.
        if (!FuncOpenController::get().isFuncOpen(activity->module_id, true) ||
            LinkController::get().isLocked(activity->jump, true))
            return;
        BattleController::get().closeBattleScene();
        LinkController::get().openView(activity->jump);
        close();
    });
}
