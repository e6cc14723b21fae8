#pragma once

#include <deque>
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "base/Context.h"
#include "base/Object.h"
#include "core/ui/Screen.h"
#include "platform/engine/Scheduler.h"

/// Does, a little in each frame from the logo on, what would otherwise hold up the first opening of a screen: it
/// parses tables, layouts and animations, and makes the common glyphs and the layouts' small pictures. What the player
/// meets first comes first, and a budget ends it, since a full client has far more content than one evening shows. It
/// only fills caches, so nothing depends on it, and what is wrong with a file is left for its first use to report.
class ReadAhead : public Object, public LazyService<ReadAhead> {
public:
    /// Begins with those screens, and goes on with the ones that are always there, which are the city's. Does nothing
    /// for a client that does not draw every frame.
    void start(const std::vector<UIName>& firstScreens = {});
    /// Whether it has handed out all of its work; some may still be with the loader threads.
    bool isDone() const { return _steps.empty(); }

private:
    void addTexts();
    void addFirstLayouts();
    void addTables();
    void addTable(std::string_view table);
    void addGlyphs();
    void addSampleAnimations();
    void addOtherLayouts();
    void addLayout(std::string_view layout);
    void update();

    std::vector<UIName> _firstScreens;
    std::set<std::string_view> _tables;
    /// Those that have been given out, up to a limit.
    std::set<std::string, std::less<>> _layouts;
    std::deque<std::function<void()>> _steps;
    Scheduler::Handle _updates = 0;
};
