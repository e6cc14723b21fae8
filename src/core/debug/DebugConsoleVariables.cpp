/*
 * Lets the console print and change variables by path or by scope, and run registered functions.
 * `findDebugVariable` resolves a path against `_frame`, `debugValueOf` turns the result into JSON,
 * and `printValue` prints the lines made from it. Changes go through `assignDebugVariable`, whose
 * exceptions pass through to the caller.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/debug/DebugConsole.h"
#include "core/debug/DebugScope.h"

void DebugConsole::printValue(std::string_view name, const Json& value, bool withKinds) {
    for (const std::string& line : describeDebugValue(name, value, withKinds)) print(line);
}

void DebugConsole::printPath(std::string_view path, bool withKinds) {
    const auto variable = findDebugVariable(path, _frame);
    variable ? printValue(path, debugValueOf(*variable), withKinds) : print(fmt::format("{} is not valid!", path));
}

// An unknown scope prints nothing. "local" and "upvalue" read `_frame`, so they need one; "global"
// does not.
void DebugConsole::printScope(std::string_view scope) {
    if (scope != "local" && scope != "global" && scope != "upvalue") return;
    print(fmt::format("{} variables:", scope));
    if (scope == "global") {
        Json globals = Json::object();
        for (const auto& [name, variable] : DebugInterface::get().globals) globals.set(name, debugValueOf(variable));
        return printValue("_G", globals);
    }
    for (const DebugVariable& variable : scope == "local" ? _frame->locals : _frame->upvalues)
        printValue(variable.name, debugValueOf(variable));
}

void DebugConsole::setVariable(std::string_view argument) {
    print(fmt::format("set expr={}", argument));
    // The first "=" splits the text, so the value may hold more of them: `title = "a=b"` gives the
    // path `title` and the expression `"a=b"`.
    const std::size_t equals = argument.find('=');
    if (equals == argument.npos) return print(fmt::format("{}is not a valid set expression", argument));
    const auto variable = findDebugVariable(trim(argument.substr(0, equals)), _frame);
    if (!variable) return print(fmt::format("{} is not valid", argument));
    assignDebugVariable(*variable, trim(argument.substr(equals + 1)));
}

void DebugConsole::load(std::string_view code) {
    print(code);
    if (const std::size_t equals = code.find('='); equals != code.npos) {
        // Passing no frame limits the search to globals. An unknown name falls through to the
        // error below.
        if (const auto global = findDebugVariable(trim(code.substr(0, equals)), nullptr))
            return assignDebugVariable(*global, trim(code.substr(equals + 1)));
    } else if (code.ends_with("()")) {
        // Dropping the last two characters turns "reload()" into the key "reload".
        const std::string name(code.substr(0, code.size() - 2));
        if (const Callback<>* function = findValue(DebugInterface::get().functions, name)) return (*function)();
    }
    print(fmt::format("loadstring error! {}", code));
}
