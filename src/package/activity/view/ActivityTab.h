#pragma once

#include <string>
#include <string_view>

#include "platform/qx/Fwd.h"

/// Fills a tab of "ui/activityTab.ui". A `TabStrip` takes it as its template, with this in `onFill`.
void showActivityTab(const Widget& tab, std::string_view name, const std::string& icon);
