/*
 * Shows how a comparison fight ended and offers to share it or watch it again. Opening picks the
 * sound, the pictures and the caption of the wide share button from the battle. The button
 * handlers read the battle again through getResult() when tapped, and each closes the window after
 * its request.
 */
#include "package/friend/view/BattleCompareResultView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"

namespace {

using ChatDefine::channelID;

struct WorldShare {
    channelID channel{};
    TextId caption;
};

// Channel and caption come from one place, so the button's text always agrees with the channel it
// posts to. A type other than the two tested goes to the world channel.
WorldShare worldShareOf(BATTLE_TYPE type) {
    if (type == BATTLE_TYPE::CompareProvince) return {channelID::province, TextId{17656}};
    if (type == BATTLE_TYPE::CrossCompare) return {channelID::corssServer, TextId{17639}};
    return {channelID::world, TextId{17640}};
}

}  // namespace

void BattleCompareResultView::bindAllEvents() {
    onClick("btn_worldShare", [this] { share(worldShareOf(getResult().battle->getBattleType()).channel); });
    onClick("btn_guildShare", [this] { share(channelID::guild); });
    onClick("btn_vedio", [this] {
        BattleController::get().reqBattleVideo(getResult().battle->getId());
        close();
    });
}

void BattleCompareResultView::active(const BattleResult& result) {
    const bool isWon = result.battle->getSelfIsWin();
    isWon ? showResult(result) : setResult(result);
    isWon ? BattleController::get().playSuccessSound() : BattleController::get().playFailSound();
    find("img_ground")->setPicture(resultGround(isWon));
    find("img_fail")->setPicture(isWon ? "" : PathUtil::getPngPath("battle_fail_title"));
    find<Label>("lab_worldshare")->setText(lang(worldShareOf(result.battle->getBattleType()).caption));
}

/// It closes even if the player has just shared another, which is refused.
void BattleCompareResultView::share(channelID channel) {
    BattleController::get().reqBattleShare(channel, getResult().battle->getId());
    close();
}
