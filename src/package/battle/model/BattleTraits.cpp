/*
 * Keeps one constant table of how the battle types differ and answers questions from it. A row
 * states only what departs from the member defaults of BattleTraits, so a field left out is a
 * choice too: without a skip rule it is Never, and without result screens the fight ends on Succ
 * or Fail. The other three functions start from getTraits, which finds the row, and routeResult
 * then turns the row and the outcome into a screen and a sound. Nothing here changes at run time,
 * so the calls may come in any order.
 */
#include "package/battle/model/BattleTraits.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"

namespace {

using Type = BATTLE_TYPE;
using Skip = BattleSkipRule;
using Close = BattleCloseRule;
using Result = BattleResultScreen;
using Back = BattleReturn;
using enum BattleTraits::Flag;

// clang-format off
constexpr BattleTraits kTraits[] = {
    {.type = Type::Story, .name = TextId{17616}, .background = 10007, .flags = Pve, .back = Back::OnHook},
    {.type = Type::PVP, .name = TextId{17610}, .background = 10005, .flags = Pvp, .skip = Skip::Always,
     .won = Result::ArenaSucc, .lost = Result::ArenaFail},
    {.type = Type::Tianti, .name = TextId{17614}, .background = 10016, .flags = Pvp | SkipsToHalf,
     .skip = Skip::OldServer, .won = Result::ArenaSucc, .lost = Result::ArenaFail},
    {.type = Type::GuildDup, .name = TextId{17617}, .background = 10019, .flags = Pve | BossDamage,
     .skip = Skip::OldServer, .won = Result::GuildDupSucc},
    {.type = Type::EndlessDup, .name = TextId{17618}, .background = 10020, .flags = Pve | Wave | Endless,
     .won = Result::EndlessSucc, .lost = Result::EndlessSucc, .back = Back::DupHub},
    {.type = Type::CoinDup, .name = TextId{17619}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc, .back = Back::DupHub},
    {.type = Type::ExpDup, .name = TextId{17620}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc, .back = Back::DupHub},
    {.type = Type::HeroDup, .name = TextId{17621}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc, .back = Back::DupHub},
    {.type = Type::ArtifactDup, .name = TextId{17622}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc, .back = Back::DupHub},
    {.type = Type::RuneDup, .name = TextId{17623}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc, .back = Back::DupHub},
    {.type = Type::TowerDup, .name = TextId{17624}, .flags = Pve | SkipsToHalf, .skip = Skip::OnceHighInTower,
     .won = Result::TowerSucc},
    {.type = Type::CompareDup, .name = TextId{17612}, .background = 10005,
     .flags = Pvp | Compare | SkipsToHalf | QuietResult, .skip = Skip::Always, .won = Result::Compare,
     .lost = Result::Compare},
    {.type = Type::GuildWar, .name = TextId{17613}, .background = 10015, .flags = SkipsToHalf, .skip = Skip::OldServer,
     .won = Result::GuildWarSucc},
    {.type = Type::HeroExpedition, .name = TextId{17625}, .background = 10007, .skip = Skip::ExpeditionAllows,
     .won = Result::EndlessSucc},
    {.type = Type::Adventure, .name = TextId{17626}, .won = Result::None},
    {.type = Type::Ele, .name = TextId{17627}, .background = 10023, .skip = Skip::ElementLevel},
    {.type = Type::Chamption, .name = TextId{17611}, .background = 10010, .flags = Pvp | SkipsToHalf,
     .skip = Skip::Once, .replaySkip = Skip::Once},
    {.type = Type::Heaven, .name = TextId{17629}, .background = 10013, .flags = Wave, .skip = Skip::HeavenVip,
     .won = Result::HeavenSucc},
    {.type = Type::UncommonStep, .name = TextId{17615}, .background = 10022, .flags = Pvp, .skip = Skip::SeasonVip,
     .won = Result::UncommonStepSucc, .lost = Result::UncommonStepFail, .back = Back::UncommonStep},
    {.type = Type::StarRiverTemple, .name = TextId{17628}, .won = Result::TempleSucc},
    {.type = Type::CrossArena, .background = 10021},
    {.type = Type::WeekChamption, .background = 10024},
    {.type = Type::HightTower, .background = 10027, .skip = Skip::Always, .won = Result::HightTowerSucc},
    {.type = Type::HightTowerChallenge, .background = 10027, .skip = Skip::Always,
     .won = Result::HightTowerChallengeSucc, .lost = Result::HightTowerChallengeFail},
    {.type = Type::DragonUnlockDup, .background = 10026, .back = Back::DragonTask},
    {.type = Type::DorAduze, .flags = SkipsToHalf, .skip = Skip::Once},
    {.type = Type::WorldBoss, .background = 10026, .flags = BossDamage, .skip = Skip::WorldBossVip,
     .won = Result::WorldbossSucc},
    {.type = Type::YUNYING_BOSS, .won = Result::EndlessSucc},
    {.type = Type::TeamArena, .background = 10028, .replaySkip = Skip::Always, .back = Back::VideoDetails},
    {.type = Type::CrossCompare, .background = 10005, .flags = Pvp | Compare | SkipsToHalf | QuietResult,
     .skip = Skip::Always, .won = Result::Compare, .lost = Result::Compare},
    {.type = Type::YUNYING_SERVER_BOSS, .flags = BossDamage | QuietResult, .skip = Skip::Always,
     .won = Result::EndlessSucc, .lost = Result::EndlessSucc},
    {.type = Type::KingUncommonStep, .name = TextId{541004}, .background = 10034, .flags = SkipsToHalf,
     .skip = Skip::OldServer, .replaySkip = Skip::Always, .won = Result::ArenaSucc, .lost = Result::ArenaFail},
    {.type = Type::Excursion, .background = 10030, .won = Result::ExcursionSucc},
    {.type = Type::NationalWar, .background = 10029, .flags = QuietResult, .skip = Skip::Always,
     .won = Result::NationalWarSucc, .lost = Result::NationalWarSucc},
    {.type = Type::MergeServer, .name = TextId{608316}, .won = Result::MergeServerSucc},
    {.type = Type::MergeServer2, .flags = BossDamage | QuietResult, .skip = Skip::Always, .won = Result::Damage,
     .lost = Result::Damage},
    {.type = Type::Wrangle, .skip = Skip::Always, .won = Result::WrangleSucc},
    {.type = Type::CompareProvince, .background = 10005, .flags = Pvp | Compare | SkipsToHalf | QuietResult,
     .skip = Skip::Always, .won = Result::Compare, .lost = Result::Compare},
    {.type = Type::CrossBoss, .background = 10032, .flags = BossDamage, .skip = Skip::Always,
     .won = Result::WorldbossSucc},
    {.type = Type::JZ_Arena1, .background = 10035, .replaySkip = Skip::Always, .replayClose = Close::OutsideList},
    {.type = Type::JZ_Arena2},
    {.type = Type::JZ_Arena3},
    {.type = Type::ActivityBlackDragonTrial, .flags = BossDamage | QuietResult, .skip = Skip::Always,
     .replaySkip = Skip::Always, .replayClose = Close::Never, .won = Result::Damage, .lost = Result::Damage},
    {.type = Type::YunyingArtifactMonoply, .name = TextId{603176}, .skip = Skip::Always, .won = Result::EndlessSucc},
    {.type = Type::ViceHero, .name = TextId{603259}, .background = 10018, .flags = Pve | DailyDup,
     .won = Result::TowerSucc},
    {.type = Type::TaotieSmallBoss1, .background = 10036, .flags = Taotie | BossDamage},
    {.type = Type::TaotieSmallBoss2, .background = 10036, .flags = Taotie | BossDamage},
    {.type = Type::TaotieSmallBoss3, .background = 10036, .flags = Taotie | BossDamage},
    {.type = Type::TaotieBigBoss, .background = 10036, .flags = Taotie | BossDamage},
    {.type = Type::NKTrials, .name = TextId{17618}, .background = 10038, .flags = Wave | Endless,
     .won = Result::EndlessSucc, .lost = Result::EndlessSucc, .back = Back::NKTrials},
    {.type = Type::YunyingBeautyBattle, .name = TextId{614208}, .flags = BeautyBattle | BossDamage | QuietResult,
     .skip = Skip::Always, .replaySkip = Skip::Always, .replayClose = Close::Never, .won = Result::LshySuccPve,
     .lost = Result::LshySuccPve},
    {.type = Type::YunyingBeautyBattle2, .name = TextId{614208}, .background = 10010,
     .flags = BeautyBattle | QuietResult, .replaySkip = Skip::Always, .replayClose = Close::Never,
     .won = Result::LshySuccPve, .lost = Result::LshySuccPve, .back = Back::VideoDetails},
    {.type = Type::EquityPvp, .name = TextId{607110}, .background = 10039, .replaySkip = Skip::Always,
     .replayClose = Close::OutsideList},
    {.type = Type::DragonDestinyTest, .name = TextId{608804}, .replaySkip = Skip::Always,
     .replayClose = Close::OutsideList},
    {.type = Type::JZ_FIGHT, .skip = Skip::Always, .replaySkip = Skip::Always, .won = Result::JzFightSucc},
    {.type = Type::WiseCounsel, .name = TextId{616355}, .skip = Skip::Always, .won = Result::EndlessSucc},
    {.type = Type::Drama, .background = 10016, .flags = Pve},
};
// clang-format on

}  // namespace

// Searches the table by the type member, so the order of the rows carries no meaning and a new
// type needs only a row of its own. Keep one row per type, since a single one is returned. Both
// possible results live as long as the program, so a caller may hold on to the reference. A row
// with nothing but a type, such as JZ_Arena2, gives the same values as no row at all, apart from
// that type.
const BattleTraits& BattleDefine::getTraits(BATTLE_TYPE type) {
    // Static, because a reference to it leaves the function. Its type member is the zero value of
    // BATTLE_TYPE and not the type that was asked for, so callers should go by their own argument.
    // A type without a row thus gets background 10009, no flags, Never for both skip rules, and
    // the Succ and Fail screens.
    static constexpr BattleTraits kDefaults;
    const BattleTraits* traits = findBy(kTraits, &BattleTraits::type, type);
    // The pointer is null when no row matches; callers get a reference either way and need no
    // check.
    return traits ? *traits : kDefaults;
}

// The result is for display and cannot serve as a key: EndlessDup and NKTrials share one text id,
// and so do the two YunyingBeautyBattle types.
std::string BattleDefine::BATTLE_TYPE_NAME(BATTLE_TYPE type) {
    const TextId name = getTraits(type).name;
    // The test comes before the lookup because several rows, CrossArena among them, carry no text
    // id, and neither do the defaults.
    return name ? lang(name) : "";
}

// True for EndlessDup, Heaven and NKTrials. Wave and Endless are separate flags and neither
// implies the other here: Heaven has waves but ends like an ordinary fight, while an endless type
// has to set both.
bool BattleDefine::getIsWaveBattleType(BATTLE_TYPE type) {
    return getTraits(type).has(Wave);
}

// Decides in three steps, and their order matters. An endless type is settled by hasItems alone
// and ignores won. Any other type picks its screen by won and ignores hasItems. Last comes the
// sound, which is left out when there is no screen or the type is quiet. For example, EndlessDup
// with won false and items gives EndlessSucc with the Success sound; without items it gives no
// screen and no sound.
BattleResultRoute BattleDefine::routeResult(BATTLE_TYPE type, bool won, bool hasItems) {
    const BattleTraits& traits = getTraits(type);
    // An endless run always ends in a loss or a retreat; what counts is whether it earned anything.
    if (traits.has(Endless))
        return hasItems ? BattleResultRoute{traits.won, BattleResultSound::Success} : BattleResultRoute{};

    // A row may set one side only, and the other keeps its default. GuildDup names just its won
    // screen, so a victory opens GuildDupSucc and a defeat the common Fail.
    const Result screen = won ? traits.won : traits.lost;
    // Naming only the screen leaves the sound at its default, None. A won Adventure fight has no
    // screen and so stays silent, yet a lost one opens Fail with the Failure sound, as its row
    // clears the won side only. CompareDup is quiet and opens Compare without a sound whichever
    // way it ends.
    if (screen == Result::None || traits.has(QuietResult)) return {screen};
    // The sound follows the outcome and not the screen, so a type that uses the same screen for
    // both sides would still sound different after a defeat unless it is marked QuietResult.
    return {screen, won ? BattleResultSound::Success : BattleResultSound::Failure};
}
