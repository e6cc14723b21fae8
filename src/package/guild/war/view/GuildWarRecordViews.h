#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RecordList.h"
#include "package/common/TabStrip.h"
#include "package/guild/war/GuildWarScreens.h"

/// A member with his line-up, and the attacks made on him. Wars of other kinds derive from it.
class GuildWarRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_defend_record.ui";
    using BaseView::BaseView;
    void active(const GuildWarRecordArgs& args);

protected:
    virtual TextId getTips() const;
    /// For a member whom nobody has attacked.
    virtual TextId getEmptyNotice() const;
    virtual RecordLine toLine(const GuildWarDefence& record) const;
    void bindFrameEvents() override;
};

/// What happened in the war, to the guild or to the player. Wars of other kinds derive from it.
class GuildWarLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_log.ui";
    using BaseView::BaseView;
    /// Shows the answer to `requestLog`.
    void active(const GuildWarLogArgs& args);

protected:
    virtual void requestLog(GuildWarLogType type);
    /// In rich text.
    virtual std::string getText(const GuildWarLog& entry) const;
    void bindFrameEvents() override;

private:
    /// The tabs change with the answer. False unless the log of that type is on the screen.
    bool askForTab(GuildWarLogType type);

    GuildWarLogType _curType{};
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};
