#pragma once

#include "base/Ranges.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/model/FormationModel.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/props/view/PropCell.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Formation.h"
#include "support/TestGame.h"

namespace formationtest {

/// Hero ids by cell.
using Cells = std::map<int, int>;

/// The veteran's main line-up.
inline const Cells kMain{{2, 105}, {4, 101}, {5, 104}, {6, 102}, {8, 103}, {11, 106}};

inline FormationModel& lineUps() {
    return FormationController::get().getModel();
}

inline Ref<HeroVo> hero(int id) {
    return HeroController::get().getModel().getHeroById(HeroId(std::to_string(id)));
}

inline Cells cellsOf(const std::vector<FormationEntry>& entries) {
    Cells cells;
    for (const FormationEntry& entry : entries) cells[entry.position] = std::stoi(entry.hero_id.value);
    return cells;
}

inline ServerFormation lineUp(Formation_Type type, const Cells& cells, int formationId = 1) {
    ServerFormation record{type, formationId};
    for (const auto& [cell, id] : cells)
        record.list.push_back({cell, HeroId(std::to_string(id)), KingData::get().getPlayerId()});
    return record;
}

/// Friends lend the heroes 901 and 902 to a line-up. In the expedition the first is wounded, and 903 has helped
/// already.
inline void lendHeroes(TestGame& game, Formation_Type type) {
    ServerFormation record = standin::findLineUp(game.server().session(), type);
    record.support_list = {{PlayerId("20001"), HeroId("901"), 10505, 240, 10, 182000, 364000},
                           {PlayerId("20002"), HeroId("902"), 20510, 200, 9, 141000, 282000}};
    if (type == Formation_Type::Expedition) {
        record.support_list.push_back({PlayerId("20003"), HeroId("903"), 50510, 180, 8, 118000, 236000, 1});
        record.hero_hp_list.push_back({PlayerId("20001"), HeroId("901"), 182000});
    }
    standin::putLineUp(game.server().session(), record);
    game.settle();
}

/// Locked, with its four tasks in these states.
inline SC_UPDATE_ALTERNATE_LIST lockedSubstitute(std::array<int, 4> states = {}) {
    AlternateInfo cell{11};
    for (int task = 2001; const int state : states) cell.task_list.push_back({task++, 1, AlternateTask::State{state}});
    return {{cell}};
}

/// The list's cell at that index, scrolled into view.
inline Ref<Widget> listItem(TestGame& game, int index) {
    const auto list = game.find<List>("pgv_hero");
    list->scrollToItem(index);
    return list->getItem(index);
}

/// The cell of an own hero in the unfiltered list of the plain editor.
inline Ref<Widget> itemOf(TestGame& game, int heroId) {
    const HeroModel& roster = HeroController::get().getModel();
    HeroList heroes = roster.getHeroList();
    roster.sortFuncInHeroBag(heroes);
    return listItem(game, indexOf(heroes, hero(heroId)).value());
}

/// Taps a cell of the list and waits for the card to land.
inline void pick(TestGame& game, const Ref<Widget>& item) {
    game.tap(item->find("wt_heroInfo"));
    game.advance(0.3);
}

inline void pick(TestGame& game, int heroId) {
    pick(game, itemOf(game, heroId));
}

inline Cells lastSaved(const TestGame& game) {
    const auto saves = game.sent<CS_FORMATION>();
    return saves.empty() ? Cells() : cellsOf(saves.back().list);
}

}  // namespace formationtest
