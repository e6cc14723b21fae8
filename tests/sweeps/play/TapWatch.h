#pragma once

#include "platform/qx/Widget.h"

/// Finds controls that do nothing: no tap on them ever changed what the screen shows, nor sent a request.
class TapWatch {
public:
    /// `requests` counts what the client has sent so far.
    void begin(const Widget& control, int requests);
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
        std::size_t look = 0;
        int requests = 0;
    };

    std::optional<Tap> _tap;
    std::map<std::string, Record> _records;
};
