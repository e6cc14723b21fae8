/*
 * Plays the skin screens as a player would and checks what they show, what is sent to the server
 * and what the models hold afterwards. The tests start from the sample player's heroes and bag,
 * reach a screen by taps or through the controller, and then press its buttons, so the levels and
 * counts they expect depend on that sample data. One button changes its role with the state of the
 * skin, from Use or Buy through Wear to Level Up, which makes the order of the presses matter.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/model/FashionModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/onhook/OnHookFixture.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "package/vip/VIPScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

constexpr int kZhaoYun = 30508, kGuanYu = 30509, kLiuBei = 40509;
constexpr int kScrap = 11017, kMoonlitFrost = 4, kSaintOfWar = 61006;
constexpr std::int64_t kDay = 86400;

FashionController& fashion() {
    return FashionController::get();
}

/// From the city to a button of the first hero, who is Zhao Yun.
void openFromHero(TestGame& game, std::string_view button) {
    tapAndSettle(game, "btn_hero");
    tapAndSettle(game, "wt_cell", 0);
    // The button may be hidden until the state toggle is pressed. The toggle is left alone when
    // the button already shows, as a press could hide it again.
    if (!game.isVisible(button)) tapAndSettle(game, "btn_state");
    tapAndSettle(game, button);
}

/// Pushes the item's use, and gives what the player is asked.
std::string useItem(TestGame& game, int tid) {
    fashion().openFashionTipsView({.tid = tid, .isShowBtn = true});
    game.settle();
    tapAndSettle(game, "btn_use");
    // The tips have to be gone before the text is read, or the item's own description would mix
    // with the question.
    EXPECT_FALSE(game.isOpen(UI::FashionTipsView));
    const std::string question = game.screenText();
    // Leaves the question unanswered, so that a test can change the owned skins and ask again with
    // no dialog in the way.
    Game().UI.closeAllTopUI();
    return question;
}

bool toasts(TestGame& game, std::string_view text) {
    // Polls up to a limit of 3 instead of looking once, because a toast comes and goes by itself.
    return game.advanceUntil([&] { return game.shows(text); }, 3);
}

}  // namespace

TEST(FashionScreen, ASkinIsWornOnTheHeroCardAndInAFightAndGrowsUntilTheItemsRunOut) {
    TestGame game;
    openFromHero(game, "btn_fashion");
    ASSERT_TRUE(game.isOpen(UI::FashionView));
    EXPECT_TRUE(game.shows("Golden Dragon")) << "a hero in his own look is shown his first skin";

    tapAndSettle(game, "wt_skin", 2);
    EXPECT_EQ(game.text("wt_stage.lab_lv"), "Lv.0/3");
    EXPECT_EQ(game.text("btn_ok"), "Wear");
    tapAndSettle(game, "btn_ok");
    const Ref<HeroVo> hero = HeroController::get().getModel().getHeroById(HeroId{"101"});
    EXPECT_EQ(hero->getFashionId(), kMoonlitFrost);
    EXPECT_EQ(hero->getIcon(), 133508);

    const double fight = static_cast<double>(hero->getFight());
    EXPECT_EQ(game.text("btn_ok"), "Level Up");
    EXPECT_TRUE(game.shows("45/10"));
    // The 45 scraps pay for the first level, which costs 10, and for the second, but not for the
    // third. The third press below therefore opens the sources of the item and sends nothing,
    // which leaves two requests.
    tapAndSettle(game, "btn_ok");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.text("wt_stage.lab_lv"), "Lv.2/3");
    EXPECT_GT(static_cast<double>(hero->getFight()), fight);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_EQ(game.sent<CS_UP_HERO_FASHION>().size(), 2u);

    Game().UI.closeAllTopUI();
    openStageScreen(game);
    tapAndSettle(game, "wt_panel.btn_challenge");
    game.tap("btn_battle");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    std::vector<int> worn;
    // Units in their own look carry 0 and are left out. What remains has to be exactly the skin
    // put on above, so a second unit with a skin fails the test too.
    for (const Ref<HeroBattleVo>& unit : BattleController::get().getIsShowBattleData()->getHeroList())
        if (unit->getFashionId() != 0) worn.push_back(unit->getFashionId());
    EXPECT_THAT(worn, ElementsAre(kMoonlitFrost));
}

TEST(FashionScreen, AnItemInTheBagBecomesASkinThatCanBeShared) {
    TestGame game;
    tapInBag(game, BAG_TAB_INDEX::PROP, BagController::get().getModel().getBagItemVoByTID(kSaintOfWar));
    ASSERT_TRUE(game.isOpen(UI::FashionTipsView));
    tapAndSettle(game, "btn_use");
    ASSERT_TRUE(game.isOpen(UI::FashionAwardView));
    EXPECT_TRUE(game.shows("A new look for Guan Yu"));
    // Two shares in a row: the first is sent, the second comes too soon and is answered with a
    // toast, so one request is counted.
    for (int time = 0; time < 2; ++time) {
        tapAndSettle(game, "btn_share");
        tapAndSettle(game, "btn2");
    }
    EXPECT_TRUE(toasts(game, "only just shared"));
    EXPECT_EQ(game.sent<CS_SHARE_FASHION>().size(), 1u);
    // Outlasts the wait that follows a share, so that the next one goes out, this time with the
    // other button and its channel 4.
    game.advance(10);
    tapAndSettle(game, "btn_share");
    tapAndSettle(game, "btn1");
    EXPECT_EQ(game.lastSent<CS_SHARE_FASHION>(), R"({"fashionId":906,"channel":4})");
    tapAndSettle(game, "btn_ok");

    fashion().openFashionView(kGuanYu);
    game.settle();
    EXPECT_EQ(game.text("lab_time"), "Permanent");
    EXPECT_EQ(game.text("btn_ok"), "Wear");
}

TEST(FashionScreen, ALimitedSkinCanBeBoughtForGoodAndKeepsItsPlace) {
    TestGame game({.settings = R"({"platform": "android"})"});
    fashion().openFashionView(kZhaoYun);
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_preview") || game.isVisible("wt_stage.lab_lv"));
    tapAndSettle(game, "btn_resolve");
    EXPECT_TRUE(toasts(game, "cannot be resolved"));
    // The first press wears the limited skin and so turns the button into Level Up; the second is
    // the level-up that gets refused.
    tapAndSettle(game, "btn_ok");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(toasts(game, "cannot be levelled up"));

    tapAndSettle(game, "btn_buy");
    confirm(game);
    game.advance(1);
    // The purchase leaves two windows over the skin screen. Both are closed so that the screen
    // itself is checked.
    Game().UI.closeUI(UI::FashionAwardView);
    Game().UI.closeUI(UI::PaySuccessView);
    game.settle();
    EXPECT_EQ(game.text("wt_stage.lab_lv"), "Lv.0/10") << "the permanent variant is listed and selected";
    EXPECT_EQ(game.text("btn_ok"), "Level Up") << "and worn";
}

TEST(FashionScreen, ResolvingGivesBackPartOfTheLevelsAndTheLastSkinClosesTheScreen) {
    TestGame game;
    fashion().openFashionView(kLiuBei);
    game.settle();
    EXPECT_FALSE(fashion().getModel().getFashionLiuBeiRed());
    // Taken from the server's session before the skin is resolved, so that the last check covers
    // what was really booked and not just the announced number. The 76 are more than the 69 spent
    // on levels, so part of them has another source.
    const Amount held = standin::heldCount(game.server().session(), kScrap);
    tapAndSettle(game, "btn_resolve");
    // 69 went into nine levels.
    EXPECT_TRUE(game.shows("You get back 76 Brocade Scraps"));
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::FashionView));
    EXPECT_EQ(standin::heldCount(game.server().session(), kScrap), held + 76);
}

TEST(FashionScreen, ASkinThatIsNotOwnedLeadsToItsItemOrElseToItsShop) {
    TestGame game;
    fashion().openFashionView(kGuanYu);
    game.settle();
    EXPECT_EQ(game.text("btn_ok"), "Use");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::FashionTipsView));
    tapAndSettle(game, "btn_close");

    // Without the item the same button turns from Use to Buy and leads to the shop. Its id has to
    // be looked up while the item is still in the bag.
    game.push(SC_PACKAGE_UPDATE{.removed = {BagController::get().getModel().getBagItemVoByTID(kSaintOfWar)->getID()}});
    fashion().openFashionView(kGuanYu);
    game.settle();
    EXPECT_THAT(game.text("btn_ok"), HasSubstr("Buy"));
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::FashionView));
    EXPECT_TRUE(game.isOpen(UI::ShopSkinView));
}

TEST(FashionTips, AskBeforeAUseThatReplacesOrConvertsASkinOfTheSameLook) {
    TestGame game;
    const auto own = [&](ServerFashion skin) { game.push(SC_UPDATE_HERO_FASHION{{{kZhaoYun, {skin}}}}); };
    // Ten scraps for each week begun of the whole days left.
    own({3, serverTime() + 14 * kDay - 3600});
    // Fourteen days less an hour are 13 whole days, which reach into a second week: 2 × 10 = 20.
    EXPECT_THAT(useItem(game, 61001), HasSubstr("is worth 20"));
    // A day less an hour holds no whole day, so no week has begun and the worth is 0, although the
    // skin still runs.
    own({3, serverTime() + kDay - 3600});
    EXPECT_THAT(useItem(game, 61001), HasSubstr("is worth 0"));
    // The permanent skin of this look has no end, so nothing is replaced: the question is now
    // about turning the new item into scraps.
    own({1});
    EXPECT_THAT(useItem(game, 61007), HasSubstr("Convert the item into 10"));
}

TEST(SkillFashionScreen, ASkillSkinIsWornWatchedAndGrownUntilASkillAwakens) {
    TestGame game;
    openFromHero(game, "btn_skillFashion");
    ASSERT_TRUE(game.isOpen(UI::SkillFashionView));
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.isVisible("btn_upgrade"));

    // The play button is hidden while the skill is being shown, so its return marks the end of the
    // showing.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_play"); }));
    // A plain tap and three frames, since settling might run past the short time in which the play
    // button is hidden.
    game.tap("sc_tab3.btn_up");
    game.frames(3);
    EXPECT_FALSE(game.isVisible("btn_play"));
    ASSERT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_play"); }));

    // Fetches the hero anew at each call and asks about the skin and level that he has at that
    // moment, so the same check serves before and after a level-up.
    const auto isAwake = [] {
        const Ref<HeroVo> hero = HeroController::get().getModel().getHeroById(HeroId{"101"});
        return fashion().getIsAwaken(hero->getSkillFashionId(), hero->getSkillFashionLv(), 1);
    };
    EXPECT_TRUE(game.shows("Attack +200 +200"));
    tapAndSettle(game, "btn_upgrade");
    // Level 1 awakens nothing yet; the second press reaches level 2, from which the first skill is
    // awake.
    EXPECT_FALSE(isAwake());
    tapAndSettle(game, "btn_upgrade");
    EXPECT_TRUE(isAwake());
    EXPECT_EQ(game.text("lab_lv"), "Lv.2/3");
    // Gray here means that the next level cannot be paid for, not that the button is dead: the
    // press below still leads to the sources of the item.
    EXPECT_TRUE(game.find("btn_upgrade")->isGray());
    tapAndSettle(game, "btn_upgrade");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_resolve");
    confirm(game);
    // Resolving takes the skin away but keeps the screen open, now with a button to get it and
    // without a duration.
    EXPECT_TRUE(game.isVisible("btn_get"));
    EXPECT_TRUE(game.shows("Duration: None"));
}

TEST(SkillFashionScreen, ALimitedOneCanOnlyBeWornAndGettingOneUsesAnItemOfTheShownLook) {
    TestGame game;
    fashion().openSkillFashionView(kZhaoYun);
    game.settle();
    tapAndSettle(game, "wt_skin", 1);
    // Wearing comes first, as it is what brings up the upgrade button that the next step presses.
    tapAndSettle(game, "btn_change");
    tapAndSettle(game, "btn_upgrade");
    EXPECT_TRUE(toasts(game, "can be levelled up"));
    tapAndSettle(game, "btn_resolve");
    EXPECT_TRUE(toasts(game, "can be resolved"));

    // An item of the other look lies in the bag.
    game.push(SC_PACKAGE_UPDATE{.added = {{.id = ItemId{"9001"}, .tid = 62001, .num = 1}}});
    // Skin 0 stands for having none, so this takes away the hero's skill skins and brings up the
    // button to get one. The item in the bag belongs to another look and must not be used, which
    // leaves the way to the shop.
    game.push(SC_UPDATE_HERO_SKILL_FASHION{{{{kZhaoYun, 0}}}});
    tapAndSettle(game, "btn_get");
    EXPECT_FALSE(game.isOpen(UI::SkillFashionView));
    EXPECT_TRUE(game.isOpen(UI::ShopSkillFashionView));
}
