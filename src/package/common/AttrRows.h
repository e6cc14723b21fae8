#pragma once

#include <string_view>

#include "platform/qx/Fwd.h"

/// Fills a row that has "lab_value", and "img_icon" and "lab_name" if it wants them, as "ui/attrRow.ui" does.
void showAttrRow(Widget& row, int attr, std::string_view value);
