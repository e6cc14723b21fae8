#pragma once

#include "core/mvc/BaseView.h"
#include "package/adventure/AdventureScreens.h"
#include "package/common/RequestMark.h"

/// A game of morra: the player places a stake, three cups are shaken, and the one that is lifted decides.
class AdventureMorraView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_morra.ui";
    using BaseView::BaseView;
    void active(const Ref<AdventureGridInfoVo>& grid);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override { endShaking(); }

    bool isStakePlaced() const;
    void redraw();
    void showStakes();
    void showCups(std::optional<int> lifted = {});
    void pointAtNext();
    void chooseStake(int stake);
    void bet();

    void onGridUpdate(const Ref<AdventureGridInfoVo>& grid);
    void dropCovers();
    void shake();
    void endShaking();
    void showResult(int hand);

    Ref<AdventureGridInfoVo> _grid;
    /// From 1; 0 for none.
    int _stake = 0;
    bool _isShaking = false;
    RequestMark _betting{*this};
    std::vector<Ref<Widget>> _stakes = findNumbered("wt_stake"), _cups = findNumbered("wt_cup");
    std::vector<Ref<Widget>> _falling;
};
