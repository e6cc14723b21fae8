#pragma once

#include <map>
#include <source_location>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Context.h"
#include "base/Fields.h"
#include "core/debug/Profiler.h"

/// A variable that the console can print and set: anything that `FIELDS` can describe.
struct DebugVariable {
    std::string name;
    const TypeInfo* type = nullptr;
    void* value = nullptr;
};

/// Shows a function to the console, to `Memdetect` and to the profiler. Put one in while hunting a fault:
///
///     DebugFrame frame;
///     frame.local("count", count).upvalue("items", _items);
///     frame.point();  // the console can stop here
///
/// It must not outlive its variables, nor live across a `co_await`.
class DebugFrame {
public:
    explicit DebugFrame(std::source_location where = std::source_location::current());
    ~DebugFrame();

    template <class T>
    DebugFrame& local(std::string name, T& value) {
        locals.push_back({std::move(name), &typeOf<T>(), &value});
        return *this;
    }
    /// What the function reaches from outside: a member or a capture.
    template <class T>
    DebugFrame& upvalue(std::string name, T& value) {
        upvalues.push_back({std::move(name), &typeOf<T>(), &value});
        return *this;
    }

    /// A trace point: runs the line hook.
    void point(std::source_location where = std::source_location::current());

    /// The path from the project's root: "src/core/Game.cpp".
    std::string shortSource() const;

    /// Of the last trace point, or of the frame itself before the first.
    std::source_location location;
    std::vector<DebugVariable> locals, upvalues;

private:
    ProfileFrame _profile;
};

/// What the debugging tools see of the running game: the open frames, and what was registered by name.
class DebugInterface : public LazyService<DebugInterface> {
public:
    /// The value must live as long as the context, or be erased from `globals`.
    template <class T>
    void addGlobal(const std::string& name, T& value) {
        globals[name] = {name, &typeOf<T>(), &value};
    }

    std::string traceback() const;

    /// Runs at every trace point. There is one, so the console and `Memdetect` take turns.
    Callback<void(DebugFrame&)> lineHook;
    /// Outermost first.
    std::vector<DebugFrame*> stack;
    std::map<std::string, DebugVariable> globals;
    /// What `load name()` can call at the console.
    std::map<std::string, Callback<>> functions;

private:
    friend class DebugFrame;

    bool _inHook = false;
};
