#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// The combination of camps that a group of heroes forms.
struct CampBond {
    /// The place in `Formation_Type_Data`, from 1.
    int type = 0;
    /// The heroes of up to three camps, most first.
    std::vector<int> counts;
    bool operator==(const CampBond&) const = default;
};

struct CampBondLook {
    bool glows = false;
    /// A tap opens the list of bonuses.
    bool isClickable = false;
};

/// Substitutes do not count.
std::optional<CampBond> calculateFormateType(const std::vector<Ref<HeroVo>>& heroes);
/// `badge` has the children of "ui/campBond.ui".
void updateFormationEff(Widget& badge, const std::vector<Ref<HeroVo>>& heroes, CampBondLook look = {});
