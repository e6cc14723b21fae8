#pragma once

#include "platform/qx/Widget.h"

/// Finds controls that do nothing: no tap on them changes anything at once, moves something beside them, opens or
/// closes a screen, or sends a request. Other later changes do not count, as many a screen changes by itself.
class TapWatch {
public:
    /// `requests` counts what the client has sent so far.
    void begin(const Widget& control, int requests);
    void noteClicked();
    /// Once the tap has had some time to show its effect.
    void end(int requests);

    struct Record {
        int taps = 0, effects = 0;
    };
    /// By the control's description.
    const std::map<std::string, Record>& records() const { return _records; }

private:
    struct Tap {
        std::string control;
        /// What holds the control and its neighbours.
        WeakRef<Widget> surroundings;
        std::size_t look = 0, places = 0, openScreens = 0;
        int requests = 0;
        bool hasWorked = false;
    };

    std::optional<Tap> _tap;
    std::map<std::string, Record> _records;
};
