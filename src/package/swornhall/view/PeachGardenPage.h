#pragma once

#include "package/common/ViewPart.h"
#include "package/swornhall/SwornHallController.h"
#include "platform/qx/List.h"

/// The peach garden: the leaders, and the two heroes that each can bind.
class PeachGardenPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// Where the next `refresh` begins. Without a leader, it begins with the first.
    void begin(const PeachSeat& seat) { _begin = seat; }
    void refresh();
    void refreshSeats();
    const HeroId& getLeader() const { return _leader; }
    /// Of the link to a bound hero's screen, which takes the place of the hall.
    void setOnLeave(Callback<> onLeave) { _onLeave = std::move(onLeave); }

private:
    void fillLeader(Widget& cell, const HeroId& leader);
    void chooseLeader(const HeroId& leader);
    void tapSeat(int position);
    void openChoice(int position) const;
    void lookAt(int position) const;
    void release() const;
    HeroId getBound(int position) const;

    HeroId _leader;
    /// The chosen seat; 0 for none.
    int _pos = 0;
    PeachSeat _begin;
    Callback<> _onLeave;
    Ref<List> _leaders = getRoot()->find<List>("pgv_leaders");
    std::vector<Ref<Widget>> _seats = getRoot()->findNumbered("wt_seat");
};
