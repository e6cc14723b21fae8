/*
 * Shows values before and after a growth as rows in a panel, and works out the arrow and the gain
 * for a changed score or rank. The rows are clones of a template and stay in the panel under
 * numbered names, so that later calls find and refill them.
 */
#include "package/common/GrowthRows.h"

#include <fmt/format.h>

#include "platform/qx/Label.h"

namespace {
/// Below every rank that there is.
constexpr Amount kUnranked = 9'999'999;
}  // namespace

void showGrowth(const Ref<Widget>& panel, const std::vector<GrowthValue>& values) {
    const auto nameOf = [](std::size_t index) { return fmt::format("wt_growth{}", index + 1); };
    for (std::size_t index = 0; index < values.size(); ++index) {
        Ref<Widget> row = panel->getChild(nameOf(index));
        if (!row) {
            row = panel->find("wt_growth")->clone();
            row->setName(nameOf(index));
            panel->addChild(row);
        }
        const auto icon = row->find("img_icon");
        icon->setPicture(values[index].icon);
        icon->setVisible(!values[index].icon.empty());
        row->find<Label>("lab_before")->setText(values[index].before);
        row->find<Label>("lab_after")->setText(values[index].after);
        row->setVisible(true);
    }
    // Hides what a longer call left behind: after three values, a call with one hides wt_growth2
    // and wt_growth3 and stops at the missing wt_growth4. This relies on names without gaps.
    for (std::size_t index = values.size(); const Ref<Widget> spare = panel->getChild(nameOf(index)); ++index)
        spare->setVisible(false);
    panel->restack(Fit::Ancestors);
}

void showChangeArrow(Widget& arrow, Amount gain) {
    arrow.setVisible(gain != 0);
    arrow.setPicture(gain > 0 ? "common_1086.png" : "common_1087.png");
}

// A smaller rank is better and 0 means unranked. From 10 to 4 is a gain of 6, from 0 to 50 one of
// 9,999,949, and from 7 to 0 counts as 0.
Amount rankGain(Amount before, Amount after) {
    return after == 0 ? 0 : (before == 0 ? kUnranked : before) - after;
}
