#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RequestMark.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/view/TeamTerms.h"
#include "platform/qx/EditBox.h"

// The dialogs in which a team is founded and led.

/// Sends a change of the team, and stays open until the server has agreed to it.
class TeamChangeDialog : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void bindFrameEvents() override;
    virtual void confirm() = 0;
    /// Greys the button while the server decides; false while it does.
    bool beginRequest() { return _request.begin(find("btn_ok")); }
    void onResult(int result);

private:
    RequestMark _request{*this};
};

class TeamArenaCreateView : public TeamChangeDialog {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_create.ui";
    using TeamChangeDialog::TeamChangeDialog;

private:
    void addAllGlobalEventHandler() override;
    void confirm() override;

    Ref<EditBox> _name = find<EditBox>("hedit_name");
    Ref<TeamTerms> _terms = makePart<TeamTerms>(find("wt_terms"));
};

class TeamArenaChangeNameView : public TeamChangeDialog {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_change_name.ui";
    using TeamChangeDialog::TeamChangeDialog;

private:
    void addAllGlobalEventHandler() override;
    void confirm() override;

    Ref<EditBox> _name = find<EditBox>("hedit_name");
};

class TeamArenaChangeConditionView : public TeamChangeDialog {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_change_condition.ui";
    using TeamChangeDialog::TeamChangeDialog;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void confirm() override;

    Ref<TeamTerms> _terms = makePart<TeamTerms>(find("wt_terms"));
};

class TeamArenaKickView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_kick.ui";
    using BaseView::BaseView;
    void active(const TeamArenaPlayerInfoVo& member);

private:
    void bindAllEvents() override;

    PlayerId _member;
};
