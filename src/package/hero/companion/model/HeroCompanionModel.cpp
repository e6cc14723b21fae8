/*
 * Keeps one TotemVo for each configured type and updates it in place from server packets,
 * comparing it with a copy of its former state to fire events and show gains. initTotemList builds
 * the list on the first packet or the first getTotemList; the const lookups do not build it and
 * find nothing until then. _isinitedTotem stays false until a whole packet has been applied, so
 * the starting state is not announced as progress.
 */
#include "package/hero/companion/model/HeroCompanionModel.h"

#include "base/Ranges.h"
#include "package/dragon/DragonController.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

// The tests are independent, so one packet can cause several announcements: going from level 9,
// step 1 to level 10, step 2 fires both the level and the step event.
void announceChanges(const TotemVo& before, const Ref<TotemVo>& totem) {
    const auto celebrate = [&](const EventKey<TotemChange>& event, DragonUpEffect effect, bool totals) {
        fireGlobalEvent(event, {totem});
        DragonController::get().showDragonUpAttrEffectView(totem->getAttrAddedKeyDic(totals), effect);
    };
    if (!before.getIsActive()) fireGlobalEvent(Event::HERO_TOTEM_ACTIVE, {totem->getType()});
    if (totem->getLv() > before.getLv()) celebrate(Event::HERO_TOTEM_LVUP, DragonUpEffect::LevelUp, false);
    if (totem->getStep() > before.getStep()) celebrate(Event::HERO_TOTEM_STEPUP, DragonUpEffect::StepUp, false);
    // A totem worn both before and after the packet stays silent here, even if its wearer changed.
    if (totem->getHasEquiped() && !before.getHasEquiped())
        celebrate(Event::HERO_TOTEM_EQUIP, DragonUpEffect::None, true);
}

template <class Test>
Ref<TotemVo> firstTotem(const std::vector<Ref<TotemVo>>& totems, Test test) {
    const Ref<TotemVo>* totem = findIf(totems, test);
    return totem ? *totem : nullptr;
}

}  // namespace

void HeroCompanionModel::reset() {
    _isinitedTotem = false;
    _viceLibList.clear();
    // Has to match the initial value in the header, so that a fresh roster starts with the same
    // choice as a new model.
    _viceHeroResolveQuality = {2};
}

void HeroCompanionModel::parseTotemServerData(const std::vector<ServerTotem>& entries) {
    initTotemList();
    for (const ServerTotem& entry : entries) {
        const auto totem = firstTotem(_totemList, [&](const auto& known) { return known->getType() == entry.type; });
        if (!totem) continue;
        // The copy must come before parseServerData, which overwrites the record that totem points
        // to.
        const TotemVo before = *totem;
        totem->parseServerData(entry);
        if (_isinitedTotem) announceChanges(before, totem);
    }
    fireGlobalEvent(Event::HERO_TOTEM_INFO);
    // Set after the loop, so that the whole first packet is silent and not just its first entry.
    _isinitedTotem = true;
}

std::vector<Ref<TotemVo>> HeroCompanionModel::getTotemList(Filter filter) {
    initTotemList();
    return filtered(_totemList, [filter](const Ref<TotemVo>& totem) {
        // For Inactive the right-hand comparison is false, so totems whose getIsActive is false
        // pass; for Active it is the reverse.
        return filter == Filter::All || totem->getIsActive() == (filter == Filter::Active);
    });
}

Ref<TotemVo> HeroCompanionModel::getHeroTotem(const HeroId& heroId) const {
    const SwornHallModel& hall = SwornHallController::get().getModel();
    const HeroId wearer = hall.isPeachSwornHero(heroId) ? hall.getSwornLeadHeroId(heroId) : heroId;
    // Without this test an empty wearer would match the totems that nobody wears.
    if (!wearer) return nullptr;
    return firstTotem(_totemList, [&](const Ref<TotemVo>& totem) { return totem->getHeroId() == wearer; });
}

Ref<TotemVo> HeroCompanionModel::getCanEquipTotem() const {
    return firstTotem(_totemList, [](const auto& totem) { return totem->getIsActive() && !totem->getHasEquiped(); });
}

bool HeroCompanionModel::isHeroCanEquipTotem(const HeroId& heroId) const {
    const Ref<HeroVo> hero = findHero(heroId);
    // getHeroTotem looks at the leader of a bound hero, so such a hero is refused while its leader
    // wears a totem.
    if (!hero || !getCanEquipTotem() || getHeroTotem(heroId)) return false;
    const HeroVo::AddOnState state = hero->getTotemStateData();
    return state.shown && state.unlocked;
}

void HeroCompanionModel::initTotemList() {
    // A filled list is left alone, so that Refs handed out earlier keep pointing to the live
    // records.
    if (_totemList.empty())
        _totemList = mapped(ConfigManager::getTotemConfig().keys(), [](int type) { return make<TotemVo>(type); });
}
