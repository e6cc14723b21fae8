/*
 * Keeps the stack of open debug frames and runs the line hook at their trace points. A frame adds
 * itself when built and leaves when destroyed, and `traceback` reads the stack from the innermost
 * frame outwards.
 */
#include "core/debug/DebugInterface.h"

#include <ranges>

#include "base/Error.h"

DebugFrame::DebugFrame(std::source_location where) : location(where), _profile(where.function_name()) {
    DebugInterface::get().stack.push_back(this);
}

DebugFrame::~DebugFrame() {
    if (DebugInterface* debug = DebugInterface::tryGet()) std::erase(debug->stack, this);
}

void DebugFrame::point(std::source_location where) {
    location = where;
    DebugInterface& debug = DebugInterface::get();
    if (debug._inHook) return;
    // A hook may itself reach a trace point. With the flag set, that inner point only updates its
    // location and does not run the hook again.
    debug._inHook = true;
    guard([&] { debug.lineHook(*this); });
    debug._inHook = false;
}

std::string DebugFrame::shortSource() const {
    const std::string_view path = location.file_name();
    // The last match counts: "/home/src/game/src/core/Game.cpp" becomes "src/core/Game.cpp".
    for (const std::string_view root : {"/src/", "/tests/"})
        if (const std::size_t start = path.rfind(root); start != path.npos) return std::string(path.substr(start + 1));
    return std::string(path);
}

std::string DebugInterface::traceback() const {
    std::string text = "stack traceback:";
    for (const DebugFrame* frame : stack | std::views::reverse)
        text += fmt::format("\n\t{}:{}: in {}", frame->shortSource(), frame->location.line(),
                            frame->location.function_name());
    return text;
}
