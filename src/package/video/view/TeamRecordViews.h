#pragma once

#include "core/mvc/BaseView.h"
#include "package/video/VideoScreens.h"
#include "package/video/model/vo/VideoVsRecord.h"

/// The player's matches in the team arena, each of one team against another.
class TeamArenaRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/teamArenaFightRecord.ui";
    using BaseView::BaseView;
    void active();

protected:
    void setUp() override;
    void deactive() override;
    void showMatches(const std::vector<VideoVsRecord>& matches);

    /// What a mode's matches show beside the teams' heads and power.
    virtual bool showsRanks() const { return true; }
    virtual void reqDetails(const BattleId& battleNumber) const;

private:
    void addAllGlobalEventHandler() override;
    void fillRow(Widget& row, const VideoVsRecord& match);
};

/// Those in the Beauty Battle.
class LshyTeamRecordView : public TeamArenaRecordView {
public:
    using TeamArenaRecordView::TeamArenaRecordView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    bool showsRanks() const override { return false; }
    void reqDetails(const BattleId& battleNumber) const override;
};

/// The latest battles of one match.
class TeamArenaDetailRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/teamArenaDetailRecord.ui";
    using BaseView::BaseView;
    void active(const TeamRecordDetailArgs& args);

private:
    void setUp() override;
};

class LshyTeamDetailRecordView : public TeamArenaDetailRecordView {
public:
    using TeamArenaDetailRecordView::TeamArenaDetailRecordView;
};
