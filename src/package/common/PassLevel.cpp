/*
 * Fills the level rows, the progress bar and the purchase offer of a pass from plain data, keeping
 * nothing between calls. For a row, showPassLevel picks one of two layouts by whether the level
 * has a note, then passes the free and the paid side in turn to showSide, which fills the award
 * list and marks each cell.
 */
#include "package/common/PassLevel.h"

#include "core/GameMode.h"
#include "core/UIEffect.h"
#include "core/config/Lang.h"
#include "package/common/AwardRow.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr auto kGlow = "E24151_QM";

void showGlow(Widget& cell, bool isShown) {
    if (isShown)
        Game().UIEffect.addSpineRo(cell, kGlow, {.action = "action1", .loop = true, .scale = 0.9});
    else
        Game().UIEffect.removeSpine(cell, kGlow);
}

void showSide(const Widget& area, const PassSide& side, bool isReached) {
    const auto awards = area.find<List>("lv1");
    awards->setVisible(!side.awards.empty());
    awards->setItems(
        side.awards,
        [isLocked = side.isLocked, isClaimable = side.isClaimable](Widget& cell, const Ref<ItemVo>& award) {
            PropItem::createItem(cell.find("wt_prop"), award, {.fit = true});
            cell.find("img_lock")->setVisible(isLocked);
            // Called for false too, so that a cell filled before loses a glow that it no longer
            // earns.
            showGlow(cell, isClaimable);
        },
        ScrollPosition::Reset);
    area.find("img_itemGetedBg")->setVisible(isReached);
    // A claimed side without awards gets no stamp, as there is nothing for it to stand on.
    area.find("sc_state")->setVisible(side.isClaimed && !side.awards.empty());
}

}  // namespace

void showPassLevel(const Widget& row, const PassLevel& level) {
    row.find<Label>("lab_lv")->setText(level.caption);
    row.find("img_lvGeted")->setVisible(level.isReached);

    const bool isLast = !level.note.empty();
    const Ref<Widget> usual = row.find("wt_usual"), last = row.find("wt_last");
    usual->setVisible(!isLast);
    last->setVisible(isLast);
    if (isLast) last->find<Label>("rlab_des")->setText(level.note);

    // Both layouts hold parts of the same names, so the search has to start in the shown one, or
    // it could fill the hidden twin.
    const Widget& sides = isLast ? *last : *usual;
    const Ref<Widget> free = sides.find("wt_item1"), paid = sides.find("wt_item2");
    // A free side without awards gets no reached background even on a reached level; the picture
    // for an empty side is shown there.
    showSide(*free, level.free, level.isReached && !level.free.awards.empty());
    showSide(*paid, level.paid, level.isReached);
    free->find("img_itemEmpty")->setVisible(level.free.awards.empty());
    paid->find("img_itemEmpty")->setVisible(false);
    free->find("img_unlockTip")->setVisible(false);
    paid->find("img_unlockTip")->setVisible(level.isOffered);
}

void showPassProgress(const Widget& head, int level, Amount points, Amount needed) {
    head.find<Label>("blab_totalLv")->setText(level);
    head.find<ProgressBar>("pb_exp")->setProgress(static_cast<double>(points), static_cast<double>(needed));
    head.find<Label>("lab_barTxt")->setText(fmt::format("{}/{}", points, needed));
}

void showPassOffer(const Widget& dialog, const ItemVos& awards, double price) {
    constexpr TextId kPrice{48027};
    showAwards(dialog.find("lv_awawdList"), awards);
    dialog.find<Label>("rlab_price")->setText(lang(kPrice, price));
    dialog.find("wt_price")->restack(Fit::Ancestors);
}
