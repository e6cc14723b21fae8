#pragma once

#include "base/Object.h"

/// A red bag of the system, whose shares the players of a server take.
class ActivityRedBagVo : public Object {
public:
    enum class State { NotOpen = 1, Got, Empty };

    ActivityRedBagVo(int id, int tid, State state) : _id(id), _tid(tid), _state(state) {}

    int getId() const { return _id; }
    int getTid() const { return _tid; }
    /// The player has taken a share.
    bool isGot() const { return _state == State::Got; }
    /// Others have taken them all.
    bool isEmpty() const { return _state == State::Empty; }

private:
    int _id, _tid;
    State _state;
};
