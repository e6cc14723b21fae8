/*
 * Small helpers without state write given values into the widgets of shared layouts, or build a
 * player's name with his server's zone before it.
 */
#include "package/uncommonstep/view/SeasonParts.h"

#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StatePicture.h"

void showSeries(const Widget& series, const std::vector<SeriesMatch>& matches, bool greysDefeats) {
    series.find<List>("lv_series")->setItems(matches, [greysDefeats](Widget& mark, SeriesMatch match) {
        // The order of these values is the order of the picture's states in the layout.
        enum { kWon, kLost, kNone };
        const bool isWon = match == SeriesMatch::Won, isPlayed = match != SeriesMatch::Awaited;
        mark.find<StatePicture>("simg_result")->setState(isWon ? kWon : isPlayed ? kLost : kNone);
        mark.find("img_arrow")->setVisible(isPlayed);
        // A match still awaited has its arrow hidden, so the grey only ever shows on a defeat, and
        // only if the caller wants it.
        mark.find("img_arrow")->setGray(!isWon && greysDefeats);
    });
}

// The upper limit of the first bar comes from the dan, while that of the reserve arrives with the
// computed values.
void showSeasonBars(const Widget& bars, const DanCfg& dan, const DanRules::SeasonBars& values) {
    bars.find<ProgressBar>("pb1")->setProgress(values.value, dan.dan_exp);
    bars.find<ProgressBar>("pb2")->setProgress(values.buffer, values.bufferMax);
    bars.find<Label>("lab_pbValue")->setText(values.label);
}

std::string nameInSeason(int serverId, const std::string& name) {
    return LoginController::get().getModel().getServerZone(serverId, {.asText = true}) + name;
}
