/*
 * Maps a source of rewards to the draw that can be repeated from it. The reward display looks its
 * source up when it opens, keeps the row, words its button with the caption and the number of
 * draws, and calls `again` when that button is pressed. Most rows call the controller of their
 * feature directly, while the seer temple's row fires a global event. Nothing here holds state or
 * checks costs.
 */
#include "package/props/RepeatableDraws.h"

#include "base/Ranges.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/hero/HeroController.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsEvents.h"
#include "package/shop/treasure/LuckyTreasureController.h"

namespace {

using namespace ITEM_SOURCE_TYPE;
using namespace ITEM_CLIENT_SOURCE_TYPE;

// Each is formatted with the row's number of draws.
constexpr TextId kSummonAgain{11511}, kDrawAgain{53222}, kVisitAgain{614206};

// These helpers keep the rows below short. The lambdas there capture nothing, so they convert to
// the plain function pointer of `again` and the table can stay constexpr.
void drawBeauty(BeautyDraw draw) {
    ActivityLotteryController::get().handleBeautyDraw(draw);
}

void drawMagicHero(DrawKind kind) {
    ActivityLotteryController::get().sendMagicHeroLottry(kind);
}

void drawTeamTreasure(DrawKind kind) {
    ActivityGamesController::get().onYunyingTeamTreasureTake(kind);
}

void drawDial(int times) {
    ActivityBossController::get().onDialDrawAgain(times);
}

void recruitGods(int times) {
    ActivityRecruitController::get().GodsAndDevilsGoAgain(times);
}

void drawLuck(LuckyTreasure wheel, LuckyDraw draw) {
    LuckyTreasureController::get().onMoreLuck(wheel, draw);
}

// The number of draws serves the caption only and is not handed to `again`, so a change to one
// must be matched in the other. The argument speaks the feature's own terms: `LuckyDraw::Many`
// goes with 15 draws on the ordinary wheel and 10 on the advanced one, and the national war takes
// 2 for its row of 5.
constexpr RepeatableDraw ITEM_SOURCE_DATA[] = {
    {SOURCE_HERO_SEER_TEMPLE, kSummonAgain, 1, [] { fireGlobalEvent(Event::ONE_MORE_SUMMON_HEOR); }},
    {SOURCE_LUCK_TREASURE_ONE, kDrawAgain, 1, [] { drawLuck(LuckyTreasure::Ordinary, LuckyDraw::One); }},
    {SOURCE_LUCK_TREASURE_CONTINUE, kDrawAgain, 15, [] { drawLuck(LuckyTreasure::Ordinary, LuckyDraw::Many); }},
    {SOURCE_HIGH_TREASURE_ONE, kDrawAgain, 1, [] { drawLuck(LuckyTreasure::Advanced, LuckyDraw::One); }},
    {SOURCE_HIGH_TREASURE_CONTINUE, kDrawAgain, 10, [] { drawLuck(LuckyTreasure::Advanced, LuckyDraw::Many); }},
    {SOURCE_BEAUTY_DRAW_GOLD, kVisitAgain, 1, [] { drawBeauty(BeautyDraw::Diamonds); }},
    {SOURCE_BEAUTY_DRAW_ONE, kVisitAgain, 1, [] { drawBeauty(BeautyDraw::One); }},
    {SOURCE_BEAUTY_DRAW_FIVE, kVisitAgain, 5, [] { drawBeauty(BeautyDraw::Five); }},
    {SOURCE_ACTIVITY_RAIDERS_ONE, kDrawAgain, 1, [] { drawTeamTreasure(DrawKind::One); }},
    {SOURCE_ACTIVITY_RAIDERS_TENTH, kDrawAgain, 10, [] { drawTeamTreasure(DrawKind::Ten); }},
    {SOURCE_ACTIVITY_SOLO_ONE, kDrawAgain, 1, [] { drawDial(1); }},
    {SOURCE_ACTIVITY_SOLO_TENTH, kDrawAgain, 10, [] { drawDial(10); }},
    {FUSHI_LOTTERY_ONE_TIMES, kDrawAgain, 1, [] { HeroStoneController::get().reqMagicStonePray(PrayKind::One); }},
    {FUSHI_LOTTERY_TEM_TIMES, kDrawAgain, 10, [] { HeroStoneController::get().reqMagicStonePray(PrayKind::Ten); }},
    {SOURCE_NATIONAL_WAR_LUCK_ONE, kDrawAgain, 1, [] { NationalWarController::get().onMoreLuck(1); }},
    {SOURCE_NATIONAL_WAR_LUCK_CONTINUE, kDrawAgain, 5, [] { NationalWarController::get().onMoreLuck(2); }},
    {SOURCE_GODSANDDEVILS_TREASURE_ONE, kDrawAgain, 1, [] { recruitGods(1); }},
    {SOURCE_GODSANDDEVILS_TREASURE_CONTINUE, kDrawAgain, 10, [] { recruitGods(10); }},
    {SOURCE_MAGICHERO_TREASURE_ONE, kDrawAgain, 1, [] { drawMagicHero(DrawKind::One); }},
    {SOURCE_MAGICHERO_TREASURE_CONTINUE, kDrawAgain, 10, [] { drawMagicHero(DrawKind::Ten); }},
};

}  // namespace

// The row lives in the static table, so a caller may keep the pointer.
const RepeatableDraw* findRepeatableDraw(int sourceType) {
    return findBy(ITEM_SOURCE_DATA, &RepeatableDraw::sourceType, sourceType);
}
