/*
 * Builds rich text for a cost: an icon and an amount per entry, with three spaces between entries.
 * Holdings are read while the text is built, so the line has to be built again when they change.
 */
#include "package/common/CostLine.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/PathUtil.h"
#include "package/common/Holdings.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr std::string_view kShortOnDark = "#ff6a55";

std::string costEntry(const ItemCount& cost, const CostLineOptions& options) {
    const Amount held = Holdings::count(cost.tid);
    std::string amount = PropItem::formatCount(cost.num);
    if (options.showsHeld) amount = PropItem::formatCount(held) + "/" + amount;
    // Holding exactly the cost is not short. With `showsHeld`, the whole "5/10" turns red, not
    // just the 5.
    if (held < cost.num)
        amount = ColorUtil::getColorTxt(amount, options.onDark ? kShortOnDark : ColorUtil::TINT_STR_RED);
    return itemIconMarkup(cost.tid) + amount;
}

}  // namespace

std::string costLine(const ItemCounts& cost, const CostLineOptions& options) {
    return join(mapped(cost, [&](const ItemCount& entry) { return costEntry(entry, options); }), "   ");
}

std::string itemIconPath(int tid) {
    const auto item = ConfigManager::getItemConfig(tid);
    // An item without a config uses its own id as the icon number.
    return PathUtil::getItemIconPath(item ? item->icon : tid);
}

std::string itemIconMarkup(int tid, int size) {
    return fmt::format("<image src={0} width={1} height={1} valign=center/>", itemIconPath(tid), size);
}
