#pragma once

#include "package/common/Figures.h"
#include "package/common/GameTypes.h"
#include "package/common/ViewPart.h"

/// The leaders of the hall as they stand before it, its level, and the ways to what it brings besides.
class SwornLeaders : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// The land-strength entry appears only with an opening.
    void open();
    void refresh();
    void refreshLevels();
    void refreshScience();
    void refreshLandStrength();

    /// Plays once; the handler runs at its end.
    void playLevelUp(const Callback<>& onEnd);
    void stopLevelUp();

private:
    std::vector<Ref<HeroVo>> getLeaders() const;

    std::vector<Ref<Widget>> _places = getRoot()->findNumbered("wt_leader");
    std::vector<HeroFigure> _figures{_places.size()};
};
