#pragma once

class Context;

/// While it lives, no context is current on this thread. For a peer that runs in the client's program, and has to do
/// without the client.
class ContextPause {
public:
    ContextPause();
    ContextPause(const ContextPause&) = delete;
    ContextPause& operator=(const ContextPause&) = delete;
    ~ContextPause();

private:
    Context* _paused;
};
