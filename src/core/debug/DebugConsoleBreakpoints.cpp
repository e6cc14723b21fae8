/*
 * Keeps the console's breakpoints and decides at a trace point whether one of them stops the game.
 * A breakpoint's place is a bare file name and a line, so typed names and the frame's source both
 * pass through fileKey before they are compared. checkBreakpoint finds the entry for the current
 * place and has holds test its condition, which parseCondition built when the breakpoint was
 * added. The commands for single entries find them by number instead.
 */
#include <compare>

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/debug/DebugConsole.h"
#include "core/debug/DebugScope.h"

namespace {

/// The bare file name in lower case, with its extension: "core\Game" gives "game.cpp".
std::string fileKey(std::string_view source) {
    const std::vector<std::string> parts = splitAny(toLower(source), "/\\");
    // Folders are dropped, so files with the same name in different folders count as one place.
    const std::string name = parts.empty() ? "" : parts.back();
    return name.ends_with(".cpp") || name.ends_with(".h") ? name : name + ".cpp";
}

std::partial_ordering compare(const Json& value, const Json& operand) {
    // A text is compared as text, so "10" comes before "9". For a number the typed operand is
    // parsed first, so 10 comes after "9". Other pairs are unordered, which fails "gt", "lt" and
    // "eq" but counts as different for "md".
    if (value.isText()) return value.asText() <=> debugTextOf(operand);
    const auto number = operand.isNumber() ? operand.asNumber() : parseNumber(debugTextOf(operand));
    return value.isNumber() && number ? value.asNumber() <=> *number : std::partial_ordering::unordered;
}

}  // namespace

void DebugConsole::checkBreakpoint() {
    const Breakpoint* breakpoint = findBreakpoint(fileKey(_frame->shortSource()), _frame->location.line());
    if (!breakpoint || !breakpoint->active) return;
    // A breakpoint without a condition stops each time. Otherwise the result of the condition
    // becomes the trace flag, which onLine reads right after this call.
    _trace = !breakpoint->condition || holds(*breakpoint->condition);
    print(fmt::format("trace_flag={}", _trace));
    if (_trace) print(fmt::format("breakpoint:{}:{}", _frame->shortSource(), breakpoint->line));
}

bool DebugConsole::holds(const Condition& condition) {
    print(fmt::format("{} {} {}", condition.comparison, condition.path, debugTextOf(condition.operand)));
    const auto variable = findDebugVariable(condition.path, _frame);
    // A variable that cannot be found here never stops the game, not even with "md".
    if (!variable) {
        print("op1_value is nil");
        return false;
    }
    const Json value = debugValueOf(*variable);
    if (!value.isText() && !value.isNumber()) print("op1 type not string or number");
    const std::partial_ordering order = compare(value, condition.operand);
    if (condition.comparison == "gt") return order > 0;
    if (condition.comparison == "lt") return order < 0;
    // What remains is "md". Its operand is the value from when the breakpoint was added and is not
    // renewed, so the condition holds at each visit for as long as the variable differs from it.
    return condition.comparison == "eq" ? order == 0 : order != 0;
}

void DebugConsole::addBreakpoint(std::string_view argument) {
    // The place ends at the first blank and the condition follows: "Game:50 gt index 5" splits
    // into "Game:50" and "gt index 5".
    const std::string_view location = argument.substr(0, argument.find(' '));
    const std::size_t colon = location.rfind(':');
    const bool namesFile = colon != location.npos;
    const std::string source = namesFile ? fileKey(location.substr(0, colon)) : fileKey(_frame->shortSource());
    const std::optional<int> line = parseInt(namesFile ? location.substr(colon + 1) : location);
    if (!line) {
        if (!namesFile) print(fmt::format("add breakpoint error, bp ({}) invalid", location));
        return;
    }
    if (namesFile && findBreakpoint(source, *line))
        return print(fmt::format("breakpoint {}:{} existed", source, *line));

    std::optional<Condition> condition;
    if (const std::string_view rest = trim(argument.substr(location.size())); !rest.empty()) {
        condition = parseCondition(rest);
        if (!condition) return;
    }
    // Only a bare line number can still find an old entry here, since a named file was turned away
    // above. The new breakpoint replaces it, condition included, under a new number. This waits
    // until the condition has been parsed, so that a faulty one leaves the old breakpoint in
    // place.
    std::erase_if(_breakpoints, [&](const Breakpoint& old) { return old.source == source && old.line == *line; });
    // Numbers only go up, so the number of a deleted breakpoint is not given out again.
    _breakpoints.push_back({++_lastNumber, source, *line, condition});
    print(fmt::format("breakpoint {} at {}:{}", _lastNumber, source, *line));
}

std::optional<DebugConsole::Condition> DebugConsole::parseCondition(std::string_view text) {
    const auto reject = [this](std::string_view message) {
        print(message);
        return std::nullopt;
    };
    const std::vector<std::string> words = split(text, " ");
    // The caller passes only text that is not empty, so there is a first word.
    const std::string& comparison = words.front();
    if (comparison == "md") {
        if (words.size() != 2) return reject("breakpoint condition format error! the format: md operand");
        const auto variable = findDebugVariable(words[1], _frame);
        if (!variable || debugValueOf(*variable) == Json(false)) return reject(words[1] + " not exist!");
        return Condition{comparison, words[1], debugValueOf(*variable)};
    }
    if (comparison != "gt" && comparison != "lt" && comparison != "eq")
        return reject(
            fmt::format("breakpoint condition operator ({}) error! operator must be one of gt/lt/eq/md", comparison));
    if (words.size() != 3) return reject("breakpoint condition format error! the format: operator operand1 operand2");
    // The operand stays as typed, because only compare knows whether the variable is a number or a
    // text. "gt index 5" keeps the path "index" and the text "5".
    return Condition{comparison, words[1], words[2]};
}

// The result points into _breakpoints, so it must not be used after an entry has been added or
// removed.
DebugConsole::Breakpoint* DebugConsole::findBreakpoint(const std::string& source, int line) {
    return findIf(_breakpoints, [&](const Breakpoint& each) { return each.source == source && each.line == line; });
}

DebugConsole::Breakpoint* DebugConsole::breakpointNumbered(std::string_view argument) {
    // An argument that is not a number gives an empty optional, which equals no breakpoint's
    // number, so it is reported as not found.
    Breakpoint* breakpoint = findBy(_breakpoints, &Breakpoint::number, parseInt(argument));
    if (!breakpoint) print(fmt::format("breakpoint :{} not found", argument));
    return breakpoint;
}

void DebugConsole::listBreakpoints(std::string_view) {
    for (const Breakpoint& each : _breakpoints)
        print(fmt::format("breakpoint :{} {}:{} {}", each.number, each.source, each.line,
                          each.active ? "active" : "disable"));
}

void DebugConsole::enableBreakpoint(std::string_view argument) {
    if (Breakpoint* breakpoint = breakpointNumbered(argument)) {
        breakpoint->active = true;
        print(fmt::format("breakpoint :{} enabled", breakpoint->number));
    }
}

void DebugConsole::disableBreakpoint(std::string_view argument) {
    if (Breakpoint* breakpoint = breakpointNumbered(argument)) {
        // The entry keeps its number, place and condition for "be". It also still occupies its
        // place, so adding the same file and line by name is answered with "existed".
        breakpoint->active = false;
        print(fmt::format("breakpoint :{} disabled", breakpoint->number));
    }
}

void DebugConsole::deleteBreakpoint(std::string_view argument) {
    if (const Breakpoint* breakpoint = breakpointNumbered(argument)) {
        print(fmt::format("breakpoint no:{} removed", breakpoint->number));
        // The distance from the start of the vector is the entry's index. Erasing makes the
        // pointer invalid, so the message that needs its number is printed first.
        _breakpoints.erase(_breakpoints.begin() + (breakpoint - _breakpoints.data()));
    }
}
