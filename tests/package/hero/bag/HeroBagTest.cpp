/*
 * Checks the data behind the hero bag: the handbook and its awards, the catalogue, and the figures
 * a player has viewed. The base fixture supplies the running game, the event log and `own`, and
 * this one adds the bag's model. Tables, server data and owned heroes are set first, then the
 * lists, dots and events that follow from them are read. Figure marks go to the device's key-value
 * store instead, under the current player's id.
 */
#include "base/Ranges.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/global/KingData.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "platform/device/KeyValueStore.h"

using testing::ElementsAre;

namespace {

constexpr int kZhouYu = 10501, kSunCe = 10502, kCaoCao = 20510, kClaySoldier = 60501;

class HeroBag : public HeroDataFixture {
protected:
    // The base fixture is constructed before this member, so the controller is asked only after
    // the base has been set up.
    HeroBagModel& model = HeroBagController::get().getModel();
};

}  // namespace

TEST_F(HeroBag, TheBookShowsReleasedHeroesAtTheirStars) {
    // Five rows, of which three reach the book. Row 4 has a begin time still to come and row 5
    // depends on a function that is not open, so their three-star entries are missing below.
    game.setTable("hero_data",
                  R"({"1": {"camp_type": 1, "init_star": 5, "max_star": 13, "begin_time": [[[2001, 1, 1]]]},
        "2": {"camp_type": 1, "init_star": 4, "max_star": 9}, "3": {"camp_type": 1, "init_star": 4, "max_star": 6},
        "4": {"camp_type": 1, "init_star": 3, "max_star": 3, "begin_time": [[[2099, 1, 1]]]},
        "5": {"camp_type": 1, "init_star": 3, "max_star": 3, "show_funcId": 41}})");
    EXPECT_THAT(mapped(HeroHandbook::getDemoHeroListByCamp(CAMP::WU), &HeroVo::getStar),
                ElementsAre(5, 6, 10, 4, 5, 6));
}

TEST_F(HeroBag, AnUnclaimedCollectionAwardLightsItsCamp) {
    HeroHandbook& book = model.getHandbook();
    events.hear(Event::Hero_Collect_Award_Update);
    // A 0 marks an award not yet taken. Cao Cao's is taken, so WEI stays dark while Zhou Yu lights
    // WU.
    book.setHeroHandbook({{kZhouYu, 0}, {kCaoCao, 1}, {kClaySoldier, 0}, {7, 0}});
    EXPECT_TRUE(book.isCollectHasAwardByCamp(CAMP::WU) && model.isBookTabRed());
    EXPECT_FALSE(book.isCollectHasAwardByCamp(CAMP::WEI));
    // Sun Ce has no entry in the list above; the fill and both claims together raise two events,
    // not three.
    book.setCollectAwardGeted(kSunCe);
    book.setCollectAwardGeted(kZhouYu);
    EXPECT_FALSE(model.isBookTabRed());
    EXPECT_EQ(events.take().size(), 2u);
}

TEST_F(HeroBag, TheCatalogueSkipsWhatHasNotOpened) {
    game.setTable("god_hero_catalogue_config", R"({
        "1": {"catalogue_id": 1, "sort": 2, "next_level": 1, "next_catalogue_id": 2, "fixed_hero": [[10501, 5, 1]]},
        "2": {"catalogue_id": 1, "level": 1, "attribute_list": [[100, 50]]},
        "3": {"catalogue_id": 2, "next_level": 1, "pre_catalogue_id": 1, "next_catalogue_id": 3,
              "open_time": [[2099, 1, 1], [0, 0, 0]]},
        "4": {"catalogue_id": 3, "sort": 1, "pre_catalogue_id": 2}})");
    game.push(SC_SEND_MODULE_LIST{{{Func_ID_Catalogue, 1}}});
    HeroCatalogue& catalogue = model.getCatalogue();
    EXPECT_THAT(mapped(catalogue.getCatalogueList(), &HeroCatalogueCfg::catalogue_id), ElementsAre(3, 1));
    EXPECT_EQ(catalogue.hasPreCatalogueId(3), 1);
    EXPECT_EQ(catalogue.hasNextCatalogueId(1), 3);
    EXPECT_FALSE(catalogue.hasNextCatalogueId(3));

    // The entry asks for one five-star Zhou Yu. A locked one does not count, so the dot appears
    // with the second copy.
    own(kZhouYu, true);
    EXPECT_FALSE(catalogue.isShowCatalogueRed());
    own(kZhouYu);
    EXPECT_TRUE(catalogue.isShowCatalogueRed());

    events.hear(Event::HERO_CATALOGUE_INFO, Event::HERO_CATALOGUE_UPGRADE);
    // Without the full data this upgrade has nothing to apply to and is ignored, event included.
    // The same call works after the full packet, even an empty one.
    catalogue.parseUpgradeGodHeroCatalogue(1, 1);
    EXPECT_EQ(catalogue.getCatalogueLevel(1), 0);
    catalogue.parseGodHeroCatalogueInfo({});
    catalogue.parseUpgradeGodHeroCatalogue(1, 1);
    EXPECT_THAT(events.take(), ElementsAre("HERO_CATALOGUE_INFO", "HERO_CATALOGUE_UPGRADE"));
    EXPECT_EQ(catalogue.getCatalogueAttrList(), (AttrMap{{100, 50}}));
    // The catalogue has reached its last level.
    EXPECT_FALSE(catalogue.isShowCatalogueRed());
}

TEST_F(HeroBag, AViewedFigureIsRememberedForOnePlayer) {
    const int tid = HeroFigures::getHeroFigureList(CAMP::Any).at(0)->hero_tid;
    KingData::get().kingId = PlayerId{"p"};
    // Passing true records the figure as viewed, so the query for its dot turns false. Player "q"
    // has a different key and still sees the dot.
    HeroFigures::setSingleHeroFigureRedPt(tid, true);
    EXPECT_EQ(KeyValueStore::get().getStringForKey(fmt::format("pDB_KEY_HERO_FIGURE{}", tid)), "true");
    EXPECT_FALSE(HeroFigures::hasSingleHeroFigureRedPt(tid));
    KingData::get().kingId = PlayerId{"q"};
    EXPECT_TRUE(HeroFigures::hasSingleHeroFigureRedPt(tid));
}
