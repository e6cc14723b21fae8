/*
 * Stores the high tower's packets and answers questions about stars, masters, awards and the shop.
 * The update methods clear their list first when the server sends it whole, and otherwise merge by
 * floor, award index or goods id. The star total comes from the server's info packet and unlocks
 * awards and goods, while the stars by floor only serve the floor queries.
 */
#include "package/dup/tower/model/vo/HightTowerVo.h"

#include "base/Ranges.h"
#include "package/common/KnownRows.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/dup/tower/DupTowerTables.h"

namespace {
constexpr int kMostStars = 3;
/// On a tab whose goods come back.
constexpr std::size_t kMostDailyGoods = 10;
}  // namespace

// Dereferences row 1 unchecked, so the table must be loaded by then, also when `resetData` builds
// a fresh object.
HightTowerVo::HightTowerVo() : TowerVo(Course(ConfigManager::getHightTowerCourseCfg(1)->unlock_award)) {}

void HightTowerVo::parseServerData(const SC_HIGH_TOWER_INFO& packet) {
    _curFloor = packet.curFloor;
    _times = packet.times;
    _buyTimes = packet.buyTimes;
    _buyPrice = packet.buyPrice;
    // The course of this tower advances by stars, so the total is what its tiers are measured
    // against.
    _reached = packet.totalStar;
}

void HightTowerVo::updatePassList(const std::vector<TypeValue>& stars, ListChange change) {
    if (change == ListChange::Whole) _stars.clear();
    for (const TypeValue& floor : stars) _stars[floor.type] = static_cast<int>(floor.value);
}

void HightTowerVo::updateStarInfo(const std::vector<ServerAwardState>& awards, ListChange change) {
    if (change == ListChange::Whole) _awards.clear();
    for (const ServerAwardState& award : awards)
        _awards[award.index] = {.records = award.award_list, .state = tierStateOf(static_cast<int>(award.state))};
}

void HightTowerVo::updateShopList(const std::vector<HightTowerGoodVo>& goods, ListChange change) {
    if (change == ListChange::Whole) _shop.clear();
    for (const HightTowerGoodVo& changed : goods) {
        // After a whole list has cleared the shop there is nothing to look up. In a partial one,
        // known goods are replaced in place and keep their position, and new ones go to the end.
        HightTowerGoodVo* known =
            change == ListChange::Part ? findBy(_shop, &HightTowerGoodVo::id, changed.id) : nullptr;
        if (known)
            *known = changed;
        else
            _shop.push_back(changed);
    }
}

void HightTowerVo::updateMasterInfo(const std::vector<HightTowerMasterVo>& masters) {
    for (const HightTowerMasterVo& master : masters) _masters[master.floor] = master;
}

int HightTowerVo::getPassStarNumById(int floor) const {
    return getOr(_stars, floor);
}

bool HightTowerVo::lacksStars() const {
    for (int floor = 1; floor <= getClearedFloors(); ++floor)
        if (getPassStarNumById(floor) < kMostStars) return true;
    return false;
}

std::vector<int> HightTowerVo::getFloorsWithStars(int stars) const {
    std::vector<int> floors;
    for (int floor = 1; floor <= getCurFloor(); ++floor)
        if (getPassStarNumById(floor) == stars) floors.push_back(floor);
    return floors;
}

const HightTowerMasterVo* HightTowerVo::getMaster(int floor) const {
    return findValue(_masters, floor);
}

// Stricter than the base class: the server's state must be claimable and the total must also reach
// the award's index, which serves as the star goal.
bool HightTowerVo::hasAward() const {
    return std::ranges::any_of(_awards, [this](const auto& award) {
        return award.first <= getTotalStarNum() && award.second.state == ITEM_AWARD_STATE::CanGet;
    });
}

std::vector<HightTowerGoodVo> HightTowerVo::getShopList(HightTowerGoodVo::Limit limit) const {
    std::vector<HightTowerGoodVo> shown, open;
    for (const HightTowerGoodVo& goods : _shop) {
        if (knownItems(goods.award_list, &ServerItem::tid).empty()) continue;
        if (goods.limit_type != limit) continue;
        // Goods still out of reach are cut down to the first one in the server's order, so `shown`
        // holds at most one entry.
        if (goods.star <= getTotalStarNum())
            open.push_back(goods);
        else if (shown.empty())
            shown.push_back(goods);
    }
    // Highest star demand first, then the lower id: (30 stars, id 7), (10, id 1), (30, id 4)
    // become ids 4, 7, 1.
    std::ranges::sort(open, {}, [](const HightTowerGoodVo& goods) { return std::pair(-goods.star, goods.id); });
    if (limit == HightTowerGoodVo::Overall)
        std::erase_if(open, &HightTowerGoodVo::getIsSellFinish);
    else
        open.resize(std::min(open.size(), kMostDailyGoods - shown.size()));
    return addRange(shown, open);
}
