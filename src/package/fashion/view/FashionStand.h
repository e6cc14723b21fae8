#pragma once

#include "package/common/Figures.h"
#include "package/common/ViewPart.h"

struct FashionCfg;

/// A hero in one of its skins, with the mark of the look, the aura of the top level, and what the skin gives. It lives
/// on "ui/fashionStand.ui".
class FashionStand : public ViewPart {
public:
    using ViewPart::ViewPart;

    /// `showsGain` adds what the next level would bring.
    void show(int heroTid, WornSkin skin, bool showsGain = false);
    void clear();

private:
    void showFigure(int modelId);
    void showAura(const FashionCfg& skin);
    void showAttrs(const FashionCfg& skin, int level, bool showsGain);

    std::string _shownRes;
    /// The aura is the skin's own, placed by its row.
    HeroFigure _figure;
};
