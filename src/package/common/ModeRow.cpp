/*
 * Fills one row of a hub from the entry of a mode and replaces what the row showed and did before.
 */
#include "package/common/ModeRow.h"

#include "base/Ranges.h"
#include "core/utils/ScreenAdapter.h"
#include "package/common/AwardRow.h"
#include "package/common/Countdown.h"
#include "platform/qx/RichLabel.h"

namespace {

constexpr Vec2 kRedDotOffset{-30, -25};

}  // namespace

void showMode(Widget& row, const ModeEntry& mode) {
    row.find("img_bg")->setPicture(mode.picture);
    row.find<Label>("lbl_desc")->setText(mode.description);
    showAwards(row.find("wt_opened"), mode.awards);

    const auto notice = row.find<RichLabel>("rlbl_open_condition");
    // A countdown from an earlier filling could write over the new notice, so it ends first. A
    // caller that wants one has to start it after this call.
    stopCountdown(notice);
    notice->setText(mode.lockNotice.value_or(""));
    row.find("wt_not_open")->setVisible(mode.lockNotice.has_value());

    // The offset grows with the interface: at a scale of 2 it is -60, -50.
    const BadgeOptions corner{.offset = kRedDotOffset * ScreenAdapter::get().UIScale};
    UIUtil::setRedDocVisible(refOf(row), mode.hasRedDot, mode.redDotPlace.value_or(corner));
    row.setClickHandler(detached([onTap = mode.onTap] { onTap(); }));
}
