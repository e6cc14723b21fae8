/*
 * Tests the comment screen of one hero: posting, refusing a text, voting and the mark for popular
 * comments. The fixture opens the screen before each test, so the tests begin with a loaded list
 * and can type or tap at once.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kZhouYu = 10501;

class HeroComments : public HeroFixture {
protected:
    HeroComments() { open(); }
    // Also called within a test to fetch the list anew, which shows that a vote is held by the
    // server and not just by the open screen.
    void open() {
        HeroDetailController::get().CSGetHeroComment(kZhouYu, 10, 200);
        game.settle();
    }
    void post(std::string_view text) {
        game.type("hedit1", text);
        game.tap("btn_send");
    }
    // Takes the topmost entry; at() throws on an empty list instead of reading past it.
    std::string first(std::string_view part) const { return textsOf(game, part).at(0); }
};

// Zero or fewer times gives an empty text.
std::string repeated(std::string_view text, int times) {
    std::string whole;
    while (times-- > 0) whole += text;
    return whole;
}

}  // namespace

SCENARIO(HeroCommentView) {
    HeroDetailController::get().CSGetHeroComment(kZhouYu, 10, 200);
}

TEST_F(HeroComments, APostedCommentStandsFirstAsItWasTyped) {
    // The tag, the entity and the bare sign would all change if the text were read as markup, so
    // it must come back character by character.
    post("<b> &amp; 5 > 3");
    EXPECT_EQ(first("rlab_content"), "<b> &amp; 5 > 3");
    EXPECT_EQ(first("lab_player"), "AzureDragon");
    EXPECT_EQ(game.text("hedit1"), "");
    EXPECT_TRUE(game.shows("Comments: 5"));

    game.tap(game.findAll("img_like").at(0));
    EXPECT_EQ(first("img_like"), "1");
    game.tap(game.findAll("img_notlike").at(0));
    EXPECT_TRUE(toasts("voted on this comment already"));
    open();
    EXPECT_EQ(first("img_like"), "1");
}

TEST_F(HeroComments, OnlyAShortAndDecentTextIsSent) {
    // Blank text includes the wide ideographic space. The length counts characters, not bytes: 31
    // of these take 93 bytes in UTF-8 and are refused, while 30 with their 90 bytes are sent
    // below.
    const std::pair<std::string, std::string> refused[] = {
        {" \n 　", "Write something"}, {repeated("赵", 31), "30 characters"}, {"idiot", "not allowed"}};
    for (const auto& [text, toast] : refused) {
        post(text);
        EXPECT_TRUE(toasts(toast)) << text;
    }
    EXPECT_TRUE(game.sent<CS_HERO_COMMENT>().empty());
    post(repeated("赵", 30));
    EXPECT_EQ(game.sent<CS_HERO_COMMENT>().size(), 1);
}

TEST_F(HeroComments, AHeroIsLikedOnce) {
    game.tap("btn_like");
    EXPECT_EQ(game.text("lab_like_num"), "129");
    EXPECT_FALSE(game.isVisible("btn_like"));
    // An answer about another hero, 10502, must not touch the number shown for 10501.
    game.push(SC_LIKE_HERO{kZhouYu + 1, 1});
    EXPECT_EQ(game.text("lab_like_num"), "129");
}

TEST_F(HeroComments, ACommentIsHotAboveTheLimit) {
    // 20 likes are not enough for the mark. One more tap makes 21, which is above the limit.
    game.push(SC_GET_HERO_COMMENT{.hero_tid = kZhouYu, .comment_list = {{.id = 1, .good_num = 20}}});
    game.settle();
    EXPECT_FALSE(game.isVisible("img_hot"));
    game.tap("img_like");
    EXPECT_TRUE(game.isVisible("img_hot"));
}
