/*
 * Shows the guild's log by day, either the common one or one of the kinds the boxes stand for.
 * choose() sets the kind and calls refresh(), which flattens the model's days into `_lines`;
 * addRows() then uses them up from the front, a batch per frame. `_lines` therefore holds what is
 * still to be drawn, not the whole log.
 */
#include "package/guild/view/GuildLogView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/model/GuildModel.h"

namespace {

/// More than fit the screen. A log of hundreds of entries gets its other rows in the following frames.
constexpr std::size_t kRowsPerFrame = 24;
constexpr double kRowSpace = 13;

// The boxes must stand in the order of the enum from WAR on: box 0 is WAR, box 1 the value after
// it.
GUILD_LOG_TYPE typeOf(int box) {
    return GUILD_LOG_TYPE{static_cast<int>(GUILD_LOG_TYPE::WAR) + box};
}

}  // namespace

void GuildLogView::bindAllEvents() {
    for (int box = 0; box < std::ssize(_kinds); ++box)
        bindEvent(_kinds[box], WidgetEvent::ValueChanged,
                  [this, box] { choose(_kinds[box]->isChecked() ? typeOf(box) : GUILD_LOG_TYPE::COMMON); });
    onClick("btn_details", [this] { GuildController::get().openGuildLogCheckMemberView(_type); });
}

void GuildLogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildLogList, &GuildLogView::refresh);
}

void GuildLogView::active() {
    GuildController::get().getModel().setGuildLogRed(false);
    choose(_type);
}

void GuildLogView::choose(GUILD_LOG_TYPE type) {
    _type = type;
    // Each box has its own type, so at most one stays checked.
    for (int box = 0; box < std::ssize(_kinds); ++box) _kinds[box]->setChecked(type == typeOf(box));
    find("btn_details")->setVisible(type != GUILD_LOG_TYPE::COMMON);
    find("wt_log")->restack();
    refresh();
}

void GuildLogView::refresh() {
    _lines.clear();
    for (const GuildModel::LogDay& day : GuildController::get().getModel().getGuildLogListByType(_type)) {
        // A line without text is the heading of a day; addRows() tells the two apart by that.
        _lines.push_back({day.day});
        for (const GuildLogVo& entry : day.entries) _lines.push_back({entry.time, entry.getLogContentStr()});
    }
    showEmptyNotice(*_rows, _lines.empty());
    _rows->removeAllItems();
    addRows();
    _rows->jumpToTop();
}

// Headings count as rows too: 60 lines take three calls, with 24, 24 and 12. A call left over from
// an earlier refresh does no harm to the order, as it takes the next lines or, if there are none,
// adds nothing.
void GuildLogView::addRows() {
    const std::size_t count = std::min(kRowsPerFrame, _lines.size());
    for (std::size_t index = 0; index < count; ++index) {
        const auto& [time, text] = _lines[index];
        if (!text) {
            _rows->addItem("lab_day").as<Label>()->setText(TimeUtil::getRemainTime8(time));
            continue;
        }
        const Ref<Widget> row = _rows->addItem("wt_entry");
        row->find<Label>("lab_time")->setText(TimeUtil::getRemainTime9(time));
        const auto content = row->find<RichLabel>("rlab_text");
        content->setText(*text);
        // The text wraps, so its height is known after it has been set.
        row->setHeight(content->getHeight() + kRowSpace);
    }
    _rows->restack();
    // The drawn lines go before the next call, which again starts at index 0.
    _lines.erase(_lines.begin(), _lines.begin() + static_cast<std::ptrdiff_t>(count));
    if (!_lines.empty()) refreshSoon(0, &GuildLogView::addRows);
}
