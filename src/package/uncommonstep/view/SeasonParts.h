#pragma once

#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"
#include "platform/qx/Fwd.h"

// What several screens of the ranked seasons show.

/// Fills "ui/seasonSeries.ui": a mark for each match of a promotion series.
void showSeries(const Widget& series, const std::vector<SeriesMatch>& matches, bool greysDefeats = true);

/// Fills "ui/seasonBars.ui": the experience of a dan, and the reserve beneath it.
void showSeasonBars(const Widget& bars, const DanCfg& dan, const DanRules::SeasonBars& values);

/// "S12 Name", also for players of the own server.
std::string nameInSeason(int serverId, const std::string& name);
