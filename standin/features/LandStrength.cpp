/*
 * Raises and resets the levels of the camps' lands, which are kept in the session's Lands. A raise
 * pays for the step at the current level; the preview and the reset share refundOf, so the player
 * gets what he was shown.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/landStrength/LandStrengthProtocol.h"
#include "package/landStrength/LandStrengthTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

struct Lands {
    std::vector<ServerDisha> camps;
};

// Points into the session's own list, so changes made through it last; null for a camp that is not
// there.
ServerDisha* findLand(Session& session, CAMP camp) {
    return findBy(session.state<Lands>().camps, &ServerDisha::camp, camp);
}

// The step at index n leads from level n to n + 1; null past the last one, which ends the raising.
const DishaStepCfg* findStep(const ServerDisha& land, int level) {
    const DishaCampCfg* camp = findRow<ConfigManager::getDishaCampCfg>(static_cast<int>(land.camp));
    return camp ? tryAt(camp->up, level) : nullptr;
}

void send(Session& session, const ServerDisha& land) {
    session.send(SC_DISHA_UP_LV_BACK{land.camp, land.lv, land.costFlag});
}

void raiseLevel(Session& session, const CS_DISHA_UP_LV& request) {
    ServerDisha* land = findLand(session, request.camp);
    const DishaStepCfg* step = land ? findStep(*land, land->lv) : nullptr;
    // The cost is taken last, so that nothing is paid when there is no step.
    if (!step || step->cost.empty() || !takeCost(session, step->getCost(land->costFlag != 0))) return;
    ++land->lv;
    send(session, *land);
}

/// All that the levels so far have cost.
ItemCounts refundOf(const ServerDisha& land) {
    ItemCounts refund;
    // Level 3 adds up the steps 0, 1 and 2.
    for (int level = 0; level < land.lv; ++level) addItems(refund, findStep(land, level)->getCost(land.costFlag != 0));
    return refund;
}

void previewReset(Session& session, const CS_RESET_DISHA_BACK& request) {
    if (const ServerDisha* land = findLand(session, request.camp))
        session.send(SC_RESET_DISHA_BACK_PREVIEW{land->camp, refundOf(*land)});
}

void reset(Session& session, const CS_RESET_DISHA& request) {
    ServerDisha* land = findLand(session, request.camp);
    if (!land) return;
    // The refund is worked out from the level, so it has to come before the level is cleared.
    payAward(session, refundOf(*land));
    land->lv = 0;
    send(session, *land);
}

}  // namespace

void registerLandStrength(Script& script) {
    keep(script, &SC_DISHA_INFO::list, &Lands::camps);
    script.on<CS_DISHA_UP_LV>(raiseLevel);
    script.on<CS_RESET_DISHA_BACK>(previewReset);
    script.on<CS_RESET_DISHA>(reset);
}

}  // namespace standin
