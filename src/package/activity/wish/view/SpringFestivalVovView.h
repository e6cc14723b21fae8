#pragma once

#include <optional>

#include "package/activity/view/ActivityPage.h"
#include "package/activity/wish/ActivityWishScreens.h"

/// A wall with five wishes, each on a card in a window of its own. New ones take their places while the cards are out
/// of sight.
class SpringFestivalVovView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/spring_festival_vow.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override { _sliding = 0; }

    void onWall(const SC_YUNYING_WISH_WELL& wall);
    void onLiked(const SC_PLAYER_WISH_INFO& wish);
    void redraw();
    void fillCard(const Widget& card, const WishVo& wish) const;

    void slide();
    void moveCards();
    void endSlide();

    void openWish(int place) const;
    void wish() const;

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    std::optional<SC_YUNYING_WISH_WELL> _wall;
    /// What each card shows, also where the wall has fewer wishes by now.
    std::vector<WishVo> _wishes;
    Timer::Handle _sliding = 0;
    /// How far the cards are above their places, and whether they come back.
    double _height = 0;
    bool _isReturning = false;
};
