/*
 * Feeds server records and small replacement config tables straight into the hero model's parts,
 * then reads back lists, red dots, attributes and announced events. The fixture boots a loaded
 * game, takes the model from the controller and keeps an event log, which starts recording an
 * event once `hear` names it and is emptied by `take`. Tests without a `setTable` call depend on
 * the figures in the loaded tables. Several tests send the same kind of packet twice, because a
 * first packet after a reset is treated differently from a later one.
 */
#include "base/Ranges.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/global/KingData.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/hero/HeroCollectionTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroSideEvents.h"
#include "package/hero/HeroSideRecords.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/TotemVo.h"
#include "package/mainUI/MainUIEvents.h"
#include "platform/device/KeyValueStore.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kZhouYu = 10501, kSunCe = 10502, kCaoCao = 20510, kHuaTuo = 40502, kClaySoldier = 60501;

class HeroSideData : public testing::Test {
protected:
    /// A new five-star hero.
    void own(int tid, bool isLocked = false) {
        // The id is the hero count plus one, written as text, so the first hero owned has the id
        // "1" that later tests look up. Removing a hero between two calls could produce the same
        // id twice.
        roster.addHeroes({{.id = HeroId{std::to_string(roster.getHeroCount() + 1)},
                           .hero_tid = tid,
                           .hero_level = 1,
                           .hero_star = 5,
                           .is_lock = isLocked}});
    }

    // Declaration order matters: the game must be up before the model is fetched from its
    // controller, and members are destroyed in reverse, so the log goes before the game.
    TestGame game{{.boot = Boot::Loaded}};
    HeroModel& roster = HeroController::get().getModel();
    EventLog fired;
};

TEST_F(HeroSideData, NoHeroFillsTwoPlacesOfARecipe) {
    // The recipe has four places: Zhou Yu himself, one more Zhou Yu, any five-star hero, and a
    // five-star hero of camp 1.
    game.setTable("hero_star_config", R"({"1": {"hero_id": 10501, "star": 5, "fixed_hero": [[10501, 5, 1]],
        "other_hero": [[5, 0, 1], [5, 1, 1]]}})");
    const HeroFusion& fusion = roster.getFusion();
    // The recipe is looked up by the star it leads to, 6, while its row is stored under the star
    // it starts from, 5.
    const HeroFuseEntry recipe = fusion.getFuseCfgByHeroId(kZhouYu, 6).value();
    // Progress goes 1/4, 2/4, 3/4, 4/4. Cao Cao is not of camp 1, so the last step works only if
    // Sun Ce has not used up the place open to every camp. Locked heroes count here as well.
    for (int owned = 0; const int tid : {kZhouYu, kZhouYu, kSunCe, kCaoCao}) {
        own(tid, true);
        EXPECT_EQ(fusion.getHeroFuseNum(recipe), (HeroFusion::Progress{4, ++owned}));
    }
}

TEST_F(HeroSideData, CompletableRecipesComeFirst) {
    game.setTable("hero_fuse_config", R"({"1": [10401, 4, 5], "2": [10501, 5, 6], "3": [10502, 5, 6],
        "4": [40502, 5, 6], "5": [20510, 5, 6]})");
    // These rows list no further material, so owning the hero at the right star completes its
    // recipe.
    game.setTable("hero_star_config", R"({"1": [10401, 4], "2": [10501, 5], "3": [10502, 5], "4": [40502, 5],
        "5": [20510, 5]})");
    const HeroFusion& fusion = roster.getFusion();
    EXPECT_FALSE(fusion.checkFuseRedDoc());
    for (const int tid : {kZhouYu, kSunCe, kHuaTuo}) own(tid);
    const auto sorted = fusion.getFuseHeroBySort(fusion.getFuseListByCamp(CAMP::Any));
    // The three completable recipes stand before the two others, and within each group the hero
    // ids descend: 40502, 10502, 10501, then 20510, 10401.
    EXPECT_THAT(mapped(sorted.all, &HeroFuseEntry::hero_id), ElementsAre(kHuaTuo, kSunCe, kZhouYu, kCaoCao, 10401));
    // Two completable recipes belong to WU, yet the camp is listed once.
    EXPECT_THAT(fusion.updateRedDocState(sorted.completable), ElementsAre(CAMP::WU, CAMP::GOD));
    EXPECT_TRUE(fusion.checkFuseRedDoc());
}

TEST_F(HeroSideData, TheBookShowsReleasedHeroesAtTheirStars) {
    // Rows 4 and 5 start at three stars, and no 3 appears in the result: one begins far in the
    // future, the other waits for function 41. The past begin time of row 1 holds nothing back.
    game.setTable("hero_data",
                  R"({"1": {"camp_type": 1, "init_star": 5, "max_star": 13, "begin_time": [[[2001, 1, 1]]]},
        "2": {"camp_type": 1, "init_star": 4, "max_star": 9}, "3": {"camp_type": 1, "init_star": 4, "max_star": 6},
        "4": {"camp_type": 1, "init_star": 3, "max_star": 3, "begin_time": [[[2099, 1, 1]]]},
        "5": {"camp_type": 1, "init_star": 3, "max_star": 3, "show_funcId": 41}})");
    EXPECT_THAT(mapped(HeroHandbook::getDemoHeroListByCamp(CAMP::WU), &HeroVo::getStar),
                ElementsAre(5, 6, 10, 4, 5, 6));
    // The plain config list applies neither of those conditions, so it counts all five rows.
    EXPECT_EQ(HeroHandbook::getCfgHeroListByCamp(CAMP::WU).size(), 5u);
}

TEST_F(HeroSideData, AnUnclaimedCollectionAwardLightsItsCamp) {
    HeroHandbook& book = roster.getHandbook();
    fired.hear(Event::Hero_Collect_Award_Update);
    // The second number is 0 while an award waits and 1 once it is taken. The last two entries
    // must not light the tab, which is why it can go dark below while they still stand at 0.
    book.setHeroHandbook({{kZhouYu, 0}, {kCaoCao, 1}, {kClaySoldier, 0}, {7, 0}});
    EXPECT_TRUE(book.isCollectHasAwardByCamp(CAMP::WU) && roster.isBookTabRed());
    EXPECT_FALSE(book.isCollectHasAwardByCamp(CAMP::WEI));
    book.setCollectAwardGeted(kSunCe);
    book.setCollectAwardGeted(kZhouYu);
    EXPECT_FALSE(roster.isBookTabRed());
    // One fill and two claims are three calls but give two events; Sun Ce was not in the list that
    // was filled in.
    EXPECT_EQ(fired.take().size(), 2u);
}

TEST_F(HeroSideData, HolyDots) {
    HeroHolies& holies = roster.getHolies();
    game.setTable("holy_config", R"({"2": {"lock_hero": [[5, 2, 2]],
        "holy_lv": {"0": {"upgrade_expend": [[1, 10]]}, "1": {}},
        "holy_step": [{"holy_lev": 1, "upgrade_expend": [[1, 20]]}]}})");
    // Only the camp is given, so the relic is still locked and the dot depends on whether it can
    // be unlocked.
    holies.updateHolyInfo({{CAMP::WEI}});
    own(kCaoCao);
    own(kCaoCao, true);
    EXPECT_FALSE(roster.checkIsShowMainUIRed());
    KingData::get().level = 60;
    // The same two heroes were not enough before: the dot also needs the player's level, set here
    // to 60.
    EXPECT_TRUE(roster.checkIsShowMainUIRed());

    // Sets level, step and coins afresh, then returns whether a level-up and a step-up are
    // possible, in that order.
    const auto dots = [&](int level, int step, Amount coins) {
        holies.updateHolyInfo({{CAMP::WEI, 1, level, 0, step}});
        KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, coins}});
        return std::pair(holies.checkIsCanHolyUpLv(CAMP::WEI), holies.checkIsCanHolyUpStep(CAMP::WEI));
    };
    // At level 0 a level-up costs 10, so 9 coins fail and 20 pass, while the step waits for level
    // 1. At level 1 no further level has a cost, and the step's 20 coins are there. After step 1
    // the table has no more steps.
    EXPECT_EQ(dots(0, 0, 9), std::pair(false, false));
    EXPECT_EQ(dots(0, 0, 20), std::pair(true, false));
    EXPECT_EQ(dots(1, 0, 20), std::pair(false, true));
    EXPECT_EQ(dots(1, 1, 20), std::pair(false, false));
}

TEST_F(HeroSideData, TheCatalogueSkipsWhatHasNotOpened) {
    game.setTable("god_hero_catalogue_config", R"({
        "1": {"catalogue_id": 1, "sort": 2, "next_level": 1, "next_catalogue_id": 2, "fixed_hero": [[10501, 5, 1]]},
        "2": {"catalogue_id": 1, "level": 1, "attribute_list": [[100, 50]]},
        "3": {"catalogue_id": 2, "next_level": 1, "pre_catalogue_id": 1, "next_catalogue_id": 3,
              "open_time": [[2099, 1, 1], [0, 0, 0]]},
        "4": {"catalogue_id": 3, "sort": 1, "pre_catalogue_id": 2}})");
    // Opens the catalogue function for this player before the catalogue is read.
    game.push(SC_SEND_MODULE_LIST{{{Func_ID_Catalogue, 1}}});
    HeroCatalogue& catalogue = roster.getCatalogue();
    // Catalogue 2 has not reached its opening time, so it is left out and the neighbours of 1 and
    // 3 are joined across it. The rest follow `sort`, which puts 3 before 1.
    EXPECT_THAT(mapped(catalogue.getCatalogueList(), &HeroCatalogueCfg::catalogue_id), ElementsAre(3, 1));
    EXPECT_EQ(catalogue.hasPreCatalogueId(3), 1);
    EXPECT_EQ(catalogue.hasNextCatalogueId(1), 3);
    EXPECT_FALSE(catalogue.hasNextCatalogueId(3));

    // A locked hero cannot be offered as material, so the dot waits for an unlocked copy.
    own(kZhouYu, true);
    EXPECT_FALSE(catalogue.isShowCatalogueRed());
    own(kZhouYu);
    EXPECT_TRUE(catalogue.isShowCatalogueRed());

    fired.hear(Event::HERO_CATALOGUE_INFO, Event::HERO_CATALOGUE_UPGRADE);
    // An upgrade that arrives before the catalogue's full data is dropped: the level stays 0 and
    // no event is raised. An empty full packet is enough to make the next upgrade count.
    catalogue.parseUpgradeGodHeroCatalogue(1, 1);
    EXPECT_EQ(catalogue.getCatalogueLevel(1), 0);
    catalogue.parseGodHeroCatalogueInfo({});
    catalogue.parseUpgradeGodHeroCatalogue(1, 1);
    EXPECT_THAT(fired.take(), ElementsAre("HERO_CATALOGUE_INFO", "HERO_CATALOGUE_UPGRADE"));
    EXPECT_EQ(catalogue.getCatalogueAttrList(), (AttrMap{{100, 50}}));
    // Level 1 names no next level, so nothing is left to upgrade.
    EXPECT_FALSE(catalogue.isShowCatalogueRed());
}

TEST_F(HeroSideData, OnlyLaterTotemPacketsAnnounceChanges) {
    using namespace Event;
    fired.hear(HERO_TOTEM_ACTIVE, HERO_TOTEM_LVUP, HERO_TOTEM_STEPUP, HERO_TOTEM_EQUIP, HERO_TOTEM_INFO);
    HeroTotems& totems = roster.getTotems();
    const HeroId wearer{"1"};
    // The first packet fills the state silently apart from the general event, although totem 1
    // arrives with a level and a step.
    totems.parseTotemServerData({{1, 2, 1}, {99}});
    EXPECT_THAT(fired.take(), ElementsAre("HERO_TOTEM_INFO"));
    // The id "0" stands for no wearer and must not match a totem that nobody wears.
    EXPECT_FALSE(totems.getHeroTotem(HeroId{"0"}));

    // Totem 1 goes from level 2 to 3, from step 1 to 2, and gains a wearer; totem 2 is new. Events
    // follow the records in order, with the general one last.
    totems.parseTotemServerData({{1, 3, 2, wearer}, {2}});
    EXPECT_THAT(fired.take(), ElementsAre("HERO_TOTEM_LVUP", "HERO_TOTEM_STEPUP", "HERO_TOTEM_EQUIP",
                                          "HERO_TOTEM_ACTIVE", "HERO_TOTEM_INFO"));
    EXPECT_EQ(totems.getHeroTotem(wearer)->getType(), 1);
    EXPECT_EQ(totems.getCanEquipTotem()->getType(), 2);

    // Taking the totem off raises only the general event. After `clearData` the next packet counts
    // as a first one again, so its wearer is not announced either.
    totems.parseTotemServerData({{1, 3, 2}});
    roster.clearData();
    EXPECT_THAT(totems.getTotemList(HeroTotems::Filter::Active), IsEmpty());
    totems.parseTotemServerData({{1, 3, 2, wearer}});
    EXPECT_THAT(fired.take(), ElementsAre("HERO_TOTEM_INFO", "HERO_TOTEM_INFO"));
}

TEST_F(HeroSideData, HolyTotemCatalogueAndVeinAddToAHero) {
    own(kZhouYu);
    const Ref<HeroVo> hero = roster.getHeroById(HeroId{"1"});
    double attack = hero->getAttr(ATTR::ATK);
    // Returns the change in attack since the previous call and moves the baseline along, so each
    // expected figure covers just the step before it and the order cannot be changed freely.
    const auto gain = [&] {
        const double before = std::exchange(attack, hero->getAttr(ATTR::ATK));
        return attack - before;
    };
    // Neither record helps Zhou Yu: his own camp's relic is not active, and the active one belongs
    // to WEI.
    roster.getHolies().updateHolyInfo({{CAMP::WU, 0, 2}, {CAMP::WEI, 1, 2}});
    EXPECT_EQ(gain(), 0);
    roster.getHolies().updateHolyInfo({{CAMP::WU, 1, 2, 5}});
    EXPECT_NEAR(gain(), 105, 1e-6);
    roster.getTotems().parseTotemServerData({{1, 2, 1, hero->getId()}});
    EXPECT_NEAR(gain(), 240, 1e-6);
    roster.getCatalogue().parseGodHeroCatalogueInfo({{1, 2}});
    EXPECT_NEAR(gain(), 300, 1e-6);
    roster.getDragonVein().initDragonDestinyServerData({{1, 1}, {9, 9}});
    EXPECT_NEAR(gain(), 1100, 1e-6);
}

TEST_F(HeroSideData, ABossOutOfReachTurnsTheDragonDotOff) {
    fired.hear(Event::MainUI_Top_Fun_Red_Update);
    KingData::get().level = 200;
    for (const auto& [boss, isLit, events] : {std::tuple{1, true, 0u}, {2, false, 1u}, {0, false, 0u}}) {
        // Clearing first gives each boss a fresh start. Only boss 2 turns the dot off with an
        // event; with boss 0 it is off and nothing is announced.
        roster.clearData();
        roster.getDragonVein().updateLvOpenBossInfo(0, boss);
        EXPECT_EQ(roster.getDragonVein().getIsShowDragonRed(), isLit) << boss;
        EXPECT_EQ(fired.take().size(), events) << boss;
    }
}

TEST_F(HeroSideData, AViewedFigureIsRememberedForOnePlayer) {
    const int tid = HeroFigures::getHeroFigureList(CAMP::Any).at(0)->hero_tid;
    KingData::get().kingId = PlayerId{"p"};
    HeroFigures::setSingleHeroFigureRedPt(tid, true);
    // The key begins with the player's id, so the mark belongs to one player on a shared device. A
    // stored "true" means viewed, which makes the dot query answer false.
    EXPECT_EQ(KeyValueStore::get().getStringForKey(fmt::format("pDB_KEY_HERO_FIGURE{}", tid)), "true");
    EXPECT_FALSE(HeroFigures::hasSingleHeroFigureRedPt(tid));
    KingData::get().kingId = PlayerId{"q"};
    EXPECT_TRUE(HeroFigures::hasSingleHeroFigureRedPt(tid));
}

TEST_F(HeroSideData, AFullListAndGoingBackToLoginForgetDifferentThings) {
    const HeroId id{"1"};
    HeroSeenDots& dots = roster.getSeenDots();
    HeroPrayers& prayers = roster.getPrayers();
    dots.setHasShowRedDot(HeroSeenDots::Kind::TALENT, id);
    dots.setStoneNotShowRed(id, 2);
    roster.getRecycling().setFuShiResolveSelectQuality(3, true);
    prayers.setMagicStonePrayTimes(1);
    prayers.updateGemStonePrayInfo(1, {.pray_id = 4, .brief_record_list = {{"a"}, {"b"}, {"c"}}});

    // An empty hero list resets the talent dot and the recycling choice, which falls back to
    // quality 1, but keeps the stone mark and the prayer data.
    roster.replaceHeroes({});
    EXPECT_FALSE(dots.getHasShowRedDot(HeroSeenDots::Kind::TALENT, id) || prayers.isShowStoneLotteryRedDod());
    EXPECT_THAT(roster.getRecycling().getFuShiResolveSelectQuality(), ElementsAre(1));
    EXPECT_TRUE(dots.getStoneIsNotShowRed(id, 2) && !prayers.hasFressTimes());
    // Three brief records were passed in and two are kept.
    EXPECT_EQ(prayers.getGetStoneById(4)->getBriefRecordList().size(), 2u);

    // Going back to login also forgets what the full list had spared.
    roster.clearData();
    EXPECT_TRUE(!dots.getStoneIsNotShowRed(id, 2) && prayers.hasFressTimes());
    EXPECT_FALSE(prayers.getGetStoneById(4));
}

}  // namespace
