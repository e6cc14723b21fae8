/*
 * Checks that a request mark blocks a second request and greys its button until something ends it.
 * One mark goes through all the cases on the same open screen.
 */
#include "package/common/RequestMark.h"
#include "package/login/LoginProtocol.h"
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
    const Ref<Widget> button = screen->find("btn_close");
    RequestMark buying(*screen);

    // The first and last cases bracket the wait: the mark still holds after 4.2 s and is gone
    // after 5.3 s, counting the 0.2 s that follow each act.
    const struct {
        std::string_view end;
        std::function<void()> act;
        bool ends;
    } cases[] = {
        {"nothing", [&] { game.advance(4); }, false},
        {"the answer", [&] { buying.end(); }, true},
        {"a new opening", reopen, true},
        {"an error", [&] { game.push(SC_SYS_ERROR{.text = "Too late"}); }, true},
        {"a lost link", [&] { game.server().cutLinks(), game.settle(); }, true},
        {"the wait", [&] { game.advance(5.1); }, true},
    };
    for (const auto& [end, act, ends] : cases) {
        SCOPED_TRACE(end);
        // The last begin of the case before may have left the mark set.
        buying.end();
        EXPECT_TRUE(buying.begin(button));
        EXPECT_FALSE(buying.begin(button));
        EXPECT_TRUE(button->isGray());
        EXPECT_TRUE(game.shows("still being handled"));
        act();
        game.advance(0.2);
        EXPECT_EQ(button->isGray(), !ends);
        // Beginning again succeeds just when the mark has ended.
        EXPECT_EQ(buying.begin(button), ends);
    }
}

}  // namespace
