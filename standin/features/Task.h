#pragma once

#include "package/common/GameTypes.h"
#include "package/task/model/vo/TaskVo.h"

namespace standin {

class Session;

/// What the player does that tasks and goals ask for. Data files name it by its number.
enum class Deed {
    QuickFight = 1,
    Chest,
    StageBoss,
    Recruit,
    Forge,
    DailyDungeon,
    HeroLevel,
    ItemShop,
    ContestVictory,
    ArenaFight,
    ArenaVictory,
    Victory,
    TowerFloor,
    ExpeditionFloor,
    /// In whole units of money.
    Payment,
    CoinsEarned,
    DiamondsSpent,
    GuildBossFight,
    GuildBossKill,
    GuildShop,
    GuildWarVictory,
    GuildWarStar,
    GuildWarTower,
    GuildWarRuin,
    GuildWarWon,
    GuildWarDefence,
    AdventureFloor,

    // What he has by now. These are told as totals.
    Level = 101,
    Heroes,
    Stages,
    /// 1 in a guild.
    Guild,
    Coins,
    /// Different ones, in the fair-rule contest.
    ContestHeroes,
    /// Of ten stars or more.
    TenStarHeroes,
};

constexpr bool isTotal(Deed deed) {
    return deed >= Deed::Level;
}
/// How far a deed brings whoever has come so far.
constexpr Amount progressAfter(Deed deed, Amount before, Amount amount) {
    return isTotal(deed) ? std::max(before, amount) : before + amount;
}

/// Tells it to all that count what the player does: `Script::onDeed`.
void noteDeed(Session& session, Deed deed, Amount times = 1);
/// Brings the tasks and goals up to date that ask what the player has, such as heroes.
void countBelongings(Session& session);
/// Tasks for a day or for a season begin anew.
void renewTasks(Session& session, TaskType type);
/// For a mode that shows tasks on a screen of its own.
std::vector<TaskVo> specificTasks(Session& session, TaskType type, int subtype);
/// Takes the awards of all that are completed, for the caller to pay.
ItemCounts commitTasks(Session& session, TaskType type, int subtype);

}  // namespace standin
