#pragma once

#include "package/friend/view/PlayerCardView.h"

/// The card of a player met in a war between servers. Each war asks for his heroes in its own name.
class DorAduzePlayerInfoView : public PlayerCardView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_player_info.ui";
    using PlayerCardView::PlayerCardView;
    void active(const SC_GET_PLAYER_INFO& player);

protected:
    void onHeroItemClick(const PlayerId& player, const HeroId& hero) override;
};
