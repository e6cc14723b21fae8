#include "package/common/RequestMark.h"
#include "package/setting/SettingScreens.h"
#include "package/setting/view/SettingView.h"
#include "standin/Server.h"
#include "support/TestGame.h"

namespace {

TEST(RequestMark, EndsWithTheAnswerTheLinkTheOpeningOrTheWait) {
    TestGame game;
    const auto reopen = [] { Game().UI.openUI(UI::SettingView); };
    reopen();
    const Ref<BaseView> screen = Game().UI.getOpenUI(UI::SettingView);
    RequestMark buying(*screen);
    RequestMark drawing(RequestMark::kNoTimeLimit);

    const struct {
        std::string_view end;
        std::function<void()> act;
        bool endsBuying, endsDrawing;
    } cases[] = {
        {"nothing", [&] { game.advance(4); }, false, false},
        {"the answer", [&] { buying.end(), drawing.end(); }, true, true},
        {"a new opening", reopen, true, false},
        {"a lost link", [&] { game.server().cutLinks(), game.settle(); }, true, true},
        {"the wait", [&] { game.advance(5.1); }, true, false},
    };
    for (const auto& [end, act, endsBuying, endsDrawing] : cases) {
        SCOPED_TRACE(end);
        buying.end();
        drawing.end();
        EXPECT_TRUE(buying.begin() && drawing.begin());
        EXPECT_FALSE(buying.begin() || drawing.begin());
        act();
        EXPECT_EQ(buying.begin(), endsBuying);
        EXPECT_EQ(drawing.begin(), endsDrawing);
    }
}

}  // namespace
