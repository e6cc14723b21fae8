/*
 * Shows awards as item cells, either as rows of a `List` or as numbered children of another
 * container. The overloads for counts and kinds turn their input into items and end in the one
 * that takes `ItemVos`, where `showAward` sets up each cell with its tap, its gray look and its
 * tag.
 */
#include "package/common/AwardRow.h"

#include "base/Ranges.h"
#include "core/utils/UIUtil.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/List.h"

namespace {

constexpr int kShownStar = 10;
constexpr Vec2 kLockOffset{-14, -14}, kFirstOffset{-44, -6};

void showAward(const Ref<Widget>& holder, const Ref<ItemVo>& award, const AwardRowOptions& options) {
    // `lockedItem` is tested by itself first, so that its default, which means none, matches no
    // award.
    const bool isLocked = options.isLocked || (options.lockedItem && award->getTID() == options.lockedItem);
    PropItemOptions look{.isShowTips = options.isShowTips, .fit = true};
    // The award that stands for a hero gets its own tap, which opens the hero's view at
    // `kShownStar` stars.
    if (options.heroAward && award->getTID() == options.heroAward->itemTid)
        look.onTap = detached([heroTid = options.heroAward->heroTid] {
            HeroController::get().openHeroView(make<HeroDemoVo>(heroTid, kShownStar));
        });
    PropItem cell = PropItem::createItem(holder, award, look);
    cell.setSwallowTouches(true);  // whatever a tap on the row does, one on the award only tells what it is
    cell.setGrayEnabled(options.isGray);
    // The mark of a first victory takes precedence over the lock. In the other case `isLocked` is
    // passed on even when false, so that a reused holder is told to drop its lock.
    if (options.isFirst)
        UIUtil::setCustomTagVisible(holder, true, "award_first", kFirstOffset);
    else
        UIUtil::setCustomTagVisible(holder, isLocked, "award_lock", kLockOffset);
}

}  // namespace

void showAwards(const Ref<Widget>& container, const ItemCounts& awards, const AwardRowOptions& options) {
    showAwards(container, PropsController::createBaseItemVos(awards), options);
}

void showAwards(const Ref<Widget>& container, const ItemVos& awards, const AwardRowOptions& options) {
    if (const auto list = container.as<List>()) {
        // `options` is captured by value, because the list may call this after the function has
        // returned.
        const auto fill = [options](Widget& row, const Ref<ItemVo>& award) { showAward(refOf(row), award, options); };
        return list->setItems(awards, fill, ScrollPosition::Reset);
    }
    const double side = options.cellSize.value_or(container->getHeight());
    // Hiding all children first lets cells from an earlier call be reused by name: after five
    // awards, a call with three shows "icon1" to "icon3" and leaves the other two hidden.
    for (const Ref<Node>& holder : container->getChildren()) holder->setVisible(false);
    for (std::size_t index = 0; index < awards.size(); ++index) {
        const auto holder = container->getOrCreateChild(fmt::format("icon{}", index + 1));
        holder->setVisible(true);
        holder->setSize(side, side);
        showAward(holder, awards[index], options);
    }
    // This comes last, when the visibility and the size of the cells are settled.
    container->restack();
}

void showAwards(const Ref<Widget>& container, const std::vector<ItemTid>& kinds) {
    // The kinds have no amounts, so each is shown with a count of 1.
    showAwards(container, mapped(kinds, [](ItemTid tid) { return ItemCount{tid, 1}; }));
}
