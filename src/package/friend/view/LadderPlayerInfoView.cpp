#include "core/mvc/ViewKit.h"
#include "package/dragon/DragonTables.h"
#include "package/formation/FormationController.h"
#include "package/friend/view/PlayerCardView.h"
#include "package/props/PropsController.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropSkill.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/model/SkyladderModel.h"

namespace {

constexpr TextId kNotRanked{600802}, kDragonLevel{541003};

void showBallSkill(const Ref<Widget>& slot, const ServerDragonSlot& ball) {
    const auto row = ConfigManager::getDragonBallConfig(ball.dragon_ball_tid);
    if (!row) return;
    PropSkill::createHead(slot->find("wt_ball"), row->skill);
    const auto level = slot->find<Label>("lab_lv");
    level->setVisible(true);
    level->setText(PropsController::createBaseItemVo({ball.dragon_ball_tid, 1})->getItemStar());
}

}  // namespace

void LadderPlayerInfoView::bindAllEvents() {
    onClick("btn_report", [] { FormationController::get().openFormationView2(Formation_Tab_Type::Sky); });
    onClick("btn_addFriend", [this] {
        close();
        SkyladderController::get().reqChallenge(_playerId, _rank);
    });
}

void LadderPlayerInfoView::active(const SC_GET_PLAYER_INFO& player) {
    _playerId = player.id;
    _rank = SkyladderController::get().getModel().getRankByPlayerId(player.id);
    showPerson(player);
    find<Label>("lab_stage")->setText(_rank > 0 ? toText(_rank) : lang(kNotRanked));
    find<Label>("lab_guild")->setText(player.guild_name);
    find("wt_guild")->setVisible(!player.guild_name.empty());
    find("wt_lines")->restack();
    showHeroes(player, false);
    showDragon(player, kDragonLevel, showBallSkill);
}
