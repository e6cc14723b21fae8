/*
 * Takes in what the server reports on the war, stores it and tells the screens through global
 * events. Each update method writes its fields first and fires afterwards, so that listeners read
 * the new state. `updateStage` lays the ground: it names the cities and the order of the servers,
 * and the later, smaller updates build on both. The getters work out texts, ranking and scores
 * from that state on every call. Notes are the exception, as reading one removes it.
 */
#include "package/nationalwar/model/NationalWarModel.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/nationalwar/NationalWarEvents.h"

// What the server reports; the rules of the map are in NationalWarMap.cpp.

namespace {

constexpr TextId kEnded{52058}, kNotOpen{600402}, kTimeLeft{600810}, kPerHour{606814};

}  // namespace

void NationalWarModel::updateStage(const SC_NATIONAL_WAR_STAGE& packet) {
    // Cities are known by their places, which stand for others in the next season. An event may come before the first
    // stage.
    if (packet.season != _season && !_cities.empty()) {
        // `_season` starts at 1, so a first stage of season 3 differs as well. The empty `_cities`
        // then keeps this from dropping events that have already come.
        _cities.clear();
        _events.clear();
    }
    _stage = packet.stage;
    _endTime = packet.endTime;
    _season = packet.season;
    _myServerId = packet.myServerId;
    _myCityId = packet.myCityId;
    _isSuspended = packet.isSuspended == 1;
    for (const NationalWarCityVo& city : packet.cities) _cities[city.id] = city;
    // The order is rebuilt while `_servers` is only added to, so a server that the new stage
    // leaves out is still found by id but has no place or flag.
    _serverOrder.clear();
    for (const NationalWarServerVo& server : packet.servers) {
        _servers[server.server_id] = server;
        _serverOrder.push_back(server.server_id);
    }
    // Outside the open stage no event may run on. A timestamp of 0 makes `getIsEnd` true, and each
    // city fires its own update before the general one below.
    if (!getIsOpening())
        for (const int cityId : keysOf(_events)) updateEventInfo({.id = cityId, .eventId = 1, .timestamp = 0});
    fireGlobalEvent(Event::NationalWar_UpdateInfo);
}

void NationalWarModel::updateCityList(const std::vector<NationalWarCityVo>& cities) {
    std::vector<int> updated;
    for (const NationalWarCityVo& city : cities) {
        const auto known = _cities.find(city.id);
        // Only known cities are replaced and named in the event: of the cities 4 and 9, with 4
        // alone known, it carries 4. It fires even when the list stays empty.
        if (known == _cities.end()) continue;
        known->second = city;
        updated.push_back(city.id);
    }
    fireGlobalEvent(Event::NationalWar_UpdateCityList, updated);
}

void NationalWarModel::updateServerList(const std::vector<NationalWarServerVo>& servers) {
    // A server that is new here gets no place in `_serverOrder` until the next stage, so
    // `getServerIndex` gives 0 for it and the ranking lacks it.
    for (const NationalWarServerVo& server : servers) _servers[server.server_id] = server;
    fireGlobalEvent(Event::NationalWar_UpdateServerList);
}

void NationalWarModel::updateEventInfo(const NationalWarEventCityVo& event) {
    // The event may be the one that the model holds, or go with a listener's.
    const int cityId = event.id;
    // A city holds one event at a time; a new one takes the place of the old.
    _events[cityId] = event;
    fireGlobalEvent(Event::NationalWar_UpdateEventCity, cityId);
}

void NationalWarModel::updateAttackTransCount(const SC_NATIONAL_WAR_ST& counts) {
    _counts = counts;
    fireGlobalEvent(Event::NationalWar_UpdateAttackCount);
}

void NationalWarModel::updateLastCity(int cityId) {
    _myCityId = cityId;
    fireGlobalEvent(Event::NationalWar_UpdateMyPos);
}

void NationalWarModel::updateRewardState(int state) {
    _rewardState = state;
    fireGlobalEvent(Event::NationalWar_UpdateReward);
    // `getShowRed` counts this reward, so the dot has to be worked out again.
    fireGlobalEvent(Event::NationalWar_Red);
}

std::string NationalWarModel::getEndTimeStr() const {
    if (getIsEnd()) return lang(kEnded);
    if (getIsNotOpen()) return lang(kNotOpen);
    const auto season = getSeasonCfg();
    // Only the open stage gets this far; the other two have fixed texts, whatever `_endTime` says.
    return lang(kTimeLeft, season ? season->name1 : "", getNationalTimeLeft(_endTime));
}

ConfigRow<NationalWarCfg> NationalWarModel::getSeasonCfg() const {
    return ConfigManager::getNationalWarConfig(_season);
}

NationalWarModel::SHOP_TYPE NationalWarModel::getShopId() const {
    const auto season = getSeasonCfg();
    // Between seasons the shop falls back to this one.
    return season ? season->shop : SHOP_TYPE::NationalWar;
}

std::string NationalWarModel::getAttackRecoverTimeStr() const {
    return getNationalTimeLeft(_counts.attackRecovery);
}

std::string NationalWarModel::getTransferRecoverTimeStr() const {
    return getNationalTimeLeft(_counts.moveRecovery);
}

// The servers.

std::vector<NationalWarServerVo> NationalWarModel::getServerList() const {
    // `at` finds each id, since `updateStage` enters a server in `_servers` and in the order
    // together, and nothing is removed from `_servers`.
    return mapped(_serverOrder, [this](int serverId) { return _servers.at(serverId); });
}

std::vector<NationalWarServerVo> NationalWarModel::getServerRanking() const {
    return sortedBy(getServerList(), [this](const NationalWarServerVo& server) {
        // Negated, so that larger numbers come first. At 500 points each, three cities (-500, -3)
        // go before two (-500, -2). Capitals are not counted, and the lower server id settles a
        // full tie.
        return std::tuple(-server.integral, -std::ssize(getCityListByServerId(server.server_id)), server.server_id);
    });
}

const NationalWarServerVo* NationalWarModel::getServerVo(int serverId) const {
    return findValue(_servers, serverId);
}

int NationalWarModel::getServerIndex(int serverId) const {
    const std::optional<int> place = indexOf(_serverOrder, serverId);
    // The first server in the order gives 1, which leaves 0 for one that is not in it.
    return place ? *place + 1 : 0;
}

bool NationalWarModel::getIsUnionServer(int serverId) const {
    const NationalWarServerVo* server = getServerVo(serverId);
    return server && !server->union_list.empty();
}

Amount NationalWarModel::getPerHourScoreByServerId(int serverId) const {
    // Capitals add nothing, as the list leaves them out. Two cities of 10 and 25 give 35.
    return sumOf(getCityListByServerId(serverId),
                 [this](const NationalWarCityVo& city) { return getCityCfg(city.id).integral; });
}

std::string NationalWarModel::getScoreText(const NationalWarServerVo& server, std::string_view hourColor) const {
    const std::string gain = lang(kPerHour, getPerHourScoreByServerId(server.server_id));
    // Only the hourly gain takes the colour; the score keeps that of the surrounding text.
    return UIUtil::getCenterText(fmt::format("{} {}", server.integral, ColorUtil::getColorTxt(gain, hourColor)));
}

Amount NationalWarModel::getMyServerScore() const {
    const NationalWarServerVo* own = getMyServerVo();
    return own ? own->integral : 0;
}

int NationalWarModel::getOpenNum() const {
    const NationalWarServerVo* own = getMyServerVo();
    // Until the player's server is reported, this counts as its first war.
    return own ? own->counter : 1;
}

// Notes and the dial.

void NationalWarModel::updateNote(const std::string& text) {
    _notes.push_back(text);
    fireGlobalEvent(Event::NatioinalWar_Note);
}

std::optional<std::string> NationalWarModel::getNote() {
    if (_notes.empty()) return std::nullopt;
    // Moved out before `pop_front` destroys it. Each note is handed out once, so a second reader
    // gets the next one.
    std::string note = std::move(_notes.front());
    _notes.pop_front();
    return note;
}

void NationalWarModel::parseLuckyServerData(const SC_NATIONAL_DIAL& dial) {
    _dial = dial;
    fireGlobalEvent(Event::NationalWar_Lucky_Init);
}

void NationalWarModel::parseLuckyDrawRecordData(const SC_NATIONAL_DIAL_DRAW_RECORD& records) {
    // The whole list is replaced, not added to.
    _dialRecords = records.records;
    fireGlobalEvent(Event::NationalWar_Lucky_Record);
}
