/*
 * Opens the friend screens in the states worth looking at, mostly by one call to the controller,
 * with a variant where the same screen can look different. The lists come from the game's own
 * data, and the battle results are built here.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleResult.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

FriendController& friends() {
    return FriendController::get();
}

// Passes a server record through the battle model's parser, so the view gets the same kind of data
// as after a real battle.
void showResult(bool isWon) {
    friends().openCompareResultView({BattleController::get().getModel().parseBattleServerData(
        {.battleId = BattleId("7"), .result = isWon, .battleType = BATTLE_TYPE::CompareDup})});
}

}  // namespace

SCENARIO(FriendView) {
    friends().openFriendView();
}
SCENARIO(FriendListView) {
    friends().openFriendView();
}
// A new player has no friends yet, which gives the empty list.
SCENARIO(FriendListView, .variant = "empty", .boot = Boot::NewPlayer) {
    friends().openFriendView();
}
SCENARIO(FriendListView, .variant = "removing") {
    friends().openFriendView();
    tapAndSettle(game, "btn_delete");
}
SCENARIO(FriendGiftView) {
    friends().openFriendView(FriendListType::GIFT);
}
SCENARIO(FriendApplicationsView) {
    friends().openFriendView(FriendListType::APPLY);
}
SCENARIO(FriendBlackView) {
    friends().openFriendView(FriendListType::BLACK);
}
SCENARIO(FriendAddView) {
    friends().openAddFriendView();
}
SCENARIO(SamplePlayerInfoView) {
    friends().reqPlayerInfo(PlayerId("7002"));
}
SCENARIO(SamplePlayerInfoView, .variant = "from-the-chat") {
    friends().reqPlayerInfo(PlayerId("7021"), Player_Source::General, CardFunType::General, {.isShowCallBtn = true});
}
SCENARIO(LadderPlayerInfoView) {
    friends().reqPlayerInfo(PlayerId("7004"), Player_Source::Ladder, CardFunType::Ladder);
}
SCENARIO(AccusationView) {
    friends().openAccusationView({"OldTiger", PlayerId("7005")});
    // The view has to settle before its third item can be tapped.
    game.settle();
    game.tap("wt_item_2");
}
SCENARIO(BattleCompareResultView) {
    showResult(true);
}
SCENARIO(BattleCompareResultView, .variant = "lost") {
    showResult(false);
}
