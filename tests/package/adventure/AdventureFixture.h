/*
 * Shared steps for the adventure tests. A test usually calls setOut for a floor, builds a cell
 * with grid, and hands it to push, whose result the dialogs are opened on.
 */
#pragma once

#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureProtocol.h"
#include "package/adventure/AdventureScreens.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/hero/Roster.h"
#include "support/Steps.h"

namespace adventure_test {

inline AdventureModel& model() {
    return AdventureController::get().getModel();
}

/// Sends the first five heroes out and opens the floor.
inline void setOut(TestGame& game) {
    AdventureController::get().reqAdventureChooseHeroList(
        subTable(mapped(roster().getHeroList(), &HeroVo::getId), 1, 5));
    game.settle();
}

/// A cell as the server would describe it, with parameters.
inline AdventureGrid grid(int gridId, AdventureDefine::EventType event,
                          std::vector<std::pair<AdventureDefine::EventParamKey, Amount>> params = {},
                          AdventureDefine::GridState state = AdventureDefine::GridState::Doing) {
    AdventureGrid grid{.grid_id = gridId, .state = state, .event_type = event};
    // Parameters keep the order given, with the enum key turned into the plain number the message
    // uses.
    for (const auto& [key, value] : params) grid.event_param_list.push_back({static_cast<int>(key), value});
    return grid;
}

// Returns the model's own object for the cell, not the message. Set out first, since the lookup
// goes through the current adventure info.
inline Ref<AdventureGridInfoVo> push(TestGame& game, const AdventureGrid& grid) {
    game.push(SC_ADVENTURE_GRID_INFO_UPDATE{{grid}});
    return model().getAdventureInfoVo()->getGridInfoVo(grid.grid_id);
}

}  // namespace adventure_test
