#pragma once

#include "core/mvc/BaseModel.h"
#include "package/hero/bag/model/HeroCatalogue.h"
#include "package/hero/bag/model/HeroFigures.h"
#include "package/hero/bag/model/HeroHandbook.h"
#include "package/hero/bag/model/HeroHolies.h"

/// What collects heroes, or grows them by camp.
class HeroBagModel : public BaseModel {
public:
    /// With a fresh roster. Handbook and holies stay until their own full lists come.
    void reset() {
        _catalogue.reset();
        _figures.reset();
    }

    HeroHandbook& getHandbook() { return _handbook; }
    const HeroHandbook& getHandbook() const { return _handbook; }
    HeroCatalogue& getCatalogue() { return _catalogue; }
    const HeroCatalogue& getCatalogue() const { return _catalogue; }
    HeroHolies& getHolies() { return _holies; }
    const HeroHolies& getHolies() const { return _holies; }
    HeroFigures& getFigures() { return _figures; }
    const HeroFigures& getFigures() const { return _figures; }

    bool isBookTabRed() const { return _handbook.hasCollectAward() || _catalogue.isShowCatalogueRed(); }

private:
    HeroHandbook _handbook;
    HeroCatalogue _catalogue;
    HeroHolies _holies;
    HeroFigures _figures;
};
