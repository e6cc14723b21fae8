/*
 * Holds the parts from which player cards are put together: the person, the heroes and the dragon.
 * A card calls those it needs with the server's answer, and each part writes straight into the
 * widgets of that card's layout. The parts store nothing in the view; a hero's tap handler carries
 * the ids it needs.
 */
#include "package/friend/view/PlayerCardView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/KnownRows.h"
#include "package/friend/FriendController.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/StateContainer.h"

namespace {

/// From the next level on, a badge stands in place of the number.
constexpr int kTopVipNumber = 13;

}  // namespace

// Level 13 still shows the number's background, 14 shows the badge, and a negative level shows
// neither picture. The restack comes last, once it is settled which pictures are visible.
void showVip(const Widget& head, int vip) {
    const bool hasBadge = vip > kTopVipNumber;
    head.find("img_vip")->setVisible(hasBadge);
    head.find("img_vipBg")->setVisible(!hasBadge && vip >= 0);
    head.find<Label>("lab_vip")->setText(vip);
    head.find("wt_name")->restack();
}

void PlayerCardView::showPerson(const SC_GET_PLAYER_INFO& player) {
    PropHead::createHead(find("wt_head"), player.head_id,
                         {.frameId = player.head_bg, .lv = player.level, .sex = player.sex, .fit = true});
    find<Label>("lab_playerName")->setText(player.name);
    find<Label>("lab_fight")->setText(player.fight);
    showVip(*getRoot(), player.vip);
}

void PlayerCardView::showHeroes(const SC_GET_PLAYER_INFO& player, bool areLinked) {
    // Id and substitutes are captured by value, so filling a cell does not depend on the packet,
    // which is only a reference here.
    const auto fill = [this, id = player.id, substitutes = player.alternate_list, areLinked](
                          Widget& cell, const ServerOtherHero& hero) {
        // A hero is a substitute if its own id, not its hero_tid, is in the alternate list.
        PropHeroOptions options{.star = hero.hero_star,
                                .lv = hero.hero_level,
                                .fashionId = hero.fashion_id,
                                .twoImage = hero.two_image,
                                .isAlternate = contains(substitutes, hero.id)};
        // Set only where the card wants it: the ladder card passes false, and its heroes get no
        // tap handler from here.
        if (areLinked) options.onTap = whileAlive([this, id, hero = hero.id] { onHeroItemClick(id, hero); });
        PropHero::createHead(refOf(cell), hero.hero_tid, options);
    };
    find<List>("pgv1")->setItems(knownHeroes(player.hero_list, &ServerOtherHero::hero_tid), fill,
                                 ScrollPosition::Reset);
}

void PlayerCardView::onHeroItemClick(const PlayerId& player, const HeroId& hero) {
    FriendController::get().reqGetHeroInfo(player, hero);
}

// The caller chooses the text for the level, so each card can word it differently.
void PlayerCardView::showDragon(const SC_GET_PLAYER_INFO& player, TextId level, const DragonSlotOptions& slots) {
    find<Label>("lbl_dragon_lv")->setText(lang(level, player.dragon_level));
    showDragonSlots(*getRoot(), player.dragon_slot_list, slots);
}
