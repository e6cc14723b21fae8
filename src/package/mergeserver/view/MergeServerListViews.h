/*
 * Declares the list screens of the merge battle. The overview stands on its own and is fed by a
 * global event, while the ranking, log and defence record inherit their flow from the guild war
 * screens and override hooks for layout, requests and line content.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/guild/war/view/GuildWarListViews.h"
#include "package/guild/war/view/GuildWarRecordViews.h"
#include "package/mergeserver/MergeServerScreens.h"

/// How far each server has come in linking with its partner, and what the first ones win.
class MergeServerOvervview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeprogress.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showPage(int tab);
    void showServers(const SC_GET_MERGE_BATTLE_LINK_RANK& packet);

    // Built while the view is being constructed, which works because the BaseView part, and with
    // it find, is ready before the members.
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// The players by their score in the battle.
class MergeServerRankView : public GuildWarRankView {
public:
    static constexpr auto UI_FILENAME = "ui/merge_server_rank.ui";
    using GuildWarRankView::GuildWarRankView;
    void active(const SC_GET_MERGE_BATTLE_RANK& packet);

private:
    // Adds heads with levels to the podium.
    void showBest(const std::vector<RankedPlayer>& players) override;
};

class MergeServerLogView : public GuildWarLogView {
public:
    using GuildWarLogView::GuildWarLogView;

private:
    void setUp() override;
    void requestLog(GuildWarLogType type) override;
};

class MergeServerDefRecrodView : public GuildWarRecordView {
public:
    using GuildWarRecordView::GuildWarRecordView;

private:
    void setUp() override;
    TextId getEmptyNotice() const override;
    // Takes the inherited line and blanks its note.
    RecordLine toLine(const GuildWarDefence& record) const override;
};
