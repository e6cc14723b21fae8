#pragma once

#include <set>

#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/formation/model/FormationDefine.h"
#include "standin/People.h"

// The Beauty Battle of an account, which its files share: votes and fights for its areas, and the matches of its final.
// The player is of the first camp.
namespace standin {

class Session;

/// Who fights for a camp, 1 or 2, besides the player.
std::vector<Person> contestCamp(int camp);
/// What the player has won for it.
Amount contestScore(Session& session, int camp);

namespace contest {

constexpr int kOwnCamp = 1, kCurrentRound = 3;
constexpr Amount kMatchPoints = 60;
constexpr std::array kLineUps{Formation_Type::ActivityBeautyBattle_1, Formation_Type::ActivityBeautyBattle_2,
                              Formation_Type::ActivityBeautyBattle_3};

struct Area {
    int camp = 0;
    std::vector<Amount> scores{0, 0};
    std::vector<std::string> voters;
    std::vector<ContestLog> fights;
};

struct Contest {
    SC_BEAUTY_BATTLE_INFO info;
    Amount score = 3510;
    std::set<int> claimed;
    std::map<int, Area> areas;
    std::vector<int> hidden;
    // The final.
    std::vector<ContestRound> rounds;
    std::vector<ContestLog> matches;
    std::optional<std::size_t> opponent;
    std::int64_t battleTime = 0;
    /// The own line-ups by their places.
    std::array<int, 3> order{0, 1, 2};
    int searches = 0, fought = 0;
    bool findsNobody = false;
};

/// With all areas and rounds, from the first time on.
Contest& contestOf(Session& session);
ItemCounts awardOf(int difficulty);
void sendTimes(Session& session);
void score(Session& session, Amount points);

}  // namespace contest
}  // namespace standin
