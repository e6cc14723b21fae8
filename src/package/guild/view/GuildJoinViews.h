/*
 * Declares the dialog for players without a guild and its three pages. GuildRowsPage holds what
 * the list and the search share: a page passes new guilds to setGuilds(), and showGuilds() draws
 * what the page's arrange() makes of them. The founding page has no rows and derives from
 * TabPageView directly.
 */
#pragma once

#include "package/guild/GuildScreens.h"
#include "package/guild/model/vo/GuildVo.h"
#include "package/guild/view/GuildTerms.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

/// What a player without a guild sees: the guilds, and a way to found one. It closes with his joining; until then the
/// bottom bar leads away from it.
class GuildNotMainView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    void addAllGlobalEventHandler() override;
    std::vector<Tab> getTabList() override;
    double getHeight() const override { return 830; }
    bool getIsShowCloseBtn() const override { return false; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};

/// A page with guilds to apply to.
class GuildRowsPage : public TabPageView {
public:
    using TabPageView::TabPageView;

protected:
    // Pages that override addAllGlobalEventHandler() still get the handler registered here.
    void addFrameEventHandlers() override;
    void setGuilds(const std::vector<GuildVo>& guilds);
    /// Those of the guilds that show, in their order.
    virtual std::vector<GuildVo> arrange(std::vector<GuildVo> guilds) const { return guilds; }
    // Draws the stored guilds again without a request. The default keeps the scroll position,
    // which suits a change in one row.
    void showGuilds(ScrollPosition position = ScrollPosition::Keep);

private:
    void onApplied(const GuildId& id);

    // All guilds as received, before arrange(). onApplied() changes their state here, so it also
    // reaches a guild the filter hides.
    std::vector<GuildVo> _guilds;
};

// Asks for the guilds each time it becomes active and shows them by level, the highest first.
class GuildListView : public GuildRowsPage {
public:
    static constexpr auto UI_FILENAME = "ui/guildList.ui";
    using GuildRowsPage::GuildRowsPage;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    std::vector<GuildVo> arrange(std::vector<GuildVo> guilds) const override;

    Ref<Checkbox> _notFull = find<Checkbox>("cb_notFull");
};

// Shows nothing until the player searches, and keeps the order of the answer, as it doesn't
// override arrange().
class GuildSearchView : public GuildRowsPage {
public:
    static constexpr auto UI_FILENAME = "ui/guildSearch.ui";
    using GuildRowsPage::GuildRowsPage;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void search();

    Ref<EditBox> _name = find<EditBox>("hedit_search");
    Ref<StateContainer> _content = find<StateContainer>("sc_content");
};

// Its fields are set up once in setUp(), so active() has nothing to do.
class GuildCreateView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/guildCreate.ui";
    using TabPageView::TabPageView;
    void active() {}

private:
    void bindAllEvents() override;
    void setUp() override;
    void create();

    Ref<GuildTerms> _terms = makePart<GuildTerms>(find("wt_terms"));
    Ref<EditBox> _declaration = find<EditBox>("hedit_declaration");
};
