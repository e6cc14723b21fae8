/*
 * Fills the widgets that show a war's players and fights. The caller passes the widget and the
 * data with each call, and no state is kept here between calls. A fight goes side by side through
 * one helper for name, level and line-up, and then both result marks are set together. Replays go
 * to the battle controller.
 */
#include "package/doraduze/view/DorAduzeParts.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/battle/BattleController.h"
#include "package/common/LineUp.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kLevel{37033}, kNotBegun{1055050};
constexpr auto kWonMark = "txt_cn_common_90012.png", kLostMark = "txt_cn_common_90013.png";

void showSide(const Widget& side, const DorAduzeBattlePlayerInfoVo& player, bool isOver) {
    side.find<Label>("lab_name")->setText(player.player_info.player_name);
    side.find<Label>("lab_lv")->setText(lang(kLevel, player.player_info.player_lvl));
    side.find("img_result")->setVisible(isOver);
    // A fight that is over shows the health it left each hero with, and any other the health from
    // before it.
    showLineUp(side, mapped(player.hero_list, [isOver](const DorAduzePlayerHeroInfoVo& hero) {
                   return TeamHero{
                       .tid = hero.hero_tid,
                       .look = {.star = hero.hero_star, .lv = hero.hero_lv, .fashionId = hero.hero_fashion_id},
                       .cell = hero.pos,
                       .health = isOver ? HeroHealth{hero.hero_new_hp, hero.hero_new_max_hp}
                                        : HeroHealth{hero.hero_old_hp, hero.hero_old_max_hp}};
               }));
}

}  // namespace

void showWarrior(const Ref<Widget>& place, const DorAduzePlayerInfoVo& player) {
    PropHead::createHead(place, player.head_id,
                         {.lv = player.player_lvl,
                          .playerId = player.player_id,
                          .source = Player_Source::DorAduze,
                          .funType = CardFunType::DorAduze,
                          .fit = true});
}

// The pictures of both marks are set even while the fight is open, since `showSide` has hidden
// them until it is over. The winner is compared with the left player alone, so the right side gets
// the opposite mark.
void showFight(const Widget& form, const DorAduzeFight& fight) {
    const Ref<Widget> left = form.find("wt_left"), right = form.find("wt_right");
    showSide(*left, fight.left, fight.isOver);
    showSide(*right, fight.right, fight.isOver);
    showResult(*left->find("img_result"), *right->find("img_result"), fight.winner == fight.left.player_info.player_id);
}

void watchFight(const BattleId& battle) {
    // An empty id means there is nothing to replay, so the player gets a tip and no request is
    // sent.
    if (!battle) return TipsController::get().showTips(kNotBegun);
    BattleController::get().reqBattleVideo(battle);
}

void showResult(Widget& leftMark, Widget& rightMark, bool hasLeftWon) {
    leftMark.setPicture(hasLeftWon ? kWonMark : kLostMark);
    rightMark.setPicture(hasLeftWon ? kLostMark : kWonMark);
}
