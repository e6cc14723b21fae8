#include "package/common/PodiumPlace.h"

#include "platform/qx/Button.h"
#include "platform/qx/Label.h"

void PodiumPlace::show(const std::optional<PodiumPlayer>& player) {
    _figure.destroy();
    find("wt_player")->setVisible(player.has_value());
    find("lbl_empty_tip")->setVisible(!player);
    if (!player) return;

    const Ref<Widget> stand = find("wt_model");
    _figure = addHeroModelByHead(*stand, player->imageId, {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}},
                                 player->skin);
    find<Label>("lab_name")->setText(player->name);
    find<Label>("lab_note")->setText(player->note);
    showLikes(player->likes, player->canLike);
    onClick("btn_like", [onLike = player->onLike] { onLike(); });
    onClick(stand, [onLook = player->onLook] { onLook(); });
    stand->setTouchEnabled(static_cast<bool>(player->onLook));
}

void PodiumPlace::showLikes(Amount likes, bool canLike) const {
    const auto button = find<Button>("btn_like");
    button->find<Label>("lab_likes")->setText(likes);
    button->find("wt_likes")->restack();
    button->setEnabled(canLike);
    button->setGray(!canLike);
}
