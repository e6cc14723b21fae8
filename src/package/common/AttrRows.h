#pragma once

#include <functional>
#include <string_view>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// Fills a row that has "lab_value", and "img_icon" and "lab_name" if it wants them, as "ui/attrRow.ui" does.
void showAttrRow(Widget& row, int attr, std::string_view value);
/// The same for "ui/attrGainRow.ui", whose arrow only shows with a gain.
void showAttrRow(Widget& row, int attr, std::string_view value, std::string_view gain);

/// Fills "wt_attr1", "wt_attr2" and so on of a panel such as "ui/attrSlots.ui", and hides those left over.
void showAttrSlots(Widget& panel, const AttrValues& attrs,
                   const std::function<std::string(const AttrValue&)>& valueText);
