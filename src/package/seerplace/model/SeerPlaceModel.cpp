#include "package/seerplace/model/SeerPlaceModel.h"

#include "package/seerplace/SeerPlaceTables.h"

void SeerPlaceModel::resetData() {
    _changeHeroId = {};
    _changeResultTid = 0;
}

std::optional<Amount> SeerPlaceModel::getChangeHeroPrice(CAMP camp, int star) const {
    const auto row = ConfigManager::getHeroChangeCfg().findIf(
        [&](const HeroChangeCfg& price) { return price.id == camp && price.star == star; });
    if (!row) return std::nullopt;
    return row->expend;
}
