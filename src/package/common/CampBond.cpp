/*
 * Counts the heroes of a line-up by camp, looks the resulting set of camps up in
 * `Formation_Type_Data`, and draws the match on a badge. `updateFormationEff` calls
 * `calculateFormateType` and derives the icon, the counts, the glow and the tap from its result.
 * Without a match the badge gets a fallback icon, no counts and no glow.
 */
#include "package/common/CampBond.h"

#include "base/Ranges.h"
#include "core/utils/PathUtil.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationDefine.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"

namespace {

constexpr std::size_t kAllCamps = 5;
constexpr std::size_t kShownCounts = 3;
constexpr int kNoBondIcon = 1000;
constexpr double kGlowSeconds = 0.8;

void showCount(Widget& holder, int count) {
    holder.setVisible(count > 0);
    if (count > 0) holder.find<Label>("lab_num")->setText(std::to_string(count));
}

void showCounts(Widget& badge, const std::vector<int>& counts) {
    showCount(*badge.find("img_top"), atOr(counts, 0));
    // Two counts, such as 3 and 2, fill the top and this one. With three, the second and third go
    // to the pair below instead, and this one stays hidden.
    showCount(*badge.find("img_down"), counts.size() == 2 ? counts[1] : 0);
    const Ref<Widget> pair = badge.findOptional("wt_doubleDown");
    if (!pair) return;
    pair->setVisible(counts.size() == kShownCounts);
    showCount(*pair->find("img_downLeft"), atOr(counts, 1));
    showCount(*pair->find("img_downRight"), atOr(counts, 2));
}

void showGlow(Widget& glow, bool isOn) {
    // A badge can be filled again while it glows, so the old endless action has to end before
    // another starts.
    glow.stopAllActions();
    glow.setVisible(isOn);
    if (isOn) glow.runAction(act::repeatForever(act::sequence(act::fadeIn(kGlowSeconds), act::fadeOut(kGlowSeconds))));
}

}  // namespace

std::optional<CampBond> calculateFormateType(const HeroList& heroes) {
    std::map<CAMP, int> byCamp;
    for (const Ref<HeroVo>& hero : heroes)
        if (!hero->getIsAlternate()) ++byCamp[hero->getCamp()];
    // Below five camps, a camp with a single hero drops out unless it is `GOD` or `DEVIL`: three
    // `WU`, one `WEI` and one `GOD` leave `WU` and `GOD`. With all five present, single heroes
    // count.
    if (byCamp.size() < kAllCamps)
        std::erase_if(byCamp, [](const auto& entry) {
            return entry.second < 2 && entry.first != CAMP::GOD && entry.first != CAMP::DEVIL;
        });

    const std::vector<CAMP> camps = keysOf(byCamp);
    for (int type = 1; const auto& combination : FormationDefine::Formation_Type_Data) {
        // The comparison goes place by place, and the map yields its camps in ascending enum
        // order, so the table has to list them in that order too.
        if (std::ranges::equal(combination.list(), camps)) {
            std::vector<int> counts = valuesOf(byCamp);
            std::ranges::sort(counts, std::greater{});
            return CampBond{type, subTable(counts, 1, kShownCounts)};
        }
        ++type;
    }
    return std::nullopt;
}

void updateFormationEff(Widget& badge, const HeroList& heroes, CampBondLook look) {
    const std::optional<CampBond> bond = calculateFormateType(heroes);
    // `type` counts from 1 and the table from 0.
    const int icon = bond ? at(FormationDefine::Formation_Type_Data, bond->type - 1).icon : kNoBondIcon;
    badge.find("img_icon")->setPicture(PathUtil::getCampicon(icon));
    const bool hasCounts = bond && bond->type != FormationDefine::Formation_Type_Five_Elements;
    showCounts(badge, hasCounts ? bond->counts : std::vector<int>());
    showGlow(*badge.find("img_eff"), bond && look.glows);

    badge.setTouchEnabled(look.isClickable);
    if (!look.isClickable) return;
    // Runs before the handler is set, so that a badge filled again does not keep the earlier
    // heroes.
    badge.removeAllEvents();
    // Without the substitutes, who lose their mark when the roster is filled anew.
    badge.setClickHandler(detached([counted = filtered(heroes, std::not_fn(&HeroVo::getIsAlternate))] {
        FormationController::get().openFormationEffectView(counted);
    }));
}
