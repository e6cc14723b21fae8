/*
 * Declares the funds' screens; the preview takes its days as an argument.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/activity/fund/MonthFundTables.h"

SCREEN(ActivityFundView)
SCREEN(ActivityFundAwardPreview, std::vector<MonthFundDay>)
SCREEN(ActivityGrowthFundView)
