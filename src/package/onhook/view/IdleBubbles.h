#pragma once

#include <vector>

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

class HeroBattleSo;
class IdleFight;

/// Now and then has a hero of the idle fight say a line. Every speaker and every line has its turn before any repeats.
class IdleBubbles {
public:
    /// The lines are those for the player's present level. The template holds the rich label "rlab_text".
    explicit IdleBubbles(Ref<Widget> bubbleTemplate);

    void update(int frame, const IdleFight& fight);
    /// Takes the bubble off the screen.
    void clear();

private:
    void say(const HeroBattleSo& hero, TextId line);

    Ref<Widget> _template, _bubble;
    std::vector<TextId> _lines, _linesLeft;
    std::vector<int> _cellsLeft;
    int _talkFrameStep = 700;
    int _bubbleCount = 0;
};
