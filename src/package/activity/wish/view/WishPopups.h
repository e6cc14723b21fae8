#pragma once

#include <optional>

#include "core/mvc/BaseView.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "platform/qx/List.h"

/// The wish that was drawn for the player: he posts it, or draws another.
class WishCommitView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/wishView.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showWish(const SC_REFRESH_WISH& wish);
    void post();

    SC_REFRESH_WISH _wish;
};

/// Somebody's wish, and who likes it. Nothing shows until it comes; a tap leaves the popup all the same.
class WishLikeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/wishInfo.ui";
    using BaseView::BaseView;
    void active(const WishLikeArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onWish(const SC_PLAYER_WISH_INFO& wish);
    void like() const;
    bool isOwn() const;

    std::optional<int> _activityId;
    std::optional<SC_PLAYER_WISH_INFO> _wish;
};
