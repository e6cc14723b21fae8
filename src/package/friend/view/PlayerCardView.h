#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TeamCompanions.h"
#include "package/friend/FriendScreens.h"
#include "package/props/view/PropHero.h"

/// The VIP level in "ui/playerHead.ui", or in what has the same badges.
void showVip(const Widget& head, int vip);

/// What the cards of other players share: the head, the line-up and the dragon. A layout includes "ui/playerHead.ui"
/// and "ui/dragonRow.ui".
class PlayerCardView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void showPerson(const SC_GET_PLAYER_INFO& player);
    /// Unless they are linked, the heroes take no taps.
    void showHeroes(const SC_GET_PLAYER_INFO& player, bool areLinked);
    /// Asks for a hero that was tapped; the answer opens its card.
    virtual void onHeroItemClick(const PlayerId& player, const HeroId& hero);
    void showDragon(const SC_GET_PLAYER_INFO& player, TextId level, const DragonSlotOptions& slots);
};

/// The card of any player, with all that one can do with him.
class SamplePlayerInfoView : public PlayerCardView {
public:
    static constexpr auto UI_FILENAME = "ui/sample_player_info.ui";
    using PlayerCardView::PlayerCardView;
    void active(const PlayerCardArgs& args);

private:
    void bindAllEvents() override;
    void showStanding();
    void showButtons();
    void showBeauty();
    void blackList();
    void fight();
    void openProfile();
    /// For a button that leads on: the card closes after it.
    template <class Action>
    void onClickClosing(std::string_view button, Action action) {
        onClick(button, [this, action] {
            action(_param.id);
            close();
        });
    }

    SC_GET_PLAYER_INFO _param;
    ChatCardOrigin _chat;
};

/// The card of an opponent of the sky ladder.
class LadderPlayerInfoView : public PlayerCardView {
public:
    static constexpr auto UI_FILENAME = "ui/ladder_player_info.ui";
    using PlayerCardView::PlayerCardView;
    void active(const SC_GET_PLAYER_INFO& player);

private:
    void bindAllEvents() override;

    PlayerId _playerId;
    /// Among the player's opponents; 0 for none of them.
    int _rank = 0;
};
