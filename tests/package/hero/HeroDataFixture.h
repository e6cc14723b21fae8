#pragma once

#include "package/bag/BagProtocol.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/model/HeroModel.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

/// The loaded client before the login: no heroes and nothing in the bag, until a test says so.
class HeroDataFixture : public testing::Test {
protected:
    template <class Record, class Entry>
    static Record parsed(const Entry& entry) {
        Record record;
        record.parseServerData(entry);
        return record;
    }

    void hold(int tid, Amount num) {
        game.push(SC_PACKAGE_DATA{.items = {{.id = ItemId{"1"}, .tid = tid, .num = num}}});
    }
    /// A new five-star hero.
    void own(int tid, bool isLocked = false) {
        roster.addHeroes({{.id = HeroId{std::to_string(roster.getHeroCount() + 1)},
                           .hero_tid = tid,
                           .hero_level = 1,
                           .hero_star = 5,
                           .is_lock = isLocked}});
    }

    TestGame game{{.boot = Boot::Loaded}};
    HeroModel& roster = HeroController::get().getModel();
    EventLog events;
};
