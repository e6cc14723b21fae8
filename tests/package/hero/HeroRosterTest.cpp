#include "base/Ranges.h"
#include "package/bag/BagProtocol.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

// Template ids, unlike the hero ids given as text.
constexpr int kZhouYu = 10501, kXiahouDun = 20501, kCaoCao = 20510, kXuChu = 20401, kHuaTuo = 40502, kClay = 60501;

// The defaults make an unlocked five-star hero of level 1, so a call names just what differs.
ServerHero entry(const char* id, int tid, int star = 5, int level = 1, bool isLocked = false) {
    return {.id = HeroId{id}, .hero_tid = tid, .hero_level = level, .hero_star = star, .is_lock = isLocked};
}

// Joins the ids in list order, so one string checks both content and order. This stays readable
// only with one-letter ids.
std::string idsOf(const HeroList& list) {
    std::string ids;
    for (const Ref<HeroVo>& hero : list) ids += hero->getId().value;
    return ids;
}

class HeroRoster : public HeroFixture {
protected:
    // The capacity goes with every message, but the roster takes it from full lists.
    void push(HeroListType type, std::vector<ServerHero> entries, int capacity = 3) {
        game.push(SC_REQUEST_HERO_LIST{type, capacity, std::move(entries)});
    }
    standin::Player player() { return standin::Player(game.server().session()); }
};

}  // namespace

TEST_F(HeroRoster, TheVeteranArrivesDeveloped) {
    const Ref<HeroVo> best = roster.getHeroById(HeroId{"101"});
    EXPECT_EQ(roster.getHeroCount(), 30);
    // One hero fewer than the count: getHeroList leaves out clay heroes, as the order test below
    // also shows.
    EXPECT_EQ(roster.getHeroList().size(), 29u);
    EXPECT_TRUE(best->getRuneVoByPos(2) && best->getHolyEquipVoByPos(4) && best->getVice() && best->getFlagVo());
    EXPECT_TRUE(HeroCompanionController::get().getModel().getHeroTotem(best->getId()));
    EXPECT_TRUE(HeroBagController::get().getModel().getHandbook().isHandbookHas(best->getTid()));
    for (const Ref<HeroVo>& hero : roster.getAllHeroes()) EXPECT_LE(hero->getLevel(), hero->getMaxLevel());
}

TEST_F(HeroRoster, FullListsReplaceItAndEndInOneRedDot) {
    events.hear(Event::HERO_INFO_ALL, Event::UpdateMainUIHeroBtnRed);
    push(HeroListType::Full, {entry("a", kZhouYu)});
    // Each list fires its own event at once, while the red dot waits. At 0.4 seconds after the
    // second list, 0.7 after the first, it has still not fired, and then it fires once for both.
    game.advance(0.3);
    push(HeroListType::Full, {entry("b", kZhouYu), entry("c", kCaoCao)}, 2);
    game.advance(0.4);
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_ALL", "HERO_INFO_ALL"));
    game.advance(1);
    EXPECT_THAT(events.take(), ElementsAre("UpdateMainUIHeroBtnRed"));

    EXPECT_EQ(idsOf(roster.getAllHeroes()), "bc");
    EXPECT_TRUE(roster.isHeroFull());
    // The argument is how many heroes are to be added. Two in two places leave no room for one
    // more, but adding none still fits.
    EXPECT_FALSE(roster.isHeroFull(0));
    Game().doBackLogin();
    // The model is asked for again, so the check does not rest on the reference taken before the
    // logout.
    EXPECT_TRUE(heroes.getModel().getAllHeroes().empty());
}

TEST_F(HeroRoster, RecordsAreRefilledInPlaceAndBadEntriesSkipped) {
    push(HeroListType::Full, {entry("a", kZhouYu)}, 1);
    const Ref<HeroVo> held = roster.getHeroById(HeroId{"a"});
    const Heard added(Event::HERO_INFO_ADD);

    // The expected error has to be announced before the push that causes it. Template 7 is not in
    // the table, and the entries after it must still be read.
    game.expectError("hero_data has no config:7");
    push(HeroListType::Added, {entry("x", 7), entry("a", kZhouYu, 5, 9), entry("b", kCaoCao)});
    // Hero a was already there, yet he is listed as added too.
    EXPECT_THAT(added.last().idList, ElementsAre(HeroId{"a"}, HeroId{"b"}));
    EXPECT_EQ(held->getLevel(), 9);
    // 1 place - 2 heroes = -1: the capacity of 3 sent with the added list is ignored, and the
    // result may be negative.
    EXPECT_EQ(roster.getUnoccupiedNum(), -1);

    events.hear(Event::HERO_HOLY_MANAGE_UPDATE, Event::HERO_INFO_UPDATE, Event::HERO_INFO_DEL);
    // An update for an unknown id is skipped and does not create a hero.
    push(HeroListType::Updated, {entry("y", kCaoCao), entry("a", kZhouYu, 5, 12)});
    EXPECT_EQ(held->getLevel(), 12);
    game.push(SC_REMOVE_HERO{{HeroId{"z"}, HeroId{"a"}}});
    EXPECT_EQ(idsOf(roster.getAllHeroes()), "b");
    EXPECT_FALSE(roster.getHeroById(HeroId{"a"}));
    EXPECT_THAT(events.take(), ElementsAre("HERO_HOLY_MANAGE_UPDATE", "HERO_INFO_UPDATE", "HERO_INFO_DEL"));
}

TEST_F(HeroRoster, AnUpdateShowsTheGainOfItsFirstKnownHero) {
    push(HeroListType::Full, {entry("a", kZhouYu), entry("b", kCaoCao)});
    const Ref<HeroVo> hero = roster.getHeroById(HeroId{"a"});
    // Read before the update, because the same object is refilled and its old value is lost.
    const Amount fight = hero->getFight();

    // x is unknown, so a is the first that counts. b gains more levels but is not shown.
    push(HeroListType::Updated, {entry("x", kCaoCao), entry("a", kZhouYu, 5, 10), entry("b", kCaoCao, 5, 30)});
    game.settle();
    EXPECT_EQ(game.text("blab_oldfight"), std::to_string(fight));
    EXPECT_EQ(game.text("blab_addfight"), fmt::format("+{}", hero->getFight() - fight));
    EXPECT_TRUE(game.shows("Attack +"));

    // Lets the first effect run out, or its screen could be taken for a new one. The fall from
    // level 10 to 2 must not open another.
    game.advance(3);
    push(HeroListType::Updated, {entry("a", kZhouYu, 5, 2)});
    EXPECT_FALSE(game.isOpen(UI::HeroFightUpEffectView));
}

TEST_F(HeroRoster, FiltersAndOrders) {
    push(HeroListType::Full, {entry("a", kXuChu, 4), entry("b", kZhouYu, 5, 20, true), entry("c", kXiahouDun),
                              entry("d", kCaoCao), entry("e", kHuaTuo), entry("f", kClay), entry("g", kZhouYu, 6)});
    EXPECT_EQ(idsOf(roster.getHeroListByStarCamp(5, CAMP::Any, {HeroId{"d"}})), "bcef");
    // The one five-star Wu hero is locked, and the other Zhou Yu has six stars.
    EXPECT_EQ(idsOf(roster.getHeroListByStarCampNotLock(5, CAMP::WU)), "");
    EXPECT_EQ(idsOf(roster.getHeroListByTidStar(kZhouYu, 6)), "g");
    // Stars 4 to 5 are both included. Locked b comes last, behind a with four stars, in spite of
    // his level 20.
    EXPECT_EQ(idsOf(roster.getHeroListExclCamp({CAMP::Common}, 4, 5)), "edcab");
    EXPECT_TRUE(roster.getHeroStarIsAchieve(kZhouYu, 6));
    EXPECT_FALSE(roster.getHeroStarIsAchieve(kCaoCao, 6));

    HeroList bag = roster.getHeroList();
    roster.sortFuncInHeroBag(bag);
    // Stars come before level, so g at level 1 leads b at level 20. The clay hero f is already
    // missing from getHeroList.
    EXPECT_EQ(idsOf(bag), "gbedca");
}

TEST_F(HeroRoster, PlacesAreBoughtOnlyWithEnoughDiamonds) {
    const auto confirmOffer = [&] {
        heroes.CSUpdateMaxPosPreview();
        game.settle();
        EXPECT_TRUE(game.shows("5 more places"));
        tapAndSettle(game, "btn_ok");
    };
    // Takes all but 50 diamonds, enough for one purchase and not for a second.
    player().take(MoneyType::Diamond, player().held(MoneyType::Diamond) - 50);
    confirmOffer();
    EXPECT_EQ(roster.getHeroCap(), 125);
    // The offer is shown again, but confirming it sends no second request, and a dialog with a
    // cancel button stays open.
    confirmOffer();
    EXPECT_EQ(game.sent<CS_UPDATE_MAX_POS>().size(), 1u);
    EXPECT_TRUE(game.isVisible("btn_cancel"));
}

TEST_F(HeroRoster, CardsShowRoundedTotalsWithOrWithoutAddOns) {
    const Ref<HeroVo> hero = roster.getHeroById(HeroId{"101"});
    const auto shownHp = [this] {
        game.settle();
        return std::stod(game.text("wt_attr2.lab_value"));
    };
    heroes.showMyHeroInfo(hero);
    // The card rounds half up, so comparing with the raw total would fail on a fraction.
    EXPECT_EQ(shownHp(), std::floor(hero->getAttr(ATTR::HP) + 0.5));
    heroes.showMyBaseHeroInfo(hero);
    EXPECT_LT(shownHp(), hero->getAttr(ATTR::HP));
}

TEST_F(HeroRoster, LockedScreensRefuse) {
    // The level is changed on the server's side and reaches the client when the game settles, so
    // the screens must be asked for after that.
    player().set(AttributeDefine::KING_LEVEL, 1);
    game.settle();
    heroes.openHeroBagView(HeroBagPage::Holy);
    heroes.openHeroBagView(HeroBagPage::Dragon);
    heroes.openHeroSacrificeView();
    heroes.openHeroDisplaceView(1);
    EXPECT_FALSE(game.isOpen(UI::HeroBagView));
    // The refusals are awaited one after another, each for up to three seconds, in the order of
    // the calls that cause them.
    for (const char* toast : {"camp relics", "unlock Sacrifice", "Lv.40"})
        EXPECT_TRUE(game.advanceUntil([&] { return game.shows(toast); }, 3)) << toast;

    heroes.openHeroBagView(HeroBagPage{5});
    EXPECT_TRUE(game.isVisible("lab_cap"));
}

TEST_F(HeroRoster, ComposingAChipGivesAHero) {
    const int before = roster.getHeroCount();
    events.hear(Event::HERO_INFO_ADD);
    // The request goes straight to the network. Its answer adds the hero, opens the reward screen
    // and enters him in the handbook, all within the settle.
    Network::get().sendMsg(CS_CHIP_COMPOUND{.tid = 24900, .count = 1});
    game.settle();
    EXPECT_EQ(roster.getHeroCount(), before + 1);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_ADD"));
    EXPECT_TRUE(
        HeroBagController::get().getModel().getHandbook().isHandbookHas(roster.getAllHeroes().back()->getTid()));
}
