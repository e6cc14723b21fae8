#pragma once

#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/RequestMark.h"
#include "package/common/ViewPart.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"

/// Takes a great hero back in stars. What comes back shows first; only then can the player agree to it.
class StarBackPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// An empty id chooses nobody.
    void choose(const HeroId& heroId);
    void redraw();
    void onPreview(const SC_HERO_BACK_PREVIEW& preview);
    /// Takes everything off the screen that moves.
    void clear() { _figure.destroy(); }

private:
    void openChooser();
    void askForPreview();
    void showHero(const HeroVo& hero);
    void showPlaceholder();
    void showPreview();
    void starBack();

    HeroId _heroId;
    /// Whose preview is under way. The answer does not say.
    HeroId _askedId;
    RequestMark _asking;
    /// The chosen hero's, once it has come.
    std::optional<SC_HERO_BACK_PREVIEW> _preview;
    Amount _cost = 0;
    HeroFigure _figure;
    Ref<CostSlot> _held, _price;
};
