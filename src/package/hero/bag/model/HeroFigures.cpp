/*
 * Holds which second images are unlocked and in use, as the server last sent them, and picks the
 * figures to show from config. The marks for figures not yet looked at live in the device's
 * key-value store instead, so they need no instance and reset() leaves them alone.
 */
#include "package/hero/bag/model/HeroFigures.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "platform/device/KeyValueStore.h"

namespace {

// The player id leads the key, so players sharing a device keep separate marks.
std::string viewedKey(int tid) {
    return fmt::format("{}{}{}", KingData::get().getPlayerId(), HeroDefine::DB_KEY_HERO_FIGURE, tid);
}

}  // namespace

void HeroFigures::parseActiveTwoImageHero(std::vector<int> unlockedTids, std::vector<int> usedTids) {
    _activedHeroTidList = std::move(unlockedTids);
    _usingHeroTidList = std::move(usedTids);
    fireGlobalEvent(Event::ACTIVE_HERO_FIGURE_UPDATE);
}

std::vector<ConfigRow<HeroFigureCfg>> HeroFigures::getHeroFigureList(CAMP camp) {
    return filtered(ConfigManager::getHeroFigureCfg(), [camp](ConfigRow<HeroFigureCfg> figure) {
        const auto hero = ConfigManager::getHeroConfig(figure->hero_tid);
        // A figure whose template is not in the hero config is dropped, even for CAMP::Any.
        return figure->is_open == 1 && hero && (camp == CAMP::Any || hero->camp_type == camp);
    });
}

// An empty stored value means not yet looked at, so setting viewed to false brings the mark back.
bool HeroFigures::hasSingleHeroFigureRedPt(int tid) {
    return KeyValueStore::get().getStringForKey(viewedKey(tid)).empty();
}

bool HeroFigures::hasCampHeroFigureRedPt(CAMP camp) {
    return std::ranges::any_of(getHeroFigureList(camp), [](ConfigRow<HeroFigureCfg> figure) {
        return hasSingleHeroFigureRedPt(figure->hero_tid);
    });
}

void HeroFigures::setSingleHeroFigureRedPt(int tid, bool viewed) {
    KeyValueStore::get().setStringForKey(viewedKey(tid), viewed ? "true" : "");
    fireGlobalEvent(Event::HERO_FIGURE_RED_PT_UPDATE);
}
