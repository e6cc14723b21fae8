#pragma once

#include "base/Callback.h"
#include "platform/qx/Fwd.h"

struct CardTurnOptions {
    /// Before the card starts to turn.
    double delay = 0;
    /// Of each half of the turn.
    double halfTime = 0.3;
    /// Skipped when the card goes first.
    Callback<> onDone;
};

/// Turns a card over about its vertical axis. Its two sides lie on top of each other; the one that shows goes first.
void turnCard(Widget& shown, Widget& hidden, const CardTurnOptions& options = {});
/// Lays the card down at once, with that side up.
void layCard(Widget& shown, Widget& hidden);
