/*
 * Plays the stone array of one hero through its screens: wearing, levelling, passing on an
 * attribute, locking and resolving. The fixture opens the array on the way a player would take,
 * and the tests then tap and compare labels, stones and requests. The general's stone values are
 * shared by the screens and the tests, so some tests rewrite a worn stone directly to set up a
 * case. Material once spent or promised matters for what follows, so the order of the steps within
 * a test counts.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

/// The array of a warrior whose stones lack one level to the first bonus, and whose last hole is empty.
class StoneArray : public HeroFixture {
protected:
    // The general is declared further down, but members are initialised before this body runs, so
    // he can be used here.
    StoneArray() {
        heroes.openHeroView(general);
        game.advance(1);
        tapAndSettle(game, "btn_state");
        tapAndSettle(game, "btn_zhenfa");
    }

    static HeroStoneController& stones() { return HeroStoneController::get(); }
    // An empty hole has a value object too, so this can be read after a stone is taken off;
    // getIsEmpty tells the two apart.
    const HeroStoneVo& stoneIn(int hole) const { return *general->getStoneVoById(hole); }
    // Looks in the bag afresh at each call. Once the stone is gone, the result tests as false.
    static Ref<ItemVo> stoneInBag(const char* id) {
        return BagController::get().getModel().getBagItemVoById(ItemId{id});
    }
    // The hole has to hold a stone, because an empty one opens the list of stones to wear and not
    // the detail with its tabs.
    void openLevelPage(int hole) {
        tapAndSettle(game, fmt::format("wt_equip{}", hole));
        tapAndSettle(game, "sc_stoneTab2");
    }

    const Ref<HeroVo> general = roster.getHeroById(HeroId{"101"});
};

}  // namespace

TEST_F(StoneArray, AStoneIsWornReplacedAndTakenOff) {
    // The list has the kind that no other hole holds, under the tab of the general's job.
    tapAndSettle(game, "wt_equip4");
    EXPECT_THAT(textsOf(game, "wt_stone"), SizeIs(1));
    tapAndSettle(game, "wt_stone");
    tapAndSettle(game, "btn_wear");
    EXPECT_EQ(game.text("wt_equip4.lab_name"), "Flawless Sapphire");
    EXPECT_TRUE(game.isVisible("wt_detail"));

    tapAndSettle(game, "wt_detail.btn2");
    // Replacing goes through a screen of its own, which stays open until a stone is chosen.
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(toasts("Choose a stone first."));
    tapAndSettle(game, "sc_tab4");
    tapAndSettle(game, "wt_list.wt_stone");
    tapAndSettle(game, "btn_right");
    EXPECT_FALSE(game.isOpen(UI::ZhenFaInheritView));
    EXPECT_EQ(game.text("wt_equip4.lab_name"), "Chipped Sapphire");

    tapAndSettle(game, "wt_detail.btn1");
    EXPECT_TRUE(stoneIn(4).getIsEmpty());
    // With the hole empty there is no detail to show, and the panel goes back to the overview.
    EXPECT_TRUE(game.isVisible("wt_overview"));
}

TEST_F(StoneArray, ALevelPaidWithChosenStonesLightsTheFirstBonus) {
    EXPECT_THAT(textsOf(game, "lab_tag"), IsEmpty());
    // Kept to show later that the first bonus raises the general's power.
    const double power = general->getFight();
    openLevelPage(3);

    // The button leads to the first entry that is short: one emerald.
    tapAndSettle(game, "wt_levelUp.btn2");
    tapAndSettle(game, "wt_has");
    tapAndSettle(game, "btn_sure");
    EXPECT_THAT(textsOf(game, "pgv_cost.lab_count"), ElementsAre("1/1", "0/1"));
    // The second takes any stone. The same emerald stands there after three rubies and three topazes; it pays only
    // once.
    tapAndSettle(game, "wt_levelUp.btn2");
    tapAndSettle(game, "wt_has", 6);
    tapAndSettle(game, "btn_sure");
    // Giving the emerald to the second entry takes it away from the first, which falls back to
    // 0/1. The button therefore leads to the first entry again.
    EXPECT_THAT(textsOf(game, "pgv_cost.lab_count"), ElementsAre("0/1", "1/1"));
    tapAndSettle(game, "wt_levelUp.btn2");
    // Cell 0 is the emerald that the second entry now holds, so another one is taken.
    tapAndSettle(game, "wt_has", 1);
    tapAndSettle(game, "btn_sure");
    // So far the button has led to a chooser each time. Now that both entries are covered, the
    // same button sends the request.
    EXPECT_THAT(game.sent<CS_HERO_STONE_UP_LV>(), IsEmpty());
    tapAndSettle(game, "wt_levelUp.btn2");
    EXPECT_EQ(stoneIn(3).getLv(), 3);
    // The choices are used up, and the next level asks for two stones in the second entry.
    EXPECT_THAT(textsOf(game, "pgv_cost.lab_count"), ElementsAre("0/1", "0/2"));

    tapAndSettle(game, "wt_stonePanel.btn_back");
    EXPECT_THAT(textsOf(game, "lab_tag"), ElementsAre("Array", "Array"));
    EXPECT_GT(general->getFight(), power);
    tapAndSettle(game, "sc_overviewTab2");
    EXPECT_TRUE(game.shows("10/10"));
}

TEST_F(StoneArray, AnAttributeIsPassedOn) {
    openLevelPage(1);
    tapAndSettle(game, "wt_levelUp.btn1");
    tapAndSettle(game, "wt_list.wt_stone");
    tapAndSettle(game, "btn_right");
    // One side is chosen beforehand, the other is not, so the pair is still incomplete.
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(toasts("Choose the attribute to pass on"));

    // The weakest attribute of the worn stone is chosen already; the source's first has the same type and more value.
    tapAndSettle(game, "wt_right.wt_attr");
    // 30 pieces held, 10 needed.
    EXPECT_EQ(game.text("lab_costNum"), "30/10");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_MAGIC_STONE_INHERIT>(),
              R"({"heroId":"101","hole":1,"oldAttr":151,"itemId":"1103","newAttr":151})");
    EXPECT_EQ(stoneIn(1).getAttrList().at(0).value, 175);
    // The screen beneath shows it, and no longer the stone that is used up.
    EXPECT_TRUE(game.isVisible("wt_left") && !game.isVisible("wt_right"));
    EXPECT_TRUE(game.shows("+175"));
}

TEST_F(StoneArray, APairOfAttributesIsRefusedForItsFirstFaultButShortMaterialComesFirst) {
    // The source gives attribute 151 with a value of 175.
    const Ref<ItemVo> source = stoneInBag("1103");
    // Rewrites the stone in hole 1 for the case at hand, opens the screen on it, and confirms the
    // worn attribute at the target index against the first of the source.
    const auto confirmPair = [&](const std::vector<ServerStoneAttr>& worn, int target) {
        general->getStoneVoById(1)->updateServerData({.id = 1, .tid = 90105, .attrs = worn});
        Game().UI.openUI(UI::ZhenFaInheritView2, {general->getStoneVoById(1), general, source});
        game.settle();
        tapAndSettle(game, "wt_left.wt_attr", target);
        tapAndSettle(game, "wt_right.wt_attr");
        tapAndSettle(game, "btn_ok");
    };
    // Equal is not enough: 175 against 175 is refused.
    confirmPair({{151, 175, 4}}, 0);
    EXPECT_TRUE(toasts("Choose an attribute with a higher value."));
    // The target is 152, but 151 sits in the other slot, and passing it on would put it on the
    // stone twice.
    confirmPair({{152, 20, 2}, {151, 10, 1}}, 0);
    EXPECT_TRUE(toasts("The stone has this attribute already."));
    EXPECT_THAT(game.sent<CS_MAGIC_STONE_INHERIT>(), IsEmpty());

    // An empty slot takes any attribute that the stone lacks.
    game.server().ignore<CS_MAGIC_STONE_INHERIT>();
    confirmPair({{152, 20, 2}, {}}, 1);
    EXPECT_THAT(mapped(game.sent<CS_MAGIC_STONE_INHERIT>(), &CS_MAGIC_STONE_INHERIT::oldAttr), ElementsAre(0));

    // 30 less 21 leaves 9, one short of the 10 needed. The pair is the faulty one from the start,
    // yet the shortage is reported. One piece more makes it 10, and the fault of the pair comes
    // up.
    standin::takeCost(game.server().session(), {{906000, 21}});
    confirmPair({{151, 175, 4}}, 0);
    EXPECT_TRUE(toasts("You are short of material."));
    standin::giveItems(game.server().session(), {{906000, 1}});
    game.settle();
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(toasts("Choose an attribute with a higher value."));
}

TEST_F(StoneArray, ASwornHeroOnlyLooksAtStones) {
    // Opens the general's own array as the sworn hero 102 sees it. An empty hole gives a toast
    // instead of the list, and a filled one shows its detail without the button to take the stone
    // off.
    stones().openZhenFaView(general, true, HeroId{"102"});
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_get"));
    tapAndSettle(game, "wt_equip4");
    EXPECT_TRUE(toasts("The sworn leader has no stone here."));
    EXPECT_TRUE(game.isVisible("wt_overview"));
    tapAndSettle(game, "wt_equip1");
    EXPECT_TRUE(game.shows("A sworn hero uses the stones of the leader."));
    EXPECT_FALSE(game.isVisible("wt_detail.btn1"));
}

TEST_F(StoneArray, TheDotOfABetterStoneGoesOnceThePlayerHasLooked) {
    // The bag has a better topaz than the worn one.
    general->getStoneVoById(2)->updateServerData({.id = 2, .tid = 90201});
    // The stone was changed behind the screen's back, so the event is fired by hand to have the
    // dots worked out again.
    fireGlobalEvent(Event::HERO_HOLY_MANAGE_UPDATE);
    EXPECT_TRUE(hasRedDot(game.find("wt_equip2")));
    tapAndSettle(game, "wt_equip2");
    EXPECT_TRUE(hasRedDot(game.find("wt_detail.btn2")));
    tapAndSettle(game, "wt_detail.btn2");
    // Looking at the list is enough. Nothing was replaced, and still both dots are gone.
    game.press(KeyCode::Back);
    game.settle();
    EXPECT_FALSE(hasRedDot(game.find("wt_equip2")) || hasRedDot(game.find("wt_detail.btn2")));
}

TEST_F(StoneArray, AMaterialThatThePlayerLocksIsNoLongerPicked) {
    openLevelPage(3);
    tapAndSettle(game, "wt_levelUp.btn2");
    tapAndSettle(game, "wt_has");
    // The entry needs one stone and has it, so a second is refused and the first stays chosen.
    tapAndSettle(game, "wt_has", 1);
    EXPECT_TRUE(toasts("You have chosen enough stones."));
    EXPECT_EQ(game.text("lab_num"), "Chosen: 1/1");
    // A long press opens the stone's own form, where it can be locked without leaving the chooser.
    // The lock also takes it out of the choice.
    game.longPress(game.find("wt_has"));
    game.settle();
    tapAndSettle(game, "btn_lock");
    tapAndSettle(game, "wt_form.btn_close");
    EXPECT_EQ(game.text("lab_num"), "Chosen: 0/1");
    tapAndSettle(game, "wt_has");
    EXPECT_TRUE(toasts("This stone is locked."));
}

TEST_F(StoneArray, AResolveTakesWhatWasPreviewed) {
    heroes.openFuShiResolveView();
    game.settle();
    // A quality is ticked from the start but no type is, and one of both kinds is needed.
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(toasts("Choose at least one."));
    // The last box of a group stays ticked.
    tapAndSettle(game, "wt_choose1.cb1");
    EXPECT_TRUE(stones().getModel().getFuShiResolveSelectQuality().contains(1));
    tapAndSettle(game, "wt_choose12.cb1");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_MAGIC_STONE_SELL_PREVIEW>(), R"({"qualities":[1],"types":[2]})");

    // The choice changes after the preview. The sale still names quality 1 alone, so the player
    // loses no more than he was shown.
    stones().getModel().getFuShiResolveSelectQuality().insert(4);
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_MAGIC_STONE_SELL>(), R"({"qualities":[1],"types":[2]})");
}

TEST_F(StoneArray, AStoneThatIsRareIsResolvedWithAWarningAndALockedOneNotAtAll) {
    const auto resolve = [&](const char* id) {
        heroes.openStoneTipsView({.itemVo = stoneInBag(id), .isInBag = true});
        game.settle();
        tapAndSettle(game, "btn1");
    };
    resolve("1103");
    // The lock is checked first: no warning and no request, and the stone stays in the bag.
    EXPECT_TRUE(toasts("Unlock the stone first."));
    game.advance(4);  // the toast goes
    resolve("1105");
    EXPECT_TRUE(game.shows("outstanding"));
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(stoneInBag("1105"));
}
