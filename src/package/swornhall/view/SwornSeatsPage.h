#pragma once

#include "package/common/ViewPart.h"
#include "platform/qx/List.h"

struct SwornSeat;

/// The seats of the hall: locked, empty, at rest after a removal, or with a hero.
class SwornSeatsPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void refresh();

private:
    void fill(Widget& cell, int seat);
    void tap(int seat) const;
    void askToEndRest(int seat) const;

    Ref<List> _seats = getRoot()->find<List>("pgv_seats");
};
