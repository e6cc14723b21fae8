#pragma once

#include "package/common/TabStrip.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class JZArenaChallengePage;
class JZArenaHonourPage;

/// The arena: a page to fight on, and one that honours the best of the last season.
class JZArenaView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    enum Page { kChallenges, kHonours };

    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void choosePage(int page);
    void showPage();
    void slideInHonours();
    void refreshRedDots();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<JZArenaChallengePage> _challenges;
    Ref<JZArenaHonourPage> _honours;
};
