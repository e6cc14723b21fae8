#include "package/friend/view/BattleCompareResultView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/ResultPopup.h"

namespace {

using ChatDefine::channelID;

constexpr Vec2 kTitlePlace{200, 68};

struct WorldShare {
    channelID channel{};
    TextId caption;
};

WorldShare worldShareOf(BATTLE_TYPE type) {
    if (type == BATTLE_TYPE::CompareProvince) return {channelID::province, TextId{17656}};
    if (type == BATTLE_TYPE::CrossCompare) return {channelID::corssServer, TextId{17639}};
    return {channelID::world, TextId{17640}};
}

}  // namespace

void BattleCompareResultView::bindAllEvents() {
    const auto share = [this](channelID channel) {
        BattleController::get().reqBattleShare(channel, _oneBattleDataVo->getId());
        close();
    };
    onClick("btn_worldShare", [this, share] { share(worldShareOf(_oneBattleDataVo->getBattleType()).channel); });
    onClick("btn_guildShare", [share] { share(channelID::guild); });
    onClick("btn_vedio", [this] {
        BattleController::get().reqBattleVideo(_oneBattleDataVo->getId());
        close();
    });
    onClick("btn_harm", [this] { Game().UI.openUI(UI::BattleHarmView, {.battle = _oneBattleDataVo}); });
}

void BattleCompareResultView::setUp() {
    ScreenAdapter::get().scaleToWith(*find("wt_container"));
}

void BattleCompareResultView::active(const BattleResult& result) {
    _oneBattleDataVo = result.battle;
    find<Label>("lab_worldshare")->setText(lang(worldShareOf(_oneBattleDataVo->getBattleType()).caption));
    const bool isWon = _oneBattleDataVo->getSelfIsWin();
    find("img_ground")->setPicture(resultGround(isWon));
    if (isWon) {
        BattleController::get().playSuccessSound();
        _title = addUITitleEffect(*find("img_title_anim"), "E10001_QM", kTitlePlace);
        find("img_fail")->setPicture("");
    } else {
        BattleController::get().playFailSound();
        find("img_fail")->setPicture("png/battle_fail_title.png");
    }
}

void BattleCompareResultView::deactive() {
    removeTitleEffect(_title);
    _oneBattleDataVo = nullptr;
}
