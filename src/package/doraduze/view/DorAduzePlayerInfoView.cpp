/*
 * Fills the card from one player packet through the inherited helpers, and passes a tap on a hero
 * on as a request marked with this war's source and type.
 */
#include "package/doraduze/view/DorAduzePlayerInfoView.h"

#include "core/mvc/ViewKit.h"
#include "package/friend/FriendController.h"

namespace {

constexpr TextId kNoGuild{17043}, kDragonLevel{541003};

}  // namespace

void DorAduzePlayerInfoView::active(const SC_GET_PLAYER_INFO& player) {
    showPerson(player);
    // A player without a guild gets a set text in place of an empty label.
    find<Label>("lab_guild")->setText(player.guild_name.empty() ? lang(kNoGuild) : player.guild_name);
    showHeroes(player, true);
    showDragon(player, kDragonLevel, {.showsStars = true});
}

void DorAduzePlayerInfoView::onHeroItemClick(const PlayerId& player, const HeroId& hero) {
    FriendController::get().reqGetHeroInfo(player, hero, Player_Source::DorAduze, HeroFunType::DorAduze);
}
