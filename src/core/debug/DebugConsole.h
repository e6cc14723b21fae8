#pragma once

#include <iosfwd>
#include <optional>
#include <string>
#include <vector>

#include "base/Json.h"
#include "core/debug/DebugInterface.h"

/// Starts debugging: the game stops at the next trace point (see `DebugFrame`). Does nothing unless `Debug` is set.
void db();

/// The "(ldb)" prompt. It stops the game at trace points, prints and sets the registered variables and lists source
/// lines; `h` tells the commands. The whole game stands while it waits for one.
class DebugConsole : public LazyService<DebugConsole> {
public:
    /// On standard input and output. When the input ends, the console closes and the game goes on.
    DebugConsole();
    DebugConsole(std::istream& input, std::ostream& output) : _input(input), _output(output) {}

    /// Installs the line hook and stops at the next trace point.
    void ldb_open();
    /// Stops at the next trace point, if the hook is installed.
    void ldb() { _trace = true; }
    /// Removes the hook. Breakpoints and the display list stay for the next time.
    void ldb_close();

private:
    enum class Stepping { None, Next, Finish };

    struct Condition {
        std::string comparison, path;
        /// As typed, or for "md" the value that the variable had.
        Json operand;
    };

    struct Breakpoint {
        int number;
        std::string source;
        int line;
        std::optional<Condition> condition;
        bool active = true;
    };

    void onLine(DebugFrame& frame);
    /// Whether the command lets the game go on.
    bool execute(std::string_view line);
    bool resumeFor(std::string_view word);
    void print(std::string_view line);

    void checkBreakpoint();
    bool holds(const Condition& condition);
    void addBreakpoint(std::string_view argument);
    std::optional<Condition> parseCondition(std::string_view text);
    Breakpoint* findBreakpoint(const std::string& source, int line);
    /// Says so when there is none of that number.
    Breakpoint* breakpointNumbered(std::string_view argument);
    void listBreakpoints(std::string_view);
    void enableBreakpoint(std::string_view argument);
    void disableBreakpoint(std::string_view argument);
    void deleteBreakpoint(std::string_view argument);

    void printValue(std::string_view name, const Json& value, bool withKinds = false);
    void printPath(std::string_view path, bool withKinds);
    void printVariable(std::string_view path) { printPath(path, false); }
    void printKinds(std::string_view path) { printPath(path, true); }
    void printScope(std::string_view scope);
    void setVariable(std::string_view argument);
    void load(std::string_view code);
    void display(std::string_view path) { _displayList.emplace_back(path); }
    void undisplay(std::string_view path) { std::erase(_displayList, path); }

    std::vector<std::string> sourceLines() const;
    void listSource(std::string_view argument);
    void printPlace(std::string_view);
    void printTraceback(std::string_view);
    void printHelp(std::string_view key);

    std::istream& _input;
    std::ostream& _output;
    /// The frame whose trace point is being handled.
    const DebugFrame* _frame = nullptr;
    bool _trace = false;
    Stepping _stepping = Stepping::None;
    std::size_t _stackDepth = 0;
    std::string _lastCommand;
    std::vector<Breakpoint> _breakpoints;
    int _lastNumber = 0;
    std::vector<std::string> _displayList;
};
