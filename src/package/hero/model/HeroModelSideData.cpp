/*
 * Clears the hero side data in two separate scopes and combines red dots of the parts. Seen dots,
 * totems and prayers take part in both scopes, but reset and clearData drop different state in
 * them, so neither call replaces the other.
 */
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/hero/model/HeroModel.h"

void HeroModel::resetSideData() {
    _fusion.reset();
    _catalogue.reset();
    _recycling.reset();
    _viceLibrary.reset();
    _seenDots.reset();
    _totems.reset();
    _prayers.reset();
    _figures.reset();
}

void HeroModel::clearData() {
    _seenDots.clearData();
    _totems.clearData();
    _prayers.clearData();
    _dragonVein.clearData();
}

bool HeroModel::checkIsShowMainUIRed() const {
    const HeroList lineUp = FormationController::get().getModel().getHeroVoListByFormationType();
    return std::ranges::any_of(lineUp, &HeroVo::checkIsShowHeroBagRed) || _holies.checkIsShowHolyRed();
}

// Either source is enough; the catalogue is asked only when the handbook has no award.
bool HeroModel::isBookTabRed() const {
    return _handbook.hasCollectAward() || _catalogue.isShowCatalogueRed();
}
