#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/PodiumPlace.h"

/// The hall of the three best, whom the player can like. A hall of other players overrides where they come from.
class SkyladderTop3View : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ladder_hall.ui";
    using BaseView::BaseView;
    void active();

protected:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    /// Draws all places, with `showPlace`.
    virtual void refreshView();
    /// From 1.
    void showPlace(int place, const std::optional<PodiumPlayer>& player);
    /// A like counts at once, before the server has answered.
    void showLiked(int place, Amount likes, bool canLike = false);

private:
    std::vector<Ref<PodiumPlace>> _places;
};
