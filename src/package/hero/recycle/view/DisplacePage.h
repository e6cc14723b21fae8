#pragma once

#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/HeroPicker.h"
#include "package/common/ViewPart.h"
#include "package/hero/model/HeroDefine.h"

/// Turns a great hero into another: he is fed with five-star heroes of one template.
class DisplacePage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    void redraw();
    /// Chooses nobody.
    void reset();
    /// Takes everything off the screen that moves.
    void clear();

private:
    /// Null also once he has left the roster.
    Ref<HeroVo> getMainHero() const;
    void setCamp(CAMP camp);
    void setMainHero(const HeroId& heroId);
    void setFodder(const std::vector<HeroId>& heroes);
    void openFodderChooser();
    void displace();

    CAMP _camp = CAMP::Any;
    HeroId _mainId;
    std::vector<HeroId> _fodder;
    int _fodderNeeded = 0;
    HeroFigure _mainFigure, _fodderFigure;
    Ref<HeroPicker> _picker;
    Ref<CostSlot> _held, _price;
};
