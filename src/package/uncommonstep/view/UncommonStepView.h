/*
 * Declares a full-screen view that holds two page parts and a tab strip, and keeps the chosen page
 * apart from the visible panel because one page waits for the server before it shows.
 */
#pragma once

#include "package/common/TabStrip.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class KingPage;
class SeasonPage;

/// The home of the ranked seasons: the regular season on one page, the king tier on the other.
class UncommonStepView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonstep.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const UncommonStepArgs& args);

private:
    using MATCH_TYPE = UncommonStepDefine::MATCH_TYPE;

    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void choosePage(MATCH_TYPE page);
    void drawPage();
    void showPanel(MATCH_TYPE page);
    void onSeasonData();
    void onKingInfo();
    void showBanner();
    void showRedDots();

    Ref<TabStrip> _tabs = TabStrip::create({find("btn_tabItem_1"), find("btn_tabItem_2")});
    MATCH_TYPE _page = MATCH_TYPE::CONVENTION, _shownPanel = MATCH_TYPE::CONVENTION;
    // Both parts are empty until bindAllEvents makes them.
    Ref<SeasonPage> _season;
    Ref<KingPage> _king;
    // 0 means that the timer of the king page has not been started in this opening.
    Timer::Handle _clock = 0;
};
