#pragma once

#include "core/mvc/BaseView.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/common/RequestMark.h"

/// Finds an opponent for the final. Until the fights begin, the player can have his teams change places.
class ActivityBeautyBattleMatchView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleMatchView.ui";
    using BaseView::BaseView;
    void active();

private:
    using Teams = std::map<int, ContestTeam>;
    enum Side { kOwn, kOther };
    static constexpr TextId kUnderWay{614653};

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override { stopReveals(); }

    void onMatch(const ContestMatch& match);
    void showControls();
    void showCountdown();
    bool isPending() const { return _match.battleTime > 0; }

    Ref<Widget> getRow(Side side, int place) const;
    /// A silhouette for a team without heroes.
    void showRow(Side side, int place, const Teams& teams);
    /// Whether the new team is still to be revealed.
    bool isNews(const Teams& before, const Teams& after, int place) const;
    void reveal(Side side, int place);
    void slideIn(Side side, int place);
    void stopReveals();

    /// Tells the player when a request or a reveal is under way.
    bool checkFree();
    void matchOrStart();
    void swapWithNext(int place);

    ContestMatch _match;
    bool _hasMatch = false, _isRevealing = false, _isSwapping = false;
    Timer::Handle _countdown = 0;
    RequestMark _request{*this, kUnderWay};
};
