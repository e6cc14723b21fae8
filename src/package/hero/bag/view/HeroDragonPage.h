#pragma once

#include "package/common/ViewPart.h"

class HeroCompassTab;
class HeroDragonTab;

/// The dragon's page. One tab has the compass that seeks dragon balls, the other the dragon that carries them.
class HeroDragonPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// They stand above the page.
    void bindTabs(const Ref<Widget>& tabs);

    /// 1 is the compass, which also comes first, and 2 the dragon.
    void setTab(std::optional<int> tab) { _tab = tab == 2 ? Tab::Dragon : Tab::Compass; }
    void refresh();
    /// The next gain of the search is a large one.
    void onSpedUp();
    /// Another page takes its place.
    void hide();
    void deactive();

private:
    enum class Tab { Compass, Dragon };

    void chooseTab(Tab tab);

    Tab _tab = Tab::Compass;
    Ref<Widget> _compassButton, _dragonButton;
    Ref<HeroCompassTab> _compass;
    Ref<HeroDragonTab> _dragon;
};
