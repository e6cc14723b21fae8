#pragma once

#include "core/utils/ServerClock.h"
#include "package/ornament/OrnamentProtocol.h"

/// A title or a head frame that the player has won.
class OrnamentVo {
public:
    void parseServerData(const ServerOrnament& data) {
        _id = data.id;
        _state = data.state;
        _time = data.time;
    }

    int getID() const { return _id; }
    OrnamentState getState() const { return _state; }
    /// When an active one ends, or how long one that waits will last; 0 for neither.
    Timestamp getTime() const { return _time; }
    /// Whether every hero gets its attributes.
    bool isActive() const { return _state == OrnamentState::Worn || _state == OrnamentState::Active; }

private:
    int _id = 0;
    OrnamentState _state{};
    Timestamp _time = 0;
};

class PlayerFrameVo : public OrnamentVo {};

class TitleVo : public OrnamentVo {
public:
    /// Such a title lights the red dots.
    bool getCanActive() const { return getState() == OrnamentState::Won || getState() == OrnamentState::Removed; }
};
