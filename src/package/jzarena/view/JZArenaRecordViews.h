/*
 * Declares the list of matches and the screen for the battles of one match. The detail screen
 * splits its work into virtual steps, from the request through the filter on the answer to the
 * drawing, so a derived screen can replace one step and keep the others.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/video/VideoEvents.h"

class VideoVo;

/// The player's matches, in two lists.
class JZArenaRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_record.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void showMatches(const std::vector<VideoVsRecord>& matches);
    void fillRow(Widget& row, const VideoVsRecord& match);
    void chooseList(int tab);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// The battles of one match. Screens of other modes derive from it and say which records are theirs.
class JZArenaRecordDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_video_detail.ui";
    using BaseView::BaseView;
    void active(const JZArenaRecordDetailArgs& args);

protected:
    void addAllGlobalEventHandler() override;
    void setUp() override;

    // Compared with the type of each incoming answer. A derived screen that asks for other records
    // must override this too, or the base handler drops its answers.
    virtual TeamVideoFunType getFunType() const { return TeamVideoFunType::Jz; }
    // Called by active once the view has been emptied. It returns nothing; the battles arrive
    // through onDataListHandler.
    virtual void reqDetails(const JZArenaRecordDetailArgs& match);
    virtual void onDataListHandler(const TeamVideoList& answer);
    virtual void refreshView(const std::vector<Ref<VideoVo>>& battles);
};
