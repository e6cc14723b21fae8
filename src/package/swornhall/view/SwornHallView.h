#pragma once

#include "package/common/TabStrip.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class PeachGardenPage;
class SwornLeaders;
class SwornLevelPage;
class SwornSeatsPage;

/// The sworn hall, with a page for its seats, one for the peach garden, and one for its own level.
class SwornHallView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/swornHall.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const SwornHallArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    bool mayTurnTo(SwornHallPage page) const;
    void chooseType(SwornHallPage page);
    void refreshLevel();
    void openRules() const;

    /// The next level is asked for at the end of its effect, or when the hall closes before.
    void playLevelUp();
    void sendLevelUp();

    void checkGuide();
    void pointAtLevelPage();
    void pointAtLevelButton();

    SwornHallPage _curType = SwornHallPage::Sowrn;
    bool _isOpening = false;
    bool _isBreakEffect = false;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<SwornLeaders> _leaders;
    Ref<SwornSeatsPage> _seatsPage;
    Ref<SwornLevelPage> _levelPage;
    Ref<PeachGardenPage> _gardenPage;
};
