#pragma once

#include "base/Random.h"
#include "platform/qx/Widget.h"

/// Something on the screen that answers a touch.
struct Control {
    Ref<Widget> widget;
    /// The same whenever its screen is opened. Like controls of several rows differ in it.
    std::size_t key = 0;
};

/// The controls of every screen down to the topmost one that covers the rest. A touch may still miss some of them.
std::vector<Control> uncoveredControls();

/// Chooses among controls, favouring those that were seldom chosen, and those that led to such.
class Curiosity {
public:
    /// Sees what the screen offers now; whatever is new there is credited to the last choice.
    void look(const std::vector<Control>& controls);
    /// An index into `controls`, which is not empty.
    std::size_t choose(const std::vector<Control>& controls, Random& random) const;
    void noteTap(const Control& control);
    void noteMiss(const Control& control) { ++_memories[control.key].tries; }

private:
    struct Memory {
        int tries = 0;
        /// The appeal of the best control that its last tap brought up.
        double promise = 0;
    };

    double appeal(const Control& control) const;

    std::unordered_map<std::size_t, Memory> _memories;
    std::unordered_set<std::size_t> _seenAtTap, _seen;
    std::optional<std::size_t> _lastTapped;
};
