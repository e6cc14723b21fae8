#include <regex>

#include <gtest/gtest-spi.h>

#include "package/login/LoginScreens.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Transport.h"
#include "platform/qx/Label.h"
#include "platform/qx/WidgetManager.h"
#include "standin/Server.h"
#include "support/VisibleWidgets.h"
#include "sweeps/HarmlessRequests.h"
#include "sweeps/SweptScreens.h"

namespace {

using Lines = std::vector<std::string>;

/// What the screen reads, but for the numbers.
Lines readTexts(const Ref<BaseView>& view) {
    static const std::regex kNumber(R"([\d.,:/%]+)");
    Lines lines;
    for (const Ref<Widget>& widget : visibleWidgets(view->getRoot()))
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

/// Cuts the link, and lets the client come back.
void loseLink(TestGame& game) {
    game.server().onRequest = [](const TypeInfo& type) {
        EXPECT_TRUE(isHarmless(type.packetName)) << type.packetName << " was sent again with the new link";
    };
    game.server().cutLinks();
    game.frames(3);
    const auto isBack = [&] {
        return game.server().hasSession() && game.server().session().isInGame() && !game.isOpen(UI::DisconnectView);
    };
    ASSERT_TRUE(game.advanceUntil(isBack, 5));
}

/// Loses what the server says, though it hears the client.
class DeafLink : public Transport {
public:
    DeafLink(std::unique_ptr<Transport> link, const bool& isDeaf) : _link(std::move(link)), _isDeaf(isDeaf) {}

    void connect(const std::string& host, int port) override { _link->connect(host, port); }
    void send(std::string_view bytes) override { _link->send(bytes); }
    void close() override { _link->close(); }
    State poll(std::string& received) override {
        std::string sent;
        const State state = _link->poll(sent);
        if (!_isDeaf) received += sent;
        return state;
    }

private:
    std::unique_ptr<Transport> _link;
    const bool& _isDeaf;
};

/// Whether the scenario opens its screen although it hears nothing.
bool worksWithoutAnswers(const Scenario& scenario, TestGame& game) {
    testing::TestPartResultArray complaints;
    const testing::ScopedFakeTestPartResultReporter reporter(
        testing::ScopedFakeTestPartResultReporter::INTERCEPT_ONLY_CURRENT_THREAD, &complaints);
    try {
        scenario.open(game);
        game.settle();
    } catch (const std::exception&) {
        return false;
    }
    return complaints.size() == 0 && game.isOpen(scenario.screen);
}

/// Scenarios whose screens go on by themselves, or lose what the scenario has only pretended.
constexpr std::string_view kMovesOn[] = {
    // The cards turn, the notes fly by, the fruit stops falling, the troop fights on.
    "ActivityRecruitAwardView", "MainUIRunningView", "BarrageView", "UncommonBarrageView",
    "ActivitySmallGameView_catching", "OnHookMapView",
    // The match under way is shown again, and the city's guide has his say.
    "ChampionMyMatchView", "ExcursionSceneView", "ExcursionEnemyView", "ExcursionMercenaryView",
    // They begin anew: with the first tab, folded buttons, nothing chosen.
    "ActivitySevenDay_packs", "HeroView_unfolded", "ForgeStoneView", "ForgeStoneChooseView",
    // The server knows nothing of it.
    "ActivityView", "ActivitySuccubusView_pieces", "ActivityWiseCounselView_explored", "MainUIHelpTipsView",
    "SkyladderView_closed"};

/// Scenarios that come to what they show by an answer, and without it stay before that.
constexpr std::string_view kGoesFurther[] = {"ActivityTaotieComeMainView_mine", "ActivityTaotieComeMainView_raid",
                                             "BeautyBarrageView", "EquityPvpFormatView", "GuildWarBoxListView"};

class LinkSweep : public testing::TestWithParam<Scenario> {};

TEST_P(LinkSweep, ALostLinkLeavesTheScreenUsable) {
    OpenScreen screen(GetParam());
    TestGame& game = screen.game;
    if (!CNetWork::get().isConnected()) GTEST_SKIP() << "there is no link yet";
    pass(game, 3);
    const Lines texts = readTexts(screen.view), controls = findOpenControls(screen);

    loseLink(game);
    pass(game, 12);  // an invitation that comes with the new link has closed itself
    if (!screen.view->isShow() || contains(kMovesOn, nameOf(GetParam()))) return;

    const Lines lostTexts = missingFrom(readTexts(screen.view), texts);
    if (2 * lostTexts.size() > texts.size())
        ADD_FAILURE() << "most of the screen is gone: " << testing::PrintToString(lostTexts);
    const Lines lostControls = missingFrom(findOpenControls(screen), controls);
    if (2 * lostControls.size() > controls.size())
        ADD_FAILURE() << "a touch no longer reaches " << testing::PrintToString(lostControls);
}

TEST_P(LinkSweep, AnAnswerLostWithTheLinkIsAskedForAgain) {
    const Scenario& scenario = GetParam();
    if (scenario.options.boot < Boot::NewPlayer) GTEST_SKIP() << "there is no link yet";
    Lines texts;
    {
        OpenScreen screen(scenario);
        pass(screen.game, 3);
        texts = readTexts(screen.view);
    }

    bool isDeaf = false;
    TestGame game(optionsBeforeLogin(scenario));
    game.ignoreErrors();
    enterBy(std::make_unique<DeafLink>(game.server().makeTransport(), isDeaf), game, scenario);
    isDeaf = true;
    if (!worksWithoutAnswers(scenario, game)) GTEST_SKIP() << "the way there needs an answer";
    const Ref<BaseView> view = Game().UI.getOpenUI(scenario.screen);
    pass(game, 3);  // what the scenario has begun is sent, once
    isDeaf = false;
    loseLink(game);
    pass(game, 3);
    if (!view->isShow() || contains(kMovesOn, nameOf(scenario)) || contains(kGoesFurther, nameOf(scenario))) return;

    const Lines lost = missingFrom(readTexts(view), texts);
    if (2 * lost.size() > texts.size()) ADD_FAILURE() << "these have never come: " << testing::PrintToString(lost);
}

INSTANTIATE_TEST_SUITE_P(, LinkSweep, testing::ValuesIn(sweptScenarios()), sweepName);

}  // namespace
