/*
 * Turns a card in two halves: the visible side goes from 0 to 90 degrees and hides, then the other
 * appears and completes the circle. Both halves carry one tag, by which `layCard` stops a turn
 * under way.
 */
#include "package/common/CardTurn.h"

#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

namespace {

constexpr double kEdgeOn = 90, kEdgeOnAgain = 270, kFullTurn = 360;
constexpr int kTurnTag = 0xCA2D;

}  // namespace

void layCard(Widget& shown, Widget& hidden) {
    for (Widget* side : {&shown, &hidden}) {
        side->stopActionByTag(kTurnTag);
        side->setRotationY(0);
        side->setVisible(side == &shown);
    }
}

void turnCard(Widget& shown, Widget& hidden, const CardTurnOptions& options) {
    layCard(shown, hidden);
    const Callback<> finish = hidden.whileAlive([&shown, &hidden, onDone = options.onDone] {
        // The sides have swapped roles, and the rotation of 360 goes back to 0 before `onDone`
        // runs.
        layCard(hidden, shown);
        onDone();
    });
    const Callback<> showOther = hidden.whileAlive([&hidden, finish, halfTime = options.halfTime] {
        hidden.setVisible(true);
        // Going on from 90 to 180 would leave this side mirrored.
        hidden.setRotationY(kEdgeOnAgain);
        hidden.runAction(act::sequence(act::turnTo(halfTime, kFullTurn), act::call(finish)), kTurnTag);
    });
    shown.runAction(act::sequence(act::delay(options.delay), act::turnTo(options.halfTime, kEdgeOn), act::hide(),
                                  act::call(showOther)),
                    kTurnTag);
}
