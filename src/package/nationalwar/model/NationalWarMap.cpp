/*
 * Answers what the map asks: what a city is worth, whose it is, and whether it can be attacked or
 * entered. Each answer joins the season's configuration, where city n is entry n - 1, with the
 * state in `_cities` and `_events`. Attack, move and siege all rest on `isOnMySide`, which takes
 * in the player's server and its allies. Siege and moves also need an open way, which `getPath`
 * looks for. Nothing here changes the model.
 */
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/model/NationalWarRoutes.h"

// The cities, and who may go where.

const std::vector<NationalCityCfg>& NationalWarModel::getCityCfgList() const {
    // Static, so that the returned reference stays valid when there is no season.
    static const std::vector<NationalCityCfg> none;
    const auto season = getSeasonCfg();
    return season ? season->city_list : none;
}

const NationalCityCfg& NationalWarModel::getCityCfg(int cityId) const {
    static const NationalCityCfg none;
    // Ids start at 1 and the list at 0: city 5 is entry 4.
    const NationalCityCfg* city = tryAt(getCityCfgList(), cityId - 1);
    return city ? *city : none;
}

std::string NationalWarModel::getCityProfit(int cityId) const {
    const NationalCityCfg& city = getCityCfg(cityId);
    return city.profit ? lang(city.profit, city.integral, city.value) : "";
}

std::string NationalWarModel::getCityAttr(int cityId) const {
    const NationalCityCfg& city = getCityCfg(cityId);
    return city.des ? lang(city.des) : "";
}

const NationalWarCityVo* NationalWarModel::findCity(int cityId) const {
    return findValue(_cities, cityId);
}

bool NationalWarModel::getIsFull(const NationalWarCityVo& city) const {
    // A city without a configuration has a limit of 0 and so counts as full.
    return city.player_num >= getCityCfg(city.id).num_limit;
}

std::vector<NationalWarCityVo> NationalWarModel::getServerCityList() const {
    return filtered(valuesOf(_cities), [this](const auto& city) { return getCityCfg(city.id).isCapital(); });
}

const NationalWarCityVo* NationalWarModel::getServerCity(int serverId) const {
    for (const auto& [id, city] : _cities)
        if (city.server_id == serverId && getCityCfg(id).isCapital()) return &city;
    return nullptr;
}

std::vector<NationalWarCityVo> NationalWarModel::getCityListByServerId(int serverId) const {
    return filtered(valuesOf(_cities), [&](const NationalWarCityVo& city) {
        return city.server_id == serverId && !getCityCfg(city.id).isCapital();
    });
}

bool NationalWarModel::getIsMyCity(int cityId) const {
    const NationalWarCityVo* city = findCity(cityId);
    return city && city->server_id == _myServerId;
}

bool NationalWarModel::getIsMyUnionCity(int cityId) const {
    const NationalWarCityVo* city = findCity(cityId);
    const NationalWarServerVo* own = getMyServerVo();
    // The player's own server's list decides, not that of the city's owner.
    return city && own && contains(own->union_list, city->server_id);
}

int NationalWarModel::getFlag(int cityId) const {
    const NationalWarCityVo* city = findCity(cityId);
    // A server that is missing from the order of the last stage also gives 0.
    return city && city->server_id != 0 ? getServerIndex(city->server_id) : 0;
}

bool NationalWarModel::isTarget(int cityId) const {
    return findCity(cityId) && !isOnMySide(cityId) && !getCityCfg(cityId).isCapital();
}

bool NationalWarModel::getIsCanAttack(int cityId) const {
    // One bordering city of the player's side is enough, wherever he stands. This holds before the
    // war opens, too; only its end rules it out.
    return !getIsEnd() && isTarget(cityId) &&
           std::ranges::any_of(getCityCfg(cityId).near, [this](int near) { return isOnMySide(near); });
}

bool NationalWarModel::getIsICanAttack(int cityId) const {
    // Stricter than `getIsCanAttack`: the war must be open and the player must stand in a
    // bordering city.
    return getIsOpening() && isTarget(cityId) && contains(getCityCfg(cityId).near, _myCityId);
}

bool NationalWarModel::getIsCanTransfer(int cityId) const {
    const NationalWarCityVo* city = findCity(cityId);
    if (!getIsOpening() || !city || cityId == _myCityId) return false;
    // Of the capitals only his own server's is open to him; an ally's is not, although it is on
    // his side.
    if (getCityCfg(cityId).isCapital() && city->server_id != _myServerId) return false;
    // Both cities must be cut off, or neither, so nobody moves into or out of a siege even where a
    // way exists. A city that is no longer on his side counts as not besieged.
    return isOnMySide(cityId) && getIsBesieged(_myCityId) == getIsBesieged(cityId) && !getGotoPath(cityId).empty();
}

bool NationalWarModel::getIsBesieged(int cityId) const {
    if (!isOnMySide(cityId) || getCityCfg(cityId).isCapital()) return false;
    // `isOnMySide` has found the city already, so this cannot be null.
    const int owner = findCity(cityId)->server_id;
    // An owner without a capital leaves its cities besieged, even if an ally still has one.
    if (!getServerCity(owner)) return true;
    std::vector<int> refuges{owner};
    if (const NationalWarServerVo* server = getServerVo(owner)) appendAll(refuges, server->union_list);
    return std::ranges::none_of(refuges, [&](int serverId) {
        const NationalWarCityVo* capital = getServerCity(serverId);
        // `getPath` is also empty when both ends are the same, but a capital has returned above,
        // so empty means that there is no way.
        return capital && !getPath(cityId, capital->id).empty();
    });
}

std::vector<int> NationalWarModel::getPath(int from, int to) const {
    // Passage is judged by the player's side, whoever owns the two ends.
    return findCityRoute(getCityCfgList(), from, to, [this](int cityId) { return isOnMySide(cityId); });
}

const NationalWarEventCityVo* NationalWarModel::getEventCityVo(int cityId) const {
    return findValue(_events, cityId);
}

std::vector<NationalWarEventCityVo> NationalWarModel::getEventCityList() const {
    // Events that have run out stay in `_events` and are left out here.
    return filtered(valuesOf(_events), [](const NationalWarEventCityVo& event) { return !event.getIsEnd(); });
}

bool NationalWarModel::getIsShopEventCity(int cityId) const {
    const NationalWarEventCityVo* event = getEventCityVo(cityId);
    return event && event->getIsShop() && !event->getIsEnd();
}

const NationalWarEventCityVo* NationalWarModel::getRandomShopEvent() const {
    const NationalWarEventCityVo* found = nullptr;
    for (const auto& [cityId, event] : _events) {
        if (!getIsShopEventCity(cityId)) continue;
        // His own server's shop ends the search; otherwise the one with the lowest city id is
        // kept. With shops in city 3 of another server and in his city 7, the result is 7. The
        // pointer leads into `_events` and is lost when a new season clears it.
        if (getIsMyCity(cityId)) return &event;
        if (!found) found = &event;
    }
    return found;
}
