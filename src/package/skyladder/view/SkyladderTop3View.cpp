/*
 * Shows the three best players on their places and lets the player like them or look at them. On
 * opening it draws what the model already has and asks for the list anew; the answer makes the
 * model fire its event, which draws the places again. Places count from 1, as the server expects
 * them, and are turned into indexes only where a list is read.
 */
#include "package/skyladder/view/SkyladderTop3View.h"

#include "core/mvc/ViewKit.h"
#include "package/common/RankBoard.h"
#include "package/friend/FriendController.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/skyladder/model/SkyladderModel.h"

namespace {

constexpr int kPlaces = 3;

}  // namespace

void SkyladderTop3View::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::LadderTop3HeroChange, [this] { refreshView(); });
}

void SkyladderTop3View::setUp() {
    // The order found here decides which widget is which place, and the layout needs at least
    // kPlaces of them, since each refresh goes through all the places.
    for (const Ref<Widget>& place : findNumbered("wt_item")) _places.push_back(makePart<PodiumPlace>(place));
}

void SkyladderTop3View::active() {
    refreshView();
    SkyladderController::get().reqHeroHallList();
}

void SkyladderTop3View::deactive() {
    for (const Ref<PodiumPlace>& place : _places) place->clear();
}

void SkyladderTop3View::showPlace(int place, const std::optional<PodiumPlayer>& player) {
    at(_places, place - 1)->show(player);
}

void SkyladderTop3View::showLiked(int place, Amount likes, bool canLike) {
    at(_places, place - 1)->showLikes(likes, canLike);
}

void SkyladderTop3View::refreshView() {
    const std::vector<LadderHallEntry>& best = SkyladderController::get().getModel().getTop3HeroList();
    for (int place = 1; place <= kPlaces; ++place) {
        // With fewer than three entries the places left over are shown without a player, which
        // also removes one from an earlier list.
        const LadderHallEntry* entry = tryAt(best, place - 1);
        if (!entry) {
            showPlace(place, {});
            continue;
        }
        // The raised number is worked out in advance and shown right after the request, without
        // waiting for an answer: 12 likes become 13. The callbacks copy what they need, because
        // entry points into the model's list, which the next hall packet replaces.
        const auto like = [this, place, likes = entry->liked + 1] {
            SkyladderController::get().reqLike(place);
            showLiked(place, likes);
        };
        const auto look = [id = entry->player_id] {
            FriendController::get().reqPlayerInfo(id, Player_Source::General, CardFunType::Ladder);
        };
        showPlace(place, PodiumPlayer{.name = nameWithZone(entry->server_id, entry->player_name),
                                      .note = entry->guild_name,
                                      .imageId = entry->image,
                                      .skin = {entry->fashion_id, entry->fashion_lv},
                                      .likes = entry->liked,
                                      .canLike = !entry->is_like,
                                      .onLike = whileAlive(like),
                                      .onLook = detached(look)});
    }
}
