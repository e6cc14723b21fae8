/*
 * Runs a command prompt inside the game, which waits at a trace point until a command lets it go
 * on. Once ldb_open has installed the hook, onLine decides at each trace point whether to stop,
 * judging by the trace flag, the breakpoints and a pending step. It then passes the typed lines to
 * execute, which runs the matching member function and asks resumeFor whether to leave the prompt.
 * What resumeFor stores in the flag, the step and the depth is what the next onLine reads.
 */
#include "core/debug/DebugConsole.h"

#include <iostream>

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/Config.h"
#include "platform/device/Device.h"
#include "platform/device/FileUtils.h"

namespace {

constexpr int kListedLinesAround = 5;

struct Help {
    std::string_view key, text;
};

constexpr Help kHelp[] = {
    {"b",
     "b/break  add a breakpoint, with or without a condition\n"
     "conditions: gt(greater)/lt(smaller)/eq(equal)/md(modified)\n"
     "b Game:50 gt index 5, b Game:50 lt index 5, b Game:50 eq index 5, b Game:50 md index"},
    {"bd", "bd  disable a breakpoint"},
    {"be", "be  enable a breakpoint"},
    {"bl", "bl list all breakpoint"},
    {"bt", "print traceback"},
    {"c", "c/cont  continue"},
    {"d", "d/delete  delete a breakpoint"},
    {"disp", "disp/display  auto display variables on every command"},
    {"f", "f/file  print current file and line number"},
    {"finish", "finish Execute until selected stack frame returns"},
    {"h", "h/help show help information"},
    {"info", "info print all local/global/upvalue (info local/global/upvalue)"},
    {"l", "l/list  list ten lines around current line"},
    {"load", "load  execute a line of game code: global = value, or function()"},
    {"n", "n/next  step over a line of code"},
    {"p", "p/print print the value of a  specific local or global or upvalue"},
    {"s", "s/step  step into a funciton"},
    {"set", "set  set the value of local or global or upvalue"},
};

/// From the first character after a blank that can begin a name, a number or a path.
std::string_view argumentOf(std::string_view line) {
    // The scan starts at the second character because a match needs a blank before it. The rest of
    // the line belongs to the argument, so "b Game:50 gt index 5" gives "Game:50 gt index 5", and
    // a lone "b" gives an empty one.
    for (std::size_t i = 1; i < line.size(); ++i) {
        const char c = line[i];
        if (line[i - 1] == ' ' && (isAsciiAlnum(c) || c == '/' || c == '.' || c == '_')) return line.substr(i);
    }
    return {};
}

}  // namespace

void db() {
    if (Config::get().Debug) DebugConsole::get().ldb_open();
}

DebugConsole::DebugConsole() : DebugConsole(std::cin, std::cout) {}

void DebugConsole::ldb_open() {
    _trace = true;
    DebugInterface::get().lineHook = detached([](DebugFrame& frame) { DebugConsole::get().onLine(frame); });
}

void DebugConsole::ldb_close() {
    _trace = false;
    DebugInterface::get().lineHook = nullptr;
}

void DebugConsole::print(std::string_view line) {
    _output << line << std::endl;
}

void DebugConsole::onLine(DebugFrame& frame) {
    // This comes first because checkBreakpoint and the commands read the current place and
    // variables through it.
    _frame = &frame;
    // Breakpoints are looked up only when no stop is due yet. checkBreakpoint overwrites the flag,
    // so a condition that fails would otherwise cancel a stop that "s" or ldb had asked for.
    if (!_trace) checkBreakpoint();
    const std::size_t depth = DebugInterface::get().stack.size();
    // "n" stops at the same depth or a lower one, which passes over the lines of called functions,
    // while "finish" needs a lower one. With a saved depth of 3, "n" stops at 3 or 2, but "finish"
    // at 2 and not at 3.
    if ((_stepping == Stepping::Next && depth <= _stackDepth) ||
        (_stepping == Stepping::Finish && depth < _stackDepth)) {
        _trace = true;
        _stepping = Stepping::None;
    }
    if (!_trace) return;

    const int number = frame.location.line();
    // Line numbers count from 1 and the list from 0. A line that the list does not have is shown
    // as "(no source)".
    print(fmt::format("{}   |{}", number, atOr(sourceLines(), number - 1, "(no source)")));
    std::string line;
    do {
        _output << "(ldb) " << std::flush;
        // Without this return, a closed input could make the loop repeat the last command over and
        // over without waiting.
        if (!std::getline(_input, line)) return ldb_close();
        // A blank line leaves the last command in place, so Enter alone repeats it, which is handy
        // after "n". Before the first command there is nothing to repeat, and the prompt just
        // appears again.
        if (!trim(line).empty()) _lastCommand = trim(line);
    } while (_lastCommand.empty() || !execute(_lastCommand));
}

bool DebugConsole::execute(std::string_view line) {
    struct Command {
        std::string_view word, longWord;
        void (DebugConsole::*run)(std::string_view argument);
    };
    // The words that let the game go on are not in this table, because resumeFor handles them. A
    // word known to neither runs nothing and keeps the prompt open.
    static constexpr Command kCommands[] = {
        {"p", "print", &DebugConsole::printVariable},
        {"type", "type", &DebugConsole::printKinds},
        {"set", "set", &DebugConsole::setVariable},
        {"b", "break", &DebugConsole::addBreakpoint},
        {"bl", "breaklist", &DebugConsole::listBreakpoints},
        {"be", "breakenable", &DebugConsole::enableBreakpoint},
        {"bd", "breakdisable", &DebugConsole::disableBreakpoint},
        {"d", "delete", &DebugConsole::deleteBreakpoint},
        {"bt", "bt", &DebugConsole::printTraceback},
        {"l", "list", &DebugConsole::listSource},
        {"f", "file", &DebugConsole::printPlace},
        {"disp", "display", &DebugConsole::display},
        {"undisp", "undisplay", &DebugConsole::undisplay},
        {"i", "info", &DebugConsole::printScope},
        {"o", "load", &DebugConsole::load},
        {"h", "help", &DebugConsole::printHelp},
    };

    const std::string_view word = line.substr(0, line.find(' '));
    // The display list is printed before the command runs. After "disp gold", an "n" first prints
    // gold as it is at this stop and then lets the game go on.
    if (word != "p" && word != "print")
        for (const std::string& path : _displayList) printVariable(path);
    // An error in a command is printed and goes no further, so a mistyped value does not end the
    // game's own run through the trace point.
    try {
        for (const Command& command : kCommands)
            if (word == command.word || word == command.longWord) (this->*command.run)(argumentOf(line));
    } catch (const std::exception& error) {
        print(fmt::format("error: {}", error.what()));
    }
    return resumeFor(word);
}

bool DebugConsole::resumeFor(std::string_view word) {
    if (word == "s" || word == "step") {
        // With the flag left on, the next trace point stops whatever its depth.
        _trace = true;
        return true;
    }
    if (word == "n" || word == "next" || word == "finish") {
        _stepping = word == "finish" ? Stepping::Finish : Stepping::Next;
        // The depth is that of the frame where the game now stands, and onLine compares later
        // trace points with it.
        _stackDepth = DebugInterface::get().stack.size();
    } else if (word != "c" && word != "cont") {
        return false;
    }
    // From here on a stop needs onLine to find a fitting depth or a breakpoint that holds.
    _trace = false;
    return true;
}

std::vector<std::string> DebugConsole::sourceLines() const {
    // The compiler's path may be relative to the build folder, which is where the executable lies.
    std::optional<std::string> text = readFile(device::executableFolder() / _frame->location.file_name());
    if (!text) text = readFile(_frame->shortSource());
    // Without a readable source the list is empty, so listSource prints nothing.
    if (!text) return {};
    // The final newline ends the last line and must not count as the start of another, empty one.
    if (text->ends_with('\n')) text->pop_back();
    return split(*text, "\n");
}

void DebugConsole::listSource(std::string_view argument) {
    const std::vector<std::string> lines = sourceLines();
    const std::int64_t middle = parseInt(argument).value_or(_frame->location.line());
    const std::int64_t last = std::min<std::int64_t>(middle + kListedLinesAround, std::ssize(lines));
    for (auto number = std::max<std::int64_t>(middle - kListedLinesAround, 1); number <= last; ++number)
        print(fmt::format("{}{}|{}", number, number == middle ? " ->" : "   ", lines[number - 1]));
}

void DebugConsole::printPlace(std::string_view) {
    print(fmt::format("{}:{}", _frame->shortSource(), _frame->location.line()));
}

void DebugConsole::printTraceback(std::string_view) {
    print(DebugInterface::get().traceback());
}

void DebugConsole::printHelp(std::string_view key) {
    // A key without an entry gets the message below and then the whole list, which is also what
    // "h" alone prints.
    if (const Help* help = findBy(kHelp, &Help::key, key)) return print(help->text);
    if (!key.empty()) print("no such command");
    for (const Help& help : kHelp) print(help.text);
}
