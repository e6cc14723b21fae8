/*
 * Drives a debugger console with scripted commands and compares what it prints. debug() loads the
 * commands into the input stream, opens the console and runs drill(), which calls train();
 * execution can stop at the points in these two functions, and variables are seen under the names
 * registered with their frame. The console belongs to the fixture, so breakpoints last from one
 * debug() call to the next within a test.
 */
#include <sstream>

#include "base/Text.h"
#include "core/debug/DebugConsole.h"

using testing::HasSubstr;
using testing::Not;

namespace {

struct Hero {
    std::string name = "Zhao Yun";
    std::vector<int> skills{7, 8};
    std::optional<int> mount;
    FIELDS(name, skills, mount)
};

// Must give the line of the point in train(), four lines below. Adding or removing lines between
// them breaks the breakpoint test.
constexpr int kInnerLine = __LINE__ + 4;
void train(int index) {
    DebugFrame frame;
    frame.local("index", index);
    frame.point();  // inner
}

void drill(Hero& hero) {
    DebugFrame frame;
    frame.upvalue("hero", hero);
    frame.point();  // first
    for (int index = 4; index <= 6; ++index) train(index);
    frame.point();  // last
}

struct DebugConsoleTest : testing::Test {
    /// Runs `drill` under the commands, separated by ";", and gives all that was printed.
    std::string debug(const std::string& commands) {
        // An earlier run may have read to the end of the stream, and the flags left by that would
        // block further reading.
        input.clear();
        input.str(replaceAll(commands, ";", "\n") + "\n");
        output.str("");
        console.ldb_open();
        drill(hero);
        return output.str();
    }

    std::istringstream input;
    std::ostringstream output;
    Context context;
    DebugConsole& console = context.emplace<DebugConsole>(input, output);
    Hero hero;
};

}  // namespace

TEST_F(DebugConsoleTest, StepsIntoOverAndOut) {
    EXPECT_THAT(debug("n;c"), testing::AllOf(HasSubstr("   |    frame.point();  // last"), Not(HasSubstr("// inner"))));
    // The first stop is in drill(), where index is unknown. s enters train(4), the empty command
    // repeats it and reaches train(5), and finish runs on to the next point of drill(), passing
    // train(6) without a stop.
    const std::string log = debug("disp index;s;;finish;undisp index;c");
    EXPECT_THAT(log, testing::ContainsRegex("index is not valid!.*index = 4.*index = 5.*// last"));
    EXPECT_THAT(log, Not(HasSubstr("index = 6")));
}

TEST_F(DebugConsoleTest, BreakpointsStopOnTheirCondition) {
    const std::string place = fmt::format("debugconsoletest.cpp:{}", kInnerLine);
    // Both spellings of the place resolve to one breakpoint. Its condition fails for index 4 and 5
    // and holds for 6, where bt shows train above drill.
    std::string log =
        debug(fmt::format("b core\\DebugConsoleTest:{} gt index 5;b {};c;p index;bt;bd 1;c", kInnerLine, place));
    EXPECT_THAT(log, HasSubstr("breakpoint 1 at " + place));
    EXPECT_THAT(log, HasSubstr(place + " existed"));
    EXPECT_THAT(log,
                testing::ContainsRegex("trace_flag=false.*trace_flag=false.*trace_flag=true.*index = 6.*train.*drill"));

    log = debug("bl;c");
    EXPECT_THAT(log, HasSubstr(place + " disable"));
    EXPECT_THAT(log, Not(HasSubstr("trace_flag")));
    // The new breakpoint gets number 2: the deleted number 1 is not given out again.
    EXPECT_THAT(debug("d 1;b 3;c"), HasSubstr("breakpoint 2 at"));
}

TEST_F(DebugConsoleTest, AnswersEachCommand) {
    // List items are counted from 1, so skills.3 lies past the end of the two values.
    const std::pair<const char*, const char*> cases[] = {
        {"p hero.skills", "hero.skills = { \n1 = 7\n2 = 8\n}"},
        {"type hero.name", "hero.name = Zhao Yun  type(string)"},
        {"p hero.skills.3", "hero.skills.3 is not valid!"},
        {"p hero.mount", "hero.mount is not valid!"},
        {"i upvalue", "upvalue variables:\nhero = { \nname = Zhao Yun"},
        {"l", " ->|    frame.point();  // first"},
        {"b x", "add breakpoint error, bp (x) invalid"},
        {"b 5 gt  index 5", "the format: operator operand1 operand2"},
        {"b 5 ge index 5", "operator (ge) error!"},
        {"b 5 md index", "index not exist!"},
        {"be x", "breakpoint :x not found"},
        {"set hero", "herois not a valid set expression"},
        {"o 1 +", "loadstring error! 1 +"},
        {"h i", "no such command\nb/break"},
    };
    for (const auto& [command, answer] : cases) EXPECT_THAT(debug(command), HasSubstr(answer));
}

TEST_F(DebugConsoleTest, SetsVariablesOrLeavesThemWhole) {
    int speed = 1;
    DebugInterface::get().addGlobal("speed", speed);
    DebugInterface::get().functions["boom"] = detached([] { throw std::runtime_error("bang"); });
    // A failed assignment leaves the old value whole: the list with "x" is not applied in part, so
    // skills keeps 7 and the 3 taken from speed.
    const std::string log =
        debug(R"(o speed = 3;set hero.skills.2 = speed;set hero.skills = [1, 2, "x"];o boom();set hero.name = null;c)");
    EXPECT_THAT(hero.skills, testing::ElementsAre(7, 3));
    EXPECT_EQ(hero.name, "Zhao Yun");
    EXPECT_THAT(log, testing::ContainsRegex("error: hero.skills.*error: bang"));
}
