#pragma once

#include "package/common/HeldItem.h"
#include "package/common/ViewPart.h"

/// Dissolves a hero into his own shards and an award.
class ResolvePage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// An empty id chooses nobody.
    void choose(const HeroId& heroId);
    void redraw();

private:
    /// Null also once he has left the roster.
    Ref<HeroVo> getHero() const;
    void openChooser();
    void resolve() const;

    HeroId _heroId;
    Ref<CostSlot> _held, _price;
};
