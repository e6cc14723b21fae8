/*
 * Handles requests to unlock and raise holies, to raise catalogue entries and to unlock or choose
 * second images. Each handler finds its record in the shared HeroBagState and, where there is a
 * price, the table row for its present level or step. Conditions that only read come before
 * takeCost, so that a refused request costs nothing. The changed record is then sent back.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Kept.h"

// The holies, the catalogue and the second images. The data file fills all three at the first entry.

namespace standin {
namespace {

struct HeroBagState {
    SC_HOLY_INFO holies;
    SC_GOD_HERO_CATALOGUE_INFO catalogue;
    SC_GET_ACTIVE_TWO_IMAGE_HERO figures;
};

// Points into the stored list, so the handlers change the state through it directly. Null when the
// list has no entry for the camp.
ServerHoly* findHoly(Session& session, CAMP camp) {
    return findBy(session.state<HeroBagState>().holies.list, &ServerHoly::id, camp);
}

const HolyCfg* findHolyRow(CAMP camp) {
    return findRow<ConfigManager::getHeroHolyCfg>(static_cast<int>(camp));
}

void unlockHoly(Session& session, const CS_UNLOCK_HOLY& request) {
    ServerHoly* holy = findHoly(session, request.camp);
    // The test for an empty list must come first, because front() on an empty vector is undefined.
    const bool isPaid = !request.heroIds.empty() && findHero(session, request.heroIds.front());
    // Only a holy in state 0 can be unlocked, so a repeated request consumes no more heroes.
    if (holy && holy->state == 0 && isPaid) {
        consumeHeroes(session, request.heroIds);
        *holy = {.id = request.camp, .state = 1, .lv = 1};
        session.send(SC_UPDATE_HOLY{{*holy}});
    }
    session.send(SC_UNLOCK_HOLY{.result = isPaid});
}

void raiseHolyLevel(Session& session, const CS_HOLY_UP_LV& request) {
    ServerHoly* holy = findHoly(session, request.camp);
    const HolyCfg* row = findHolyRow(request.camp);
    const HolyLevelCfg* level = holy && row ? findValue(row->holy_lv, holy->lv) : nullptr;
    // A level is raised only when the table also holds the one after it, so the last level takes
    // neither items nor experience. A non-null level implies that both holy and row were found.
    if (!level || !row->holy_lv.contains(holy->lv + 1) || !takeCost(session, level->upgrade_expend)) return;
    holy->exp += level->add_exp;
    // Experience starts again from 0 and any surplus is dropped. With total_exp 100 and add_exp
    // 30, the fourth payment brings 120, which gives one level and leaves 0. The step is carried
    // over, since the whole record is replaced.
    if (holy->exp >= level->total_exp) *holy = {holy->id, holy->state, holy->lv + 1, 0, holy->step};
    session.send(SC_UPDATE_HOLY{{*holy}});
}

void raiseHolyStep(Session& session, const CS_HOLY_UP_STEP& request) {
    ServerHoly* holy = findHoly(session, request.camp);
    const HolyCfg* row = findHolyRow(request.camp);
    // The number of steps done is also the index of the next one to buy: after 2 steps the price
    // is that of holy_step[2]. Past the end there is no row and the request is dropped.
    const HolyStepCfg* step = holy && row ? tryAt(row->holy_step, holy->step) : nullptr;
    if (!step || !takeCost(session, step->upgrade_expend)) return;
    ++holy->step;
    session.send(SC_UPDATE_HOLY{{*holy}});
}

/// All that the steps so far have cost.
ItemCounts costOfSteps(const ServerHoly& holy) {
    ItemCounts cost;
    // Covers the indexes 0 to step - 1, the same rows that raiseHolyStep charged. The row of the
    // camp must exist once a step has been made.
    for (int step = 0; step < holy.step; ++step) addItems(cost, findHolyRow(holy.id)->holy_step[step].upgrade_expend);
    return cost;
}

void previewReset(Session& session, const CS_RESET_HOLY_STEP_PREVIEW& request) {
    if (const ServerHoly* holy = findHoly(session, request.camp))
        session.send(SC_RESET_HOLY_STEP_PREVIEW{static_cast<int>(request.camp), costOfSteps(*holy)});
}

void resetSteps(Session& session, const CS_RESET_HOLY_STEP& request) {
    ServerHoly* holy = findHoly(session, request.camp);
    if (!holy || holy->step == 0) return;
    // The refund is worked out from the step count, so it has to be taken before the count is set
    // to 0.
    const ItemCounts returned = costOfSteps(*holy);
    holy->step = 0;
    session.send(SC_UPDATE_HOLY{{*holy}});
    payAward(session, returned);
}

void raiseCatalogue(Session& session, const CS_UPGRADE_GOD_HERO_CATALOGUE& request) {
    std::vector<ServerCatalogueLevel>& levels = session.state<HeroBagState>().catalogue.levels;
    ServerCatalogueLevel* entry = findBy(levels, &ServerCatalogueLevel::id, request.catalogueId);
    // An entry that is not in the list counts as level 0, and the row for level 0 then gives the
    // price of the first raise.
    const int level = entry ? entry->level : 0;
    const auto* row = findRowIf<ConfigManager::getHeroCatalogueConfig>([&](const HeroCatalogueCfg& candidate) {
        return candidate.catalogue_id == request.catalogueId && candidate.level == level;
    });
    const auto isOwned = [&](const HeroId& id) { return findHero(session, id).has_value(); };
    // A next_level of 0 marks the last level. The cost is taken only after the row and the
    // ownership of the heroes have been checked.
    const bool isRaised = row && row->next_level != 0 && std::ranges::all_of(request.heroIds, isOwned) &&
                          takeCost(session, row->cost_item);
    if (isRaised) {
        // The entry is created only once the raise is paid for. The pointer is taken from
        // emplace_back, as the vector may move its elements when it grows.
        if (!entry) entry = &levels.emplace_back(ServerCatalogueLevel{request.catalogueId});
        entry->level = row->next_level;
        consumeHeroes(session, request.heroIds);
    }
    session.send(SC_UPGRADE_GOD_HERO_CATALOGUE{isRaised, request.catalogueId, isRaised ? entry->level : level});
}

void unlockFigure(Session& session, const CS_ACTIVE_TWO_IMAGE_HERO& request) {
    SC_GET_ACTIVE_TWO_IMAGE_HERO& figures = session.state<HeroBagState>().figures;
    const auto* row = findRow<ConfigManager::getHeroFigureCfg>(request.hero_tid);
    // An image that is already unlocked is refused before the cost is taken, which also keeps the
    // list free of duplicates.
    const bool isUnlocked =
        row && !contains(figures.unlockedTids, request.hero_tid.value) && takeCost(session, row->cost);
    if (isUnlocked) {
        figures.unlockedTids.push_back(request.hero_tid);
        session.send(figures);
    }
    session.send(SC_ACTIVE_TWO_IMAGE_HERO{isUnlocked, request.hero_tid});
}

void useFigure(Session& session, const CS_USE_TWO_IMAGE_HERO& request) {
    SC_GET_ACTIVE_TWO_IMAGE_HERO& figures = session.state<HeroBagState>().figures;
    // Erasing first serves both choices: the second image is added back once, without a duplicate,
    // and any other choice simply leaves the hero out of the list.
    std::erase(figures.usingTids, request.hero_tid.value);
    if (request.image == HeroFigureChoice::Second) figures.usingTids.push_back(request.hero_tid);
    session.send(figures);
    session.send(SC_USE_TWO_IMAGE_HERO{.result = kSuccess});
}

}  // namespace

void registerHeroBag(Script& script) {
    keep(script, &HeroBagState::holies);
    keep(script, &HeroBagState::catalogue);
    keep(script, &HeroBagState::figures);
    script.on<CS_UNLOCK_HOLY>(unlockHoly);
    script.on<CS_HOLY_UP_LV>(raiseHolyLevel);
    script.on<CS_HOLY_UP_STEP>(raiseHolyStep);
    script.on<CS_RESET_HOLY_STEP_PREVIEW>(previewReset);
    script.on<CS_RESET_HOLY_STEP>(resetSteps);
    script.on<CS_UPGRADE_GOD_HERO_CATALOGUE>(raiseCatalogue);
    script.on<CS_ACTIVE_TWO_IMAGE_HERO>(unlockFigure);
    script.on<CS_USE_TWO_IMAGE_HERO>(useFigure);
}

}  // namespace standin
