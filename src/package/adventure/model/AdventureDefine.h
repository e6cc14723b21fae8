#pragma once

/// The numbers that the adventure's server, tables and pictures share.
namespace AdventureDefine {

/// The entries of the hub, which are the rows of its table.
enum class ExploreViewIndex { God = 1, Element, WorldBoss, HeavenDup };

enum class EventType {
    None,
    Coin,
    Stone,
    Rune,
    Buff,
    Summon,
    Hp,
    Kill,
    Shop,
    Answer,
    Dialog,
    Key,
    Box,
    Morra,
    Mystery1,
    Mystery2,
    Monster,
};

enum class EventParamKey {
    MonsterGroupId = 1,
    AnswerId = 2,
    CurAnswer = 3,
    /// What the player answered, or the hand that he played.
    Option = 4,
    /// The right option or, in a game of morra, the other side's hand; there is one only after an answer.
    RightOption = 5,
    MorraBet = 6,
    RightAnswerNum = 12,
    AnswerTotalNum = 13,
};

enum class BlessingType { RecoverHp = 1, KillGuard, SummonMerchant };

enum class GridState { NotExplore, CanExplore, Doing, Completed };

/// Whether fights are skipped.
enum class SkipState { NotOpen, NotSkip, Skip };

// A floor: its entrance is cell 1. The boss waits at the other end, and guards stand on the way.
inline constexpr int kGridCount = 24, kBossGrid = 24;
constexpr bool isGuardGrid(int gridId) {
    return gridId == 5 || gridId == 10 || gridId == 15 || gridId == 20;
}
constexpr bool isFightGrid(int gridId) {
    return isGuardGrid(gridId) || gridId == kBossGrid;
}

}  // namespace AdventureDefine
