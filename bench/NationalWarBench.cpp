// The map of a national war with 60 cities, of which the player's server holds half. An enemy's wall of cities cuts 20
// of them off. Each city has all the marks that it can have.

#include "Bench.h"
#include "base/Json.h"
#include "core/utils/ServerClock.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarProtocol.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "support/TestGame.h"

namespace {

// The map is a grid of 6 by 10, with places counted from 0 along the rows: place 20 is column 2 of
// row 3, which is the wall.
constexpr int kColumns = 6, kRows = 10, kWallRow = 3, kLastOwnRow = 7;
constexpr int kOwn = 10001, kAlly = 10002, kEnemy = 10003;

std::vector<NationalCityCfg> benchCities() {
    using Type = NationalCityCfg::Type;
    std::vector<NationalCityCfg> cities;
    for (int place = 0; place < kColumns * kRows; ++place) {
        // Ids start at 1, one above the place. The neighbours below are reckoned in ids, so a step
        // along a row is 1 and a step to another row is 6.
        const int column = place % kColumns, row = place / kColumns, id = place + 1;
        NationalCityCfg city{.type = place < 2 ? Type::Capital : Type::Town,
                             .name = "City",
                             .pos = {150.0 + 220 * column, 150.0 + 160 * row}};
        // The four checks keep links from running over the edges. City 1 in the corner borders
        // only 2 and 7, and city 6 at the end of its row is not linked to 7. Every link is made
        // from both sides.
        if (column > 0) city.near.push_back(id - 1);
        if (column < kColumns - 1) city.near.push_back(id + 1);
        if (row > 0) city.near.push_back(id - kColumns);
        if (row < kRows - 1) city.near.push_back(id + kColumns);
        cities.push_back(city);
    }
    return cities;
}

// Rows 0 to 2 belong to the player apart from the ally's city at place 1. Row 3 is the enemy's
// throughout, as are rows 8 and 9. Behind the wall the player keeps rows 4 to 6 and the first two
// cities of row 7, which is 18 + 2 = 20 cities with no way to the capital.
int ownerOf(int place) {
    const int row = place / kColumns;
    if (place == 1) return kAlly;
    return row == kWallRow || row > kLastOwnRow || (row == kLastOwnRow && place % kColumns > 1) ? kEnemy : kOwn;
}

}  // namespace

BENCH(nationalWar) {
    TestGame game;
    const NationalWarCfg season{.city_list = benchCities()};
    // The key "1" has to match the season in the message below, and the table must be in place
    // before that message is pushed.
    game.setTable("national_war_config", Json::object({{"1", toJson(season)}}).dump());
    SC_NATIONAL_WAR_STAGE stage{.stage = NationalWarDefine::Stage::IsOpen,
                                .endTime = serverTime() + 3600,
                                .servers = {{.server_id = kOwn, .union_list = {kAlly}},
                                            {.server_id = kAlly, .union_list = {kOwn}},
                                            {.server_id = kEnemy}},
                                .season = 1,
                                .myServerId = kOwn,
                                .myCityId = 1};
    for (int place = 0; place < kColumns * kRows; ++place)
        stage.cities.push_back(
            {.id = place + 1, .server_id = ownerOf(place), .timestamp = serverTime() + 1800, .player_num = 10});
    game.push(stage);
    // One event for each city, sent after the stage that introduces the cities.
    for (const NationalWarCityVo& city : stage.cities)
        game.push(SC_NATIONAL_WAR_EVENT{city.id, 1, serverTime() + 1800});

    const NationalWarModel& war = NationalWarController::get().getModel();
    int cutOff = 0;
    for (const NationalWarCityVo& city : stage.cities) cutOff += war.getIsBesieged(city.id) ? 1 : 0;
    // Checks the set-up as much as the model: a gap in the wall would join the cities behind it to
    // the capital again, and the count would fall below 20.
    report("Cities that are cut off", cutOff, Unit::Count, atLeast(20));

    NationalWarController::get().setGuideFinish();
    NationalWarController::get().setFirstOpenState();
    NationalWarController::get().openNationalWarView();
    game.settle();
    // The update carries a single city, unchanged, while the figure is for all that the open map
    // does in response.
    report("Redrawing a map of 60 cities after an update",
           timeOf([&] { game.push(SC_NATIONAL_UPDATE_CITY_LIST{{stage.cities.front()}}); }), Unit::Ms, under(4));
}
