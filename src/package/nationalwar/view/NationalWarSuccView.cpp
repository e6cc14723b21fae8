/*
 * Shows how a battle ended, with its plain awards, and offers to share it in the world or war
 * channel or to watch it again. Each button sends its request with the battle's id and then closes
 * the popup.
 */
#include "package/nationalwar/view/NationalWarSuccView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"

void NationalWarSuccView::bindAllEvents() {
    onClick("btn_worldShare", [this] { share(ChatDefine::channelID::world); });
    onClick("btn_guildShare", [this] { share(ChatDefine::channelID::NationWar); });
    onClick("btn_vedio", [this] {
        // The request goes before close(), since it reads the battle from this view's own result.
        BattleController::get().reqBattleVideo(getResult().battle->getId());
        close();
    });
}

void NationalWarSuccView::active(const BattleResult& result) {
    const bool isWon = result.battle->getSelfIsWin();
    isWon ? showResult(result) : setResult(result);
    find("img_ground")->setPicture(resultGround(isWon));
    find("img_fail")->setPicture(isWon ? "" : PathUtil::getPngPath("battle_fail_title"));
    showResultAwards(getPlainAwards(), {.showsTips = true});
}

/// It closes even if the player has just shared another, which is refused.
void NationalWarSuccView::share(ChatDefine::channelID channel) {
    BattleController::get().reqBattleShare(channel, getResult().battle->getId());
    close();
}
