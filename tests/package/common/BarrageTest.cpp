/*
 * Runs a message stream on a real game screen and moves time by hand to check when messages set
 * off. The stream reads its messages through a callback that hands out a copy of the fixture's
 * channel and counts the reads, so a test can fill the channel before starting and tell from the
 * count whether a new round has begun.
 */
#include "package/common/Barrage.h"
#include "platform/qx/Label.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class BarrageTest : public testing::Test {
protected:
    BarrageTest() {
        const Ref<Widget> stream = Game().UI.openUI(UIName{"SettingView"})->getRoot()->addLayout("ui/barrageStream.ui");
        barrage = make<Barrage>(stream, [this] {
            ++rounds;
            return channel;
        });
    }

    /// What flies, in the order in which it set off.
    std::vector<std::string> flying() const { return textsOf(game, "wt_flying"); }

    TestGame game;
    std::vector<BarrageMessage> channel;
    int rounds = 0;
    Ref<Barrage> barrage;
};

}  // namespace

TEST_F(BarrageTest, MessagesSetOffOneByOneAndFlyAgainAfterAPause) {
    channel = {{"one"}, {"two", true}};
    barrage->start();
    game.advance(1.9);
    EXPECT_THAT(flying(), IsEmpty());
    game.advance(0.2);
    EXPECT_THAT(flying(), ElementsAre("one"));
    EXPECT_FALSE(game.isVisible("wt_flying.img_me"));

    // Added at 2.1 seconds, while "two" still waits: "new" takes the turn at about 4 and "two"
    // flies by 6.1.
    barrage->add({"new"});
    game.advance(2);
    EXPECT_EQ(flying().size(), 2u);
    EXPECT_TRUE(game.shows("new"));
    EXPECT_FALSE(game.shows("two")) << "the new message overtakes those that wait";
    game.advance(2);
    EXPECT_TRUE(game.isVisible("wt_flying.img_me"));

    game.advance(2);
    barrage->add({"late"});
    EXPECT_EQ(rounds, 1);
    // The clock goes from 8.1 to 17.1 here, still within the pause; the second read has come by
    // 18.3.
    game.advance(9);
    EXPECT_EQ(rounds, 1);
    game.advance(1.2);
    EXPECT_EQ(rounds, 2);
    game.advance(2);
    EXPECT_TRUE(game.shows("one"));
    EXPECT_FALSE(game.shows("late"));
}

TEST_F(BarrageTest, AnEmptyChannelIsReadAgain) {
    barrage->start();
    game.advance(12.2);
    EXPECT_EQ(rounds, 2);
    barrage->stop();
    game.advance(30);
    EXPECT_EQ(rounds, 2);
}
