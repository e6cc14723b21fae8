/*
 * Shows one place of a ranking, either taken or empty. show() drops the former figure before it
 * looks at the new player, so an emptied place keeps none, and then builds either the statue or
 * the hero's figure.
 */
#include "package/common/PodiumPlace.h"

#include "package/common/LikeButton.h"
#include "platform/qx/Label.h"

void PodiumPlace::show(const std::optional<PodiumPlayer>& player) {
    _figure.destroy();
    find("wt_player")->setVisible(player.has_value());
    find("lbl_empty_tip")->setVisible(!player);
    if (!player) return;

    const Ref<Widget> stand = find("wt_model");
    // Halfway across the stand: one that is 200 wide has its figure at x 100.
    const FigureOptions options{.actions = {"show"}, .position = {stand->getWidth() / 2, 0}};
    if (player->statue.empty()) {
        _figure = addHeroModelByHead(*stand, player->imageId, options, player->skin);
    } else {
        _figure.set = addSpineSetRoToNode(*stand, player->statue, options.actions, {.position = options.position});
        _figure.set->play(options.actions.front());
    }
    find<Label>("lab_name")->setText(player->name);
    find<Label>("lab_note")->setText(player->note);
    showLikes(player->likes, player->canLike);
    onClick("btn_like", [onLike = player->onLike] { onLike(); });
    onClick(stand, [onLook = player->onLook] { onLook(); });
    // Without onLook the stand takes no touch, so a tap does not reach the empty callback.
    stand->setTouchEnabled(static_cast<bool>(player->onLook));
}

// The leading :: in the body picks the free function; without it the name would find this member
// instead.
void PodiumPlace::showLikes(Amount likes, bool canLike) const {
    ::showLikes(find("btn_like"), likes, canLike);
}
