#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/video/model/VideoDefine.h"

class SkyladderModel;
struct VideoEntry;

/// The entry point of the sky ladder.
class SkyladderController : public Controller<SkyladderController, SkyladderModel> {
public:
    void openUI();
    void openShopUI();

    std::optional<FeatureState> getSkyLadderState() const;

    /// Records of the ladder, or of the peak season. `list` is 1 for the player's own and 2 for the top players'.
    void onSCReportList2(int list, const std::vector<VideoEntry>& records, TeamVideoFunType funType);
};
