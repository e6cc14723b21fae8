#pragma once

#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxScreens.h"
#include "package/activity/view/ActivityScreen.h"

/// What tells the magic box and the advance log apart, besides their layouts.
struct MagicBoxLook {
    int activityId = 0;
    std::string_view background;
    TextId help;
    /// Whether the item's picture keeps its own size.
    bool isIconNatural = false;
};

/// Tasks that bring an item, and awards for how many the player has and for topping up.
class ActivityMagicBoxView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/magic_box.ui";
    using ActivityScreen::ActivityScreen;
    void active();

private:
    virtual const MagicBoxLook& getLook() const;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_MAGIC_BOX_INFO& info);
    void fillTask(Widget& row, const ActivityProgressVo& task);
    void showRecharge();
    void showLevel();
    void openRewards(MagicBoxAwards type);
    const ActivityGoals& getAwards(MagicBoxAwards type) const;
    void claimAward(MagicBoxAwards type, int id) const;

    SC_MAGIC_BOX_INFO _info;
    MagicBoxAwards _openedAwards = MagicBoxAwards::Level;
};

class ActivityAdvanceLogView : public ActivityMagicBoxView {
public:
    static constexpr auto UI_FILENAME = "ui/advance_log.ui";
    using ActivityMagicBoxView::ActivityMagicBoxView;

private:
    const MagicBoxLook& getLook() const override;
};
