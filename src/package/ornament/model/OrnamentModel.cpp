/*
 * Keeps what the player owns and builds the id lists that the pages show. Server data comes in
 * through the `init` methods, which take full lists, and the `update` methods, which apply changes
 * and then fire events. Heads and figures are plain sets of ids. Titles and frames are records
 * with a state, from which the attribute totals are rebuilt after each load or change. The display
 * lists are built afresh from config rows at each call.
 */
#include "package/ornament/model/OrnamentModel.h"

#include "package/fashion/FashionTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/model/HeroHandbook.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/PropsTables.h"

namespace {

using Ids = OrnamentModel::Ids;

// Losses go first, so an id in both lists ends up owned: {1, 2} with gained {2, 3} and lost {1, 2}
// becomes {2, 3}.
void change(std::set<int>& owned, const Ids& gained, const Ids& lost) {
    for (const int id : lost) owned.erase(id);
    owned.insert(gained.begin(), gained.end());
}

// False sorts before true, so each flag negates what should lead, and the id settles ties. With 7
// in use and {3, 7} owned, the ids 2, 3, 5, 7 become 7, 3, 2, 5.
void sortForDisplay(Ids& ids, int used, const std::set<int>& owned) {
    sortBy(ids, [&](int id) { return std::tuple(id != used, !owned.contains(id), id); });
}

/// A hero that is not out yet hides what shows it.
bool isHeroShown(int heroTid) {
    // An id without a hero row counts as shown, since the first value of a head may be a skin or a
    // condition's number instead.
    const auto hero = ConfigManager::getHeroConfig(heroTid);
    return !hero || HeroHandbook::isReleased(*hero);
}

// A removal deletes the record. When `remove` returns false, the entry goes on to `fill` and is
// kept with state Removed, which `TitleVo::getCanActive` counts as ready to activate.
template <class Record>
void update(OwnedRecords<int, Record>& records, const std::vector<ServerOrnament>& list) {
    for (const ServerOrnament& data : list)
        if (data.state != OrnamentState::Removed || !records.remove(data.id))
            records.fill(data.id, [&](Record& record) { record.parseServerData(data); });
}

template <class Record>
void replace(OwnedRecords<int, Record>& records, const std::vector<ServerOrnament>& list) {
    // Without this, a record that the new list no longer names would linger.
    records.clear();
    for (const ServerOrnament& data : list)
        records.fill(data.id, [&](Record& record) { record.parseServerData(data); });
}

/// Worn or not.
template <class Record, class Row>
AttrMap attrsOf(const OwnedRecords<int, Record>& records, const ConfigGetter<Row>& table) {
    // Built from nothing each time, so a lost or ended record needs no subtraction. An id without
    // a config row adds nothing.
    AttrMap attrs;
    for (const Ref<Record>& record : records.list())
        if (record->isActive())
            if (const auto row = table(record->getID())) attrs.add(row->attr);
    return attrs;
}

}  // namespace

int OrnamentModel::getHeroOf(const PlayerImageCfg& figure) {
    if (!figure.isSkin()) return figure.hero;
    // A skin leads to its hero in steps: the skin's row, the item it names, then the first value
    // of that item.
    const auto skin = ConfigManager::getFashionCfg(figure.getShownSkin());
    const auto item = ConfigManager::getItemConfig(skin ? skin->tid.value : 0);
    return item ? atOr(item->value, 0) : 0;
}

// Fires no event; only `updateHeadList` announces a change.
void OrnamentModel::initHeadList(const Ids& owned, const Ids& openedByActivities) {
    _headList.insert(owned.begin(), owned.end());
    _openActivityHeadList.insert(openedByActivities.begin(), openedByActivities.end());
}

void OrnamentModel::updateHeadList(const Ids& gained, const Ids& lost) {
    change(_headList, gained, lost);
    fireGlobalEvent(Event::UpdateHead);
}

Ids OrnamentModel::getHeadList() const {
    Ids ids;
    for (const PlayerHeadCfg& head : ConfigManager::getHeadCfg().rows()) {
        // Ownership plays no part here: an activity head that the server has not named as open is
        // left out even if owned.
        const bool isOffered = head.sourcet != HeadSource::Activity || _openActivityHeadList.contains(head.id);
        if (head.sourcet != HeadSource::NewHero && isOffered && isHeroShown(atOr(head.value, 0)))
            ids.push_back(head.id);
    }
    sortForDisplay(ids, KingData::get().getHead(), _headList);
    return ids;
}

// Unlike `getHeadList`, this does not ask whether the hero is out.
Ids OrnamentModel::getNewHeadList() const {
    Ids ids;
    for (const PlayerHeadCfg& head : ConfigManager::getHeadCfg().rows())
        if (head.sourcet == HeadSource::NewHero) ids.push_back(head.id);
    sortForDisplay(ids, KingData::get().getHead(), _headList);
    return ids;
}

void OrnamentModel::initHeadImageList(const Ids& owned) {
    _headImageList.insert(owned.begin(), owned.end());
}

void OrnamentModel::updateHeadImageList(const Ids& gained, const Ids& lost) {
    change(_headImageList, gained, lost);
    fireGlobalEvent(Event::UpdateHeadImage);
}

Ids OrnamentModel::getHeadImageList() const {
    Ids ids;
    // Tests the hero behind the figure, so a skin is hidden together with a hero who is not out
    // yet.
    for (const PlayerImageCfg& figure : ConfigManager::getHeadImageCfg().rows())
        if (isHeroShown(getHeroOf(figure))) ids.push_back(figure.id);
    sortForDisplay(ids, KingData::get().getAvatar(), _headImageList);
    return ids;
}

void OrnamentModel::initTitleList(const std::vector<ServerOrnament>& titles) {
    replace(_titleList, titles);
    _titleAttrs = attrsOf(_titleList, ConfigManager::getTitleCfg);
    _hasTitleCanActive = findIf(_titleList.list(), &TitleVo::getCanActive) != nullptr;
    if (_hasTitleCanActive) fireGlobalEvent(Event::UpdateTitleCanActive);
}

void OrnamentModel::updateTitleList(const std::vector<ServerOrnament>& titles) {
    update(_titleList, titles);
    // Rebuilt before the event, so that listeners to `UpdateTitle` read the new totals. The flag
    // below is renewed only before its own event.
    _titleAttrs = attrsOf(_titleList, ConfigManager::getTitleCfg);
    fireGlobalEvent(Event::UpdateTitle);
    _hasTitleCanActive = findIf(_titleList.list(), &TitleVo::getCanActive) != nullptr;
    fireGlobalEvent(Event::UpdateTitleCanActive);
}

// Lower comes first: worn, waiting, active for good, active for a time, not won, and last any
// other state.
int OrnamentModel::getTitleSortFlag(int id) const {
    const Ref<TitleVo> title = getTitleVoByID(id);
    if (!title) return 5;
    switch (title->getState()) {
        case OrnamentState::Worn: return 1;
        case OrnamentState::Won: return 2;
        // The row can be used unchecked because the ids come from the keys of this same table.
        case OrnamentState::Active: return ConfigManager::getTitleCfg(id)->time == 0 ? 3 : 4;
        default: return 6;
    }
}

Ids OrnamentModel::getTitleCfgList() const {
    const auto keys = ConfigManager::getTitleCfg().keys();
    return sortedBy(Ids(keys.begin(), keys.end()), [this](int id) { return getTitleSortFlag(id); });
}

void OrnamentModel::initFrameList(const std::vector<ServerOrnament>& frames) {
    replace(_frameList, frames);
    _frameAttrs = attrsOf(_frameList, ConfigManager::getHeadFrameCfg);
}

void OrnamentModel::updateFrameList(const std::vector<ServerOrnament>& frames) {
    update(_frameList, frames);
    _frameAttrs = attrsOf(_frameList, ConfigManager::getHeadFrameCfg);
    fireGlobalEvent(Event::UpateHeadFrame);
}

Ids OrnamentModel::getHeadFrameCfgList() const {
    Ids ids;
    // An activity frame that the server does not name is left out even when the player has won it.
    for (const PlayerHeadFrameCfg& frame : ConfigManager::getHeadFrameCfg().rows())
        if (frame.activity <= 0 || contains(_activityFrameList, frame.id)) ids.push_back(frame.id);
    return ids;
}
