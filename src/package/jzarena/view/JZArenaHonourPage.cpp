/*
 * Fills the honour slots from the model's list, and below them the awards for the player's present
 * dan and rank. `show` draws both, while `showHonours` can run alone when only the list or its
 * likes have changed. A slot without an entry stays in place, marked as vacant.
 */
#include "package/jzarena/view/JZArenaHonourPage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/hero/HeroTables.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/view/DanBadge.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"

namespace {

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

void showPlayer(const Widget& slot, const JZArenaHonour& honour) {
    const std::optional<int> heroTid = addPlayerImage(*slot.find<Picturebox>("img_player"), honour.player_image);
    // An image that belongs to no hero is looked up as 0, and without a hero row the camp falls
    // back to 1, so there is always a number for the background: camp 2 gives `jz_arena_honour2`.
    const auto hero = ConfigManager::getHeroConfig(heroTid.value_or(0));
    const int camp = hero ? static_cast<int>(hero->camp_type) : 1;
    slot.find("img_camp")->setPicture(PathUtil::getPngPath(fmt::format("jz_arena/jz_arena_honour{}", camp)));

    const LoginModel& login = LoginController::get().getModel();
    // A server id of 0 means that there is no zone to put before the name.
    const std::string zone =
        honour.player_server_id != 0 ? login.getServerZone(honour.player_server_id, {.asText = true}) : "";
    slot.find<Label>("lab_name")->setText(zone + honour.player_name);
    slot.find<Label>("lab_fight")->setText(honour.player_fight);
    slot.find("wt_fight")->restack();
    showDanBadge(*slot.find("wt_dan"), honour.dan);
}

}  // namespace

void JZArenaHonourPage::setUp() {
    onClick("btn_preview", [] { Game().UI.openUI(UI::JZArenaRankAwardView); });
}

void JZArenaHonourPage::show() {
    showHonours();
    showAwards(find("wt_ownAwards"), JZArenaModel::getRankAwardList(arena().getDan(), arena().getRank()));
}

void JZArenaHonourPage::showHonours() {
    const std::vector<JZArenaHonour>& honours = arena().getHonourList();
    const auto slots = getRoot()->findNumbered("wt_honour");
    for (int index = 0; index < std::ssize(slots); ++index) {
        const Widget& slot = *slots[index];
        // Points into the model's list and is used only during this pass.
        const JZArenaHonour* honour = index < std::ssize(honours) ? &honours[index] : nullptr;
        slot.find("wt_player")->setVisible(honour != nullptr);
        slot.find("lab_vacant")->setVisible(!honour);
        if (honour) showPlayer(slot, *honour);

        const auto thumb = slot.find<Button>("btn_thumb");
        thumb->find<Label>("lab_likes")->setText(honour ? honour->count : 0);
        thumb->restack();
        thumb->setGray(!honour || !honour->canBeLiked());
        // The handler copies the id rather than keeping the pointer, as the list may have changed
        // by the time of the tap. A vacant slot gets an empty id, which sends nothing.
        onClick(thumb, [playerId = honour ? honour->player_id : PlayerId()] {
            if (playerId) JZArenaController::get().reqJZArenaGiveThumbs(playerId);
        });
    }
}
