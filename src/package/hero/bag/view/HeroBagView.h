#pragma once

#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

class HeroDragonPage;
class HeroHandbookPage;
class HeroHolyPage;
class HeroRosterPage;

/// The hero bag: the roster, the handbook, the holy of each camp and the dragon. The pages are parts of their own; what
/// they share is here: the camps, the grid of heroes and the dots.
class HeroBagView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/hero_bag.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HeroBagViewArgs& args);

    void refreshPanel();

private:
    /// Costly to tell, so it is kept until heroes or items change.
    struct HolyDots {
        std::optional<std::set<CAMP>> camps;
        const std::set<CAMP>& get();
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void openEffectEnd() override;
    std::string getPanelBg() const override;

    void onClickPage(HeroBagPage page);
    void chooseCamp(CAMP camp);
    void onRosterChanged();
    void onDragonChanged();
    void showHeroes(HeroList heroes);
    void onItemAdd(Widget& cell, const Ref<HeroVo>& hero);
    void openHero(const Ref<HeroVo>& hero);

    // Red dots.
    void refreshHolyRed();
    void refreshHandbookRed();
    void refreshCampRed();
    void refreshDragonRed();
    void refreshFormationRed();

    // The tutorial: HeroBagViewGuide.cpp.
    /// Once for each opening, as soon as there are heroes to point at.
    void checkGuideOnce();
    void checkGuide();
    void guideToHero(int index, const Ref<HeroVo>& hero);
    void guideToPage(HeroBagPage page);
    void guideCatalogue();

    const Ref<StateContainer>& getPageButton(HeroBagPage page) const;

    std::vector<Ref<StateContainer>> _pageButtons = findNumbered<StateContainer>("sc_btn");
    Ref<Widget> _camps = find("wt_camps");
    Ref<List> _grid = find<List>("pgv1");
    Ref<HeroRosterPage> _rosterPage;
    Ref<HeroHandbookPage> _handbookPage;
    Ref<HeroHolyPage> _holyPage;
    Ref<HeroDragonPage> _dragonPage;

    /// None until the first page has been chosen.
    std::optional<HeroBagPage> _choosePage;
    CAMP _chooseCamp = CAMP::Any;
    /// As the grid shows them; the hero screen pages through the same.
    HeroList _heroList;
    HolyDots _holyDots;
    bool _hasSlidIn = false, _hasCheckedGuide = false;
};
