#include <regex>

#include "package/login/LoginScreens.h"
#include "platform/net/CNetWork.h"
#include "platform/qx/Label.h"
#include "platform/qx/WidgetManager.h"
#include "standin/Server.h"
#include "support/VisibleWidgets.h"
#include "sweeps/HarmlessRequests.h"
#include "sweeps/SweptScreens.h"

namespace {

using Lines = std::vector<std::string>;

/// What the screen reads, but for the numbers.
Lines readTexts(const OpenScreen& screen) {
    static const std::regex kNumber(R"([\d.,:/%]+)");
    Lines lines;
    for (const Ref<Widget>& widget : screen.widgets())
        if (const Ref<Label> label = widget.as<Label>())
            lines.push_back(std::regex_replace(label->getPlainText(), kNumber, "#"));
    std::erase(lines, "");
    std::erase(lines, "#");
    std::ranges::sort(lines);
    return lines;
}

/// The controls that a touch in their middle reaches.
Lines findOpenControls(const OpenScreen& screen) {
    Lines names;
    for (const auto& [name, control] : screen.controls())
        if (contains(WidgetManager::get().hitTestAll(control->getScreenRect().center()), control))
            names.push_back(name);
    return names;
}

Lines missingFrom(const Lines& later, const Lines& earlier) {
    Lines missing;
    std::ranges::set_difference(earlier, later, std::back_inserter(missing));
    return missing;
}

void pass(TestGame& game, double seconds) {
    for (; seconds > 0; seconds -= 0.1) game.frame(0.1);
}

/// Scenarios whose screens go on by themselves, or lose what the scenario has only pretended.
constexpr std::string_view kMovesOn[] = {
    // The cards turn, the notes fly by, the fruit stops falling.
    "ActivityRecruitAwardView", "MainUIRunningView", "UncommonBarrageView", "ActivitySmallGameView_catching",
    // The match under way is shown again, and the city's guide has his say.
    "ChampionMyMatchView", "ExcursionSceneView", "ExcursionEnemyView", "ExcursionMercenaryView",
    // They begin anew: with the first tab, folded buttons, nothing chosen.
    "ActivitySevenDay_packs", "HeroView_unfolded", "ForgeStoneView", "ForgeStoneChooseView",
    // The server knows nothing of it.
    "ActivityView", "ActivitySuccubusView_pieces", "ActivityWiseCounselView_explored", "MainUIHelpTipsView",
    "SkyladderView_closed"};

class LinkSweep : public testing::TestWithParam<Scenario> {};

TEST_P(LinkSweep, ALostLinkLeavesTheScreenUsable) {
    OpenScreen screen(GetParam());
    TestGame& game = screen.game;
    if (!CNetWork::get().isConnected()) GTEST_SKIP() << "there is no link yet";
    pass(game, 3);
    const Lines texts = readTexts(screen), controls = findOpenControls(screen);

    game.server().onRequest = [](const TypeInfo& type) {
        EXPECT_TRUE(isHarmless(type.packetName)) << type.packetName << " was sent again with the new link";
    };
    game.server().cutLinks();
    game.frames(3);
    const auto isBack = [&] {
        return game.server().hasSession() && game.server().session().isInGame() && !game.isOpen(UI::DisconnectView);
    };
    ASSERT_TRUE(game.advanceUntil(isBack, 5));
    pass(game, 12);  // an invitation that comes with the new link has closed itself
    if (!screen.view->isShow() || contains(kMovesOn, nameOf(GetParam()))) return;

    const Lines lostTexts = missingFrom(readTexts(screen), texts);
    if (2 * lostTexts.size() > texts.size())
        ADD_FAILURE() << "most of the screen is gone: " << testing::PrintToString(lostTexts);
    const Lines lostControls = missingFrom(findOpenControls(screen), controls);
    if (2 * lostControls.size() > controls.size())
        ADD_FAILURE() << "a touch no longer reaches " << testing::PrintToString(lostControls);
}

INSTANTIATE_TEST_SUITE_P(, LinkSweep, testing::ValuesIn(sweptScenarios()), sweepName);

}  // namespace
