/*
 * Covers loadouts, the named sets of holy equipment that can be saved from a hero, put on another
 * and edited piece by piece. The controller decides whether a change needs a question first, the
 * model keeps the list of loadouts, and the tests compare both with what the views show. Which
 * loadout a hero wears is found by comparing pieces, so a change to either side can alter the
 * answer. One test goes through the whole path by tapping, while the others call the controller or
 * push server messages directly.
 */
#include "package/equip/EquipController.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"}, kLiuBei{"103"};

}  // namespace

SCENARIO(HolyEquipManageView) {
    Game().UI.openUI(UI::HolyEquipManageView, kZhaoYun);
}
SCENARIO(HolyEquipManageView, .variant = "bare") {
    Game().UI.openUI(UI::HolyEquipManageView, kLiuBei);
    game.settle();
    // Drags the list up to the worn pieces, which can only be done once the view has settled.
    game.drag(game.find("pgv_plans"), game.find("lab_worn"));
}
SCENARIO(HolyEquipManageChangeView) {
    EquipController::get().openHolyEquipManageChangeView(2, 1, ItemId{"1072"});
}
SCENARIO(HolyEquipManageChooseView) {
    Game().UI.openUI(UI::HolyEquipManageChooseView, kZhaoYun);
}
SCENARIO(HolyEquipPlanChangeNameView) {
    Game().UI.openUI(UI::HolyEquipPlanChangeNameView, 1);
}
SCENARIO(HolyEquipManageChangeTipsView) {
    // Loadout 1 holds what Zhao Yun wears, so putting it on Guan Yu raises the question that this
    // scenario shows.
    EquipController::get().CSUseGodManager(1, kGuanYu);
}
SCENARIO(HolyEquipManageChangeTipsView, .variant = "saved") {
    EquipController::get().CSSaveHeroManager(kGuanYu, 2);
}

namespace {

class HolyLoadouts : public HeroFixture {
protected:
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
    // Item ids in the order of the slots, with an empty string for a slot that has nothing in it.
    std::vector<std::string> wornBy(const HeroId& id) const {
        const Ref<HeroVo> hero = roster.getHeroById(id);
        return mapped(HeroDefine::kHolyEquipSlots, [&](int slot) { return hero->getHolyEquipId(slot).value; });
    }
    void openHolyPage(const HeroId& id) {
        // Closes what an earlier step left open, so that the taps reach the page of the new hero.
        Game().UI.closeAllDialogOpenUI2();
        heroes.openHeroView({.id = id});
        game.advance(1);
        game.tap("btn_holyequip");
    }
    /// Which question a change leads to; -1 for none, and 0 for one about heroes.
    int askedAbout(const HolyPlanChange& change) {
        bool hasRun = false;
        // The callback writes to a local variable, so the question has to be answered before this
        // method returns; the cancel below sees to that.
        equipment.checkChangeHolyEquipManage(detached([&hasRun] { hasRun = true; }), change);
        const bool isAsked = game.isOpen(UI::HolyEquipManageChangeTipsView);
        // Exactly one of the two must happen: the change runs at once, or the player is asked.
        // Both or neither is a failure.
        EXPECT_NE(hasRun, isAsked);
        if (!isAsked) return -1;
        game.settle();
        const std::vector<std::string> names = textsOf(game, "lab_name");
        const bool isAboutHeroes = game.isVisible("wt_hero");
        tap("btn_cancel");
        EXPECT_FALSE(hasRun);
        // A question about loadouts is told apart by the first name it shows: that of loadout 1
        // gives 1, and any other name gives 2.
        return isAboutHeroes ? 0 : plans.getHolyEquipManagerVoById(1)->getName() == names[0] ? 1 : 2;
    }

    // Has to stay above the model, which is taken from it; members are initialised in the order of
    // their declaration.
    EquipController& equipment = EquipController::get();
    EquipModel& plans = equipment.getModel();
};

}  // namespace

TEST_F(HolyLoadouts, AHeroIsEquippedAndHisLoadoutMovesToAnotherWhoRecastsAPiece) {
    game.tap("btn_hero");
    game.advance(1);
    tap("wt_cell", 2);
    game.advance(1);
    game.tap("btn_holyequip");
    // The hero starts bare, so a tap on each slot leads to the change view. The assertion stops
    // the test there, before a tap on a button that does not exist.
    for (const std::string_view slot : {"wt_slot1", "wt_slot2", "wt_slot3", "wt_slot4"}) {
        tap(slot);
        ASSERT_TRUE(game.isOpen(UI::HolyEquipChangeView));
        tap("btn_putin");
    }
    EXPECT_THAT(wornBy(kLiuBei), ElementsAre("1072", "1403", "1404", "1075"));

    tap("btn_manage");
    EXPECT_TRUE(game.shows("Not worn from a loadout"));
    tap("btn_save");
    // The index counts from 0, so 2 picks the third loadout.
    tap("btn_choose", 2);
    EXPECT_TRUE(game.shows("Loadout [3]"));

    openHolyPage(kGuanYu);
    tap("btn_manage");
    tap("btn_use", 2);
    ASSERT_TRUE(game.isOpen(UI::HolyEquipManageChangeTipsView));
    EXPECT_EQ(game.findAll("wt_hero").size(), 4u);
    tap("btn_ok");
    // The loadout takes its pieces along: Guan Yu wears all four, and Liu Bei is left with empty
    // slots.
    EXPECT_THAT(wornBy(kGuanYu), ElementsAre("1072", "1403", "1404", "1075"));
    EXPECT_THAT(wornBy(kLiuBei), ElementsAre("", "", "", ""));
    EXPECT_TRUE(game.shows("Loadout [3]"));

    tap("wt_slot1");
    game.tapText("Recast");
    game.settle();
    tap("cb_lock1");
    EXPECT_TRUE(game.shows("Locks: 20"));
    tap("btn_wash");
    // Read after the roll and before the save, so the difference below is the work of the save.
    // The locked first attribute stays, and the free second one changes.
    const AttrValues before = findHolyEquip(ItemId{"1072"})->getItemGod();
    tap("btn_save");
    const AttrValues after = findHolyEquip(ItemId{"1072"})->getItemGod();
    EXPECT_EQ(after[0], before[0]);
    EXPECT_NE(after[1], before[1]);
    EXPECT_FALSE(game.isVisible("wt_buttons.btn_save"));
}

TEST_F(HolyLoadouts, AChangeThatTakesFromOthersIsAskedAbout) {
    using enum HolyPlanChange::Mode;
    const ItemId inSecond{"1072"}, inNone{"1073"};
    // The expected numbers are those of askedAbout: -1 for no question, 0 for one about heroes, 1
    // or 2 for the loadout that is named. Row 6 is used again below, so the order of the rows
    // matters.
    const struct {
        const char* what;
        HolyPlanChange change;
        int asked;
    } cases[] = {
        {"free piece", {.planId = 3, .position = 1, .itemId = inNone, .mode = SetPosition}, -1},
        {"held by the same", {.planId = 2, .position = 1, .itemId = inSecond, .mode = SetPosition}, -1},
        {"held by another", {.planId = 3, .position = 1, .itemId = inSecond, .mode = SetPosition}, 2},
        {"saved into an empty one", {.planId = 3, .heroId = kGuanYu, .mode = SaveFromHero}, -1},
        {"saved over another", {.planId = 1, .heroId = kGuanYu, .mode = SaveFromHero}, 1},
        {"worn by himself", {.planId = 1, .heroId = kZhaoYun, .mode = PutOnHero}, -1},
        {"worn by another", {.planId = 1, .heroId = kGuanYu, .mode = PutOnHero}, 0},
        {"worn by nobody", {.planId = 2, .heroId = kGuanYu, .mode = PutOnHero}, -1},
    };
    for (const auto& each : cases) EXPECT_EQ(askedAbout(each.change), each.asked) << each.what;

    // The tick counts although the player then cancels, and until the day ends.
    equipment.CSUseGodManager(1, kGuanYu);
    game.settle();
    tap("cb_silence");
    tap("btn_cancel");
    EXPECT_EQ(askedAbout(cases[6].change), -1);
    // A jump of 24 hours passes the end of the day from any hour, and the same change is asked
    // about again.
    game.jump(24 * 3600);
    game.settle();
    EXPECT_EQ(askedAbout(cases[6].change), 0);
}

TEST_F(HolyLoadouts, TheListFollowsTheServer) {
    const auto ids = [this] { return mapped(plans.getHolyEquipManagerList(), &HolyEquipManagerVo::getId); };
    // Marks the sale's choice, so that it shows which message resets it: the update keeps [1,3],
    // and the full list further down brings back [1].
    plans.getHolyEquipChooseSellStar().push_back(3);
    // An update merges: 5 is added, 2 is replaced, and 1 and 3 stay. Loadout 5 comes without a
    // name and shows its number instead.
    game.push(SC_UPDATE_GOD_MANAGER{{{5}, {2, "Raid", {{2, ItemId{"3011"}}, {3, ItemId{"0"}}}}}});
    EXPECT_THAT(ids(), ElementsAre(1, 2, 3, 5));
    EXPECT_EQ(plans.getHolyEquipManagerVoById(2)->getName(), "Raid");
    EXPECT_EQ(plans.getHolyEquipManagerVoById(5)->getName(), "5");
    EXPECT_TRUE(plans.getHolyEquipManagerVoById(5)->isEmpty());
    EXPECT_THAT(plans.getHolyEquipChooseSellStar(), ElementsAre(1, 3));
    // The loadout that he wears names the same pieces in the same slots; one piece too many is another set.
    EXPECT_EQ(plans.getHolyEquipManagerVoByHeroId(kZhaoYun)->getId(), 1);
    // He wears nothing, and loadout 5 holds nothing, yet the two do not match: an empty loadout is
    // worn by nobody.
    EXPECT_EQ(plans.getHolyEquipManagerVoByHeroId(kLiuBei), nullptr);

    Game().UI.openUI(UI::HolyEquipManageView, kLiuBei);
    // The full list replaces the old one, so only loadout 1 is left. It now has a single piece,
    // fewer than Zhao Yun wears, and no longer counts as his.
    game.push(SC_SEND_GOD_MANAGER{{{1, "", {{1, ItemId{"3011"}}}}}});
    game.push(SC_UPDATE_GOD_MANAGER{});
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_unlock")) << "the server gives the first three";
    EXPECT_THAT(ids(), ElementsAre(1));
    EXPECT_EQ(plans.getHolyEquipManagerVoByHeroId(kZhaoYun), nullptr);
    EXPECT_THAT(plans.getHolyEquipChooseSellStar(), ElementsAre(1));
}

TEST_F(HolyLoadouts, FurtherOnesAreUnlockedAndNamed) {
    openHolyPage(kLiuBei);
    tap("btn_manage");
    for (const auto& [button, refusal] :
         {std::pair{"btn_save", "no holy gear to save"}, {"btn_takeoff", "no holy gear to take off"}}) {
        tap(button);
        EXPECT_TRUE(toasts(refusal));
    }
    // Brings the entry at index 4, the fifth, into reach. The list has to be scrolled again after
    // an unlock to show the next one.
    const auto showNext = [this] { game.find<List>("pgv_plans")->scrollToItem(4); };
    showNext();
    setPlayer(game, AttributeDefine::KING_DIAMOND, 199);
    tap("btn_unlock");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    // Enough for both unlocks that follow. They take the list from 3 to 5, where the button goes
    // away.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 700);
    tap("btn_unlock");
    showNext();
    EXPECT_TRUE(game.shows("[5]"));
    tap("btn_unlock");
    EXPECT_EQ(plans.getHolyEquipManagerList().size(), 5u);
    EXPECT_FALSE(game.isVisible("btn_unlock"));

    tap("btn_rename");
    // Seven characters are one more than the limit of 6, and a name of blanks counts as none.
    const std::pair<const char*, const char*> refused[] = {{"1234567", "can have 6"}, {"  ", "Please enter"}};
    for (const auto& [name, refusal] : refused) {
        game.type("hedit_name", name);
        tap("btn_ok");
        EXPECT_TRUE(toasts(refusal));
    }
    // Five characters, and they look like markup: the name has to appear as it was typed.
    game.type("hedit_name", "<i> 6");
    tap("btn_ok");
    EXPECT_TRUE(game.shows("[<i> 6]"));
}
