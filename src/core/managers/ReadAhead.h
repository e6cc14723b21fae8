#pragma once

#include <deque>
#include <functional>

#include "base/Context.h"
#include "base/Object.h"
#include "platform/engine/Scheduler.h"

/// Does, a little in each frame from the logo on, what would otherwise hold up the first opening of a screen: it
/// parses tables, layouts and animations, and makes the common glyphs and the layouts' small pictures. It only fills
/// caches, so nothing depends on it, and what is wrong with a file is left for its first use to report.
class ReadAhead : public Object, public LazyService<ReadAhead> {
public:
    /// Does nothing for a client that does not draw every frame.
    void start();
    /// Whether it has handed out all of its work; some may still be with the loader threads.
    bool isDone() const { return _steps.empty(); }

private:
    void addTables();
    void addGlyphs();
    void addLayouts();
    void addSampleAnimations();
    void addSampleArt();
    void update();

    std::deque<std::function<void()>> _steps;
    Scheduler::Handle _updates = 0;
};
