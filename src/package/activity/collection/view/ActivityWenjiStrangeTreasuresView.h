/*
 * Declares a page whose state is the last login packet and the picks not yet sent. The packet's
 * flag closes the choice, and the drawing methods work from these two fields.
 */
#pragma once

#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

/// The player chooses some of the awards for logging in, once and for all.
class ActivityWenjiStrangeTreasuresView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityWenjiStrangeTreasures.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    TimeLeftLine getTimeLeftLine() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_WENJI_LOGIN_INFO& info);
    void onAnswer(const SC_WENJI_SELECT_LOGIN_AWARD& answer);
    void showChoice();
    void fill(Widget& row, const WenjiLoginAward& award);
    void pick(int awardId);
    void confirm();
    // False for a fresh _info too, until a packet or a successful answer sets the flag.
    bool hasChosen() const { return _info.flag != 0; }

    Ref<List> _awards = find<List>("pgv_awards");
    // Not a plain copy of the packet: redraw replaces a selectNum of 0, and onAnswer sets the flag
    // and the award states.
    SC_WENJI_LOGIN_INFO _info;
    /// In the order of the taps.
    std::vector<int> _picked;
};
