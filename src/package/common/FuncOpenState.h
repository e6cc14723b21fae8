#pragma once

#include <string_view>

#include "base/Ref.h"
#include "platform/qx/Fwd.h"

/// Shows the entrance to a feature as open or, as the feature's row asks, greyed or hidden. While the feature is closed
/// and `showCondition` is set, the label, which may be null, shows `text` or else the unlock condition.
void updateFuncOpenState(Widget& entrance, const Ref<Label>& conditionLabel, int funcId, bool showCondition = true,
                         std::string_view text = {});
/// The same with the entrance's own "lab_func" as the label.
void updateFuncOpenState2(Widget& entrance, int funcId, bool showCondition = true, std::string_view text = {});
