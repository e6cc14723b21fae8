#pragma once

#include <vector>

#include "base/Object.h"
#include "platform/qx/Widget.h"

/// Four cards that slowly go round and round, each in front for a moment. The view calls `update` every frame.
class GeneralsRound : public Object {
public:
    GeneralsRound(const Ref<Widget>& area, const std::vector<Ref<Widget>>& cards);

    /// Sets out anew, from where the cards are.
    void start() { _left = 0; }
    void update(double delta);

private:
    struct Card {
        Ref<Widget> widget;
        // At the start of the step.
        Vec2 position;
        double scale = 1, opacity = 1;
    };

    void beginStep();

    Vec2 _middle;
    std::vector<Card> _cards;
    int _front = 0;
    /// Of the present step, from 1 to 0.
    double _left = 0;
};
