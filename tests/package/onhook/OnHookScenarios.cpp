/*
 * Brings each idle screen into a state worth looking at, by server messages, events or direct
 * controller calls. Messages that decide what a screen shows are mostly pushed before it opens;
 * the victory variant needs the stage screen first, so that it sees the stage change.
 */
#include "package/battle/BattleScreens.h"
#include "package/onhook/OnHookFixture.h"
#include "support/Scenario.h"

SCENARIO(OnHookView) {
    openStageScreen(game);
}

SCENARIO(OnHookView, .variant = "new", .boot = Boot::NewPlayer) {
    openStageScreen(game);
}

SCENARIO(OnHookView, .variant = "victory") {
    openStageScreen(game);
    // The new stage has to arrive before the victory screen closes, since the close event shows
    // the rise in income.
    game.push(SC_ON_HOOK_INFO{10510});
    fireGlobalEvent(Event::UI_CLOSE, {UI::BattleSuccView});
}

SCENARIO(OnHookMapView) {
    game.push(SC_ON_HOOK_INFO{10340});
    openStageScreen(game);
    // Waits for the first reward icon, so the idle fight is under way.
    game.advanceUntil([&] { return game.isVisible("img_reward"); });
}

SCENARIO(OnHookTopView) {
    game.push(SC_STORY_EXTRA{{{.index = 52, .state = OnHookDefine::AwardState::CanGet, .award_list = {{3, 100}}}}});
    OnHookController::get().openOnHookTopView();
}

SCENARIO(OnHookWorldLevelView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_WORLD_LEVEL_VIEW);
}

SCENARIO(OnHookFastFightView) {
    game.push(SC_ON_HOOK_VIP{0, 0, 2, 3});
    fireGlobalEvent(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW);
}

SCENARIO(OnHookFightResultView) {
    OnHookController::get().reqOnHookGetAward(OnHookDefine::GetAwardType::Normal);
    stageModel().setIsShowOnHookTip(false);
}

SCENARIO(OnHookEarningsView) {
    OnHookController::get().reqOnHookTime();
}

SCENARIO(OnHookAwardView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_AWARD_VIEW);
}

SCENARIO(OnHookDropInfoView) {
    game.push(SC_ON_HOOK_INFO{10130});
    fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW);
}

SCENARIO(OnHookDropBossView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW);
}

SCENARIO(OnHookDropView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW);
    // The dialog must have come to rest before its tab can be tapped.
    game.settle();
    game.tapText("Idle");
}

SCENARIO(OnHookVideoView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIDEO_VIEW);
}

SCENARIO(OnHookDescView) {
    fireGlobalEvent(Event::ON_HOOK_OPEN_DESC_VIEW);
}

SCENARIO(OnHookDialogView) {
    // This message is all that sets the scenario apart from OnHookDescView; the event is the same.
    game.push(SC_ON_HOOK_CHAPTER_STATE{1});
    fireGlobalEvent(Event::ON_HOOK_OPEN_DESC_VIEW);
}
