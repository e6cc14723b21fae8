/*
 * Drives the vice general screens in two ways: scenarios only bring a screen into a chosen state,
 * while tests tap through it and then check toasts, sent requests, the roster and the bag. The
 * three hero ids are picked for the state of their vice, so a test depends on which hero it opens.
 * Most taps that open a screen or wait for an answer are settled before the next step, because
 * that step looks for widgets of the new state. Toasts are checked right after a plain tap.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/Checkbox.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::IsEmpty;

namespace {

/// One with a vice general at the top, one with none, and one in between.
const HeroId kZhaoYun{"101"}, kCaoCao{"104"}, kZhouYu{"103"};

void openVice(const HeroId& id) {
    Game().UI.openUI(UI::ViceHeroView, {HeroController::get().getModel().getHeroById(id)});
}

class Vices : public HeroFixture {
protected:
    // Looks the hero up again at each call, so a check after an answer sees the present vice. Null
    // means that no vice is set; the hero himself must be in the roster, as he is dereferenced
    // unchecked.
    Ref<ViceVo> viceOf(const HeroId& id) const { return roster.getHeroById(id)->getVice(); }
    // Counts the bag entries with this tid, so each spare deputy counts as one.
    std::size_t countInBag(int tid) const { return BagController::get().getModel().getBagItemsByTID(tid).size(); }
};

}  // namespace

SCENARIO(ViceHeroView) {
    openVice(kZhouYu);
}

SCENARIO(ViceHeroView, .variant = "none") {
    openVice(kCaoCao);
}

SCENARIO(ViceHeroView, .variant = "top") {
    openVice(kZhaoYun);
}

// The last argument is the leader whose vice is shown. Cao Cao has none of his own, so what
// appears here comes from Zhao Yun.
SCENARIO(ViceHeroView, .variant = "lent") {
    Game().UI.openUI(UI::ViceHeroView, {HeroController::get().getModel().getHeroById(kCaoCao), true, kZhaoYun});
}

SCENARIO(ViceHeroSelect, .variant = "main") {
    Game().UI.openUI(UI::ViceHeroSelect, {.mainHeroState = true, .selectCamp = CAMP::WEI});
}

SCENARIO(ViceHeroSelect, .variant = "material") {
    Game().UI.openUI(UI::ViceHeroSelect, {.selectCamp = CAMP::WEI, ._selectTid = 93012, .maxSelectNum = 2});
    // The cells have to exist before one can be tapped.
    game.settle();
    game.tap("wt_cell");
}

SCENARIO(ViceHeroSelect, .variant = "empty") {
    Game().UI.openUI(UI::ViceHeroSelect, {.selectCamp = CAMP::GOD, ._selectTid = 93014, .maxSelectNum = 2});
}

SCENARIO(HeroViceLibView) {
    Game().UI.openUI(UI::HeroViceLibView);
    game.settle();
    game.tap("wt_camp2");
}

SCENARIO(ViceHeroResolveView) {
    HeroController::get().openViceHeroResolveView();
}

// No screen is opened directly here; the request for a preview is all that leads to it.
SCENARIO(ViceHeroReslovePreview) {
    HeroCompanionController::get().reqSellAllVicePreview({2});
}

TEST_F(Vices, AViceGeneralIsSetAndRaisedWithChosenOnes) {
    tapAndSettle(game, "btn_hero");
    // The index counts from 0, so this is the fourth cell. It has to be Cao Cao, since the roster
    // checks below look at him.
    tapAndSettle(game, "wt_cell", 3);
    tapAndSettle(game, "btn_viceHero");
    tapAndSettle(game, "wt_heroIcon");
    // With nobody chosen nothing is asked for.
    tapAndSettle(game, "btn_choose");
    EXPECT_THAT(game.sent<CS_SET_HERO_VICE>(), IsEmpty());

    // Cao Hong, who has the lowest number, at level 2.
    tapAndSettle(game, "wt_heroIcon");
    tapAndSettle(game, "wt_cell");
    tapAndSettle(game, "btn_choose");
    ASSERT_TRUE(viceOf(kCaoCao));
    EXPECT_EQ(viceOf(kCaoCao)->getLv(), 2);

    // A vice at level 2 needs others as material, and none is chosen yet, so the button answers
    // with a toast.
    game.tap("btn_upgrade");
    EXPECT_TRUE(toasts("still missing"));
    tapAndSettle(game, "lv_itemList.wt_icon");
    const std::vector<Ref<Widget>> cells = game.findAll("wt_cell");
    // One candidate more than the limit of two is needed, or the third tap below would not be
    // refused.
    ASSERT_EQ(cells.size(), 3);
    // The trained one comes first.
    for (const Ref<Widget>& cell : cells) game.tap(cell);
    EXPECT_TRUE(toasts("cannot choose more"));
    // The refused third tap leaves the first two choices as they were.
    EXPECT_EQ(game.text("lab_num"), "Chosen: 2/2");
    tapAndSettle(game, "btn_choose");
    EXPECT_TRUE(game.shows("2/2"));

    game.tap("btn_upgrade");
    // The upgrade waits for a confirmation, so the level changes only after this step.
    confirm(game);
    game.settle();
    EXPECT_EQ(viceOf(kCaoCao)->getLv(), 3);
    // Three were offered and two were used up: 3 - 2 = 1. The counter then starts again at 0 for
    // the next level, which asks for three.
    EXPECT_EQ(countInBag(93012), 1);
    EXPECT_TRUE(game.shows("0/3"));

    tapAndSettle(game, "btn_takeOff");
    EXPECT_FALSE(viceOf(kCaoCao));
}

TEST_F(Vices, AfterALostLinkOneWhoWasTakenOffIsGone) {
    openVice(kZhouYu);
    game.settle();
    // The request reaches the server, and its answer is lost.
    HeroCompanionController::get().reqSetHeroVice(kZhouYu, 1, {});
    // Cutting the link after the request leaves the server without the vice while the client still
    // shows him. Only data fetched after reconnecting can bring the two together.
    game.server().cutLinks();
    // Waits for the state itself, since reconnecting takes time and no fixed delay is assumed.
    EXPECT_TRUE(game.advanceUntil([this] { return game.isVisible("img_empty"); }));
}

TEST_F(Vices, AtTheTopThereIsNothingToPay) {
    openVice(kZhaoYun);
    game.settle();
    // No next level exists, so there are no gains to list.
    EXPECT_THAT(textsOf(game, "lab_gain"), IsEmpty());
    EXPECT_EQ(textsOf(game, "lab_name").size(), 6);
    game.tap("btn_upgrade");
    EXPECT_TRUE(toasts("highest level"));
    // The client refuses by itself, without asking the server.
    EXPECT_THAT(game.sent<CS_UP_HERO_VICE>(), IsEmpty());
}

TEST_F(Vices, ASwornHeroTakesWhatHisLeaderLends) {
    openVice(kCaoCao);
    game.settle();
    EXPECT_FALSE(game.isVisible("lab_sworn"));
    // Opens the view in its lent state for a hero and his leader, then taps the portrait. It
    // doesn't settle after the tap, so the caller can check the toast at once.
    const auto tapPortrait = [this](const HeroId& hero, const HeroId& leader) {
        Game().UI.openUI(UI::ViceHeroView, {roster.getHeroById(hero), true, leader});
        game.settle();
        game.tap("wt_heroIcon");
    };
    // Three cases follow: the hero has no vice but the leader has one, the leader has none either,
    // and the hero has one already. Each gives its own toast.
    tapPortrait(kCaoCao, kZhaoYun);
    EXPECT_TRUE(toasts("joins this hero once"));
    tapPortrait(kCaoCao, HeroId{"105"});
    EXPECT_TRUE(toasts("leader has no deputy"));
    tapPortrait(kZhouYu, kZhaoYun);
    EXPECT_TRUE(toasts("changes with his"));
    // Material cannot be chosen for a lent vice either: the tap gives a toast and the selection
    // screen stays closed.
    game.tap("lv_itemList.wt_icon");
    EXPECT_TRUE(toasts("follows the sworn leader"));
    EXPECT_FALSE(game.isOpen(UI::ViceHeroSelect));
    EXPECT_FALSE(game.isVisible("btn_upgrade"));
}

TEST_F(Vices, SpareOnesAreResolvedByQuality) {
    tapAndSettle(game, "btn_bag");
    game.tapText("Deputies");
    game.settle();
    tapAndSettle(game, "btn_resolve");
    const auto isTicked = [this](std::string_view box) { return game.find<Checkbox>(box)->isChecked(); };
    EXPECT_TRUE(isTicked("wt_choose1"));
    EXPECT_FALSE(isTicked("wt_choose2"));
    // This is the only ticked box, and the last tick cannot be removed. The toast appears and the
    // box stays ticked.
    game.tap("wt_choose1");
    EXPECT_TRUE(toasts("Choose at least one"));
    EXPECT_TRUE(isTicked("wt_choose1"));

    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("Resolve deputies ×5?"));
    tapAndSettle(game, "btn_ok");
    // Only the ticked quality is resolved: all of 93012 are gone, while the 93002 belongs to the
    // other box and stays.
    EXPECT_EQ(countInBag(93012), 0);
    EXPECT_EQ(countInBag(93002), 1);

    // The choice is kept, and nothing of it is left.
    HeroController::get().openViceHeroResolveView();
    game.settle();
    game.tap("btn_ok");
    EXPECT_TRUE(toasts("no deputies of those"));

    // It begins anew with a new roster, and so do the ticks.
    game.tap("wt_choose2");
    game.server().cutLinks();
    game.advance(3);
    EXPECT_FALSE(isTicked("wt_choose2"));
    // The earlier attempt with nothing left to resolve sent no second preview request.
    EXPECT_EQ(game.sent<CS_SELL_ALL_VICE_PREVIEW>().size(), 1);
}
