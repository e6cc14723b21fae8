#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/video/model/vo/VideoVsRecord.h"

/// The awards of every dan: once for reaching it, and at the season's end for holding it.
class UncommonStepAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepAward.ui";
    using BaseView::BaseView;
    void active();

private:
    void showAwardsOf(ItemCounts DanCfg::*award, TextId heading);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// Recorded matches of the regular season: the player's own, and those of the best.
class UncommonStepFightRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepFightRecord.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showMatches(const std::vector<VideoVsRecord>& matches);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// The battles of one of them.
class UncommonStepfightVideoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonstepfightVedio.ui";
    using BaseView::BaseView;
    void active(const SeasonBattlesArgs& args);
};

/// The zones of a season, each with its hall of honour.
class UncommonStepZoneListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepZoneList.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showZones(const SC_GET_CFDWS_GROUP_LIST& zones);
};
