/*
 * Writes large damages in two units and fills a list of damage targets. The sizes of the units
 * come from `Common::getMoneyUnits`, so the same damage can split differently where those differ.
 * `showDamageTargets` first finds the reached target, then lets each row compare its index with
 * it.
 */
#include "package/common/DamageTargets.h"

#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "package/common/AwardRow.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

namespace {

/// Around a whole number of the larger or of the smaller unit.
constexpr TextId kHundredMillions{53121}, kTenThousands{53120};
constexpr Amount kHundredMillion = 100'000'000, kTenThousand = 10'000;

// With units of 100,000,000 and 10,000, a damage of 250,000,000 gives 2 and 5000, and 50,000 gives
// only 5. For 200,000,000 the second part is 0 and hidden, unless `showsEmptyRest` is set. Without
// a large part the second one stays visible, so that a damage of 0 still shows a number.
void showDamage(const Widget& row, Amount damage, bool showsEmptyRest) {
    const Common::MoneyUnits units = Common::getMoneyUnits();
    const Amount large = damage / units.large, rest = damage % units.large / units.small;
    const bool hasRest = large == 0 || damage % units.large != 0 || (showsEmptyRest && units.large == kHundredMillion);
    for (const std::string_view part : {"blbl_hurt1", "img_unit1"}) row.find(part)->setVisible(large > 0);
    for (const std::string_view part : {"blbl_hurt2", "img_unit2"}) row.find(part)->setVisible(hasRest);
    row.find<Label>("blbl_hurt1")->setText(large);
    row.find<Label>("blbl_hurt2")->setText(rest);
    // Comes after the texts and visibilities, which decide how much room the parts take.
    row.find("wt_hurt")->restack();
}

}  // namespace

std::string shortDamage(Amount damage) {
    const Common::MoneyUnits units = Common::getMoneyUnits();
    if (damage >= kHundredMillion) return lang(kHundredMillions, damage / units.large);
    if (damage >= kTenThousand) return lang(kTenThousands, damage / units.small);
    return toText(damage);
}

void showDamageTargets(const Ref<List>& list, const std::vector<DamageTarget>& targets, Amount damage,
                       const DamageTargetOptions& options) {
    // Stays -1 when even the first target is out of reach: no row is marked then, and the list
    // scrolls to the top. For targets of 100, 200 and 300, a damage of 250 gives index 1.
    int reached = -1;
    for (int index = 0; index < std::ssize(targets); ++index)
        if (targets[index].damage <= damage) reached = index;

    // Holds copies of the options and the index, so rows can be filled after the caller's
    // arguments are gone.
    list->setItems(targets, [options, reached](Widget& row, const DamageTarget& target, int index) {
        row.find("img_bg")->setVisible(index % 2 == 0);
        row.find("img_cur_hurt")->setVisible(index == reached);
        showDamage(row, target.damage, options.showsEmptyRest);
        showAwards(row.find("pgv_item"), target.awards);
        row.find("wt_target")->restack();
        if (options.onFill) options.onFill(row, index);
    });
    list->scrollToItem(std::max(reached, 0));
}
