/*
 * Checks how heroes are drawn and described: camp bonds and their badge, figures with auras,
 * player images, title effects, attribute texts and picture paths. The first tests compare values,
 * some of them against small config tables set in the test. The last two place pictures and
 * figures on the shared stage and take shots of them. That stage is a plain widget under the root,
 * so no screen has to be opened.
 */
#include "base/Ranges.h"
#include "core/utils/PathUtil.h"
#include "package/common/AttrTexts.h"
#include "package/common/CampBond.h"
#include "package/common/Figures.h"
#include "package/common/LayeredEffects.h"
#include "package/common/RowPaths.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/WidgetManager.h"
#include "support/TestGame.h"

namespace {

/// A hero for each camp number; a negative one is a substitute.
HeroList heroesOfCamps(const std::vector<int>& camps) {
    return mapped(camps, [](int camp) -> Ref<HeroVo> {
        constexpr std::array tids{10501, 20510, 30508, 40509, 50509, 60501};
        // Camp 1 takes the first id and camp -1 the same one, marked as a substitute. Camps must
        // lie between 1 and 6 on either side of zero, because the table has six ids.
        const auto hero = make<HeroDemoVo>(at(tids, std::abs(camp) - 1));
        hero->setIsAlternate(camp < 0);
        return hero;
    });
}

class HeroDisplay : public testing::Test {
protected:
    HeroDisplay() {
        stage->setSize(kPhone);
        stage->setPosition({360, 640});
        stage->setFillColor(Color::hex(0xe8d9b5));
    }

    // Returns the picture so that a test can go on to change it, as the player image test does.
    Ref<Picturebox> addPicture(const std::string& path, Vec2 centre, Size size) {
        const auto picture = stage->createChild<Picturebox>("img");
        picture->setPicture(path);
        picture->setSize(size);
        picture->setPosition(centre);
        return picture;
    }

    TestGame game{{.boot = Boot::Loaded}};
    // Comes after the game, whose start has to provide the root widget first.
    Ref<Widget> stage = WidgetManager::get().getRootWidget()->createChild("stage");
};

TEST_F(HeroDisplay, CampBonds) {
    // The order of the heroes does not matter: 5, 3, 3, 4, 3 counts three of camp 3 and two single
    // ones. In 2, 2, 2, 1, -1 the last is a substitute, so camp 1 makes no pair beside the three.
    // Two heroes or six give no bond.
    const std::pair<std::vector<int>, std::optional<CampBond>> cases[] = {
        {{5, 4, 3, 2, 1}, CampBond{16, {1, 1, 1}}},
        {{1, 1, 2, 3, 4}, CampBond{8, {2, 1}}},
        {{5, 3, 3, 4, 3}, CampBond{25, {3, 1, 1}}},
        {{2, 2, 2, 1, -1}, CampBond{2, {3}}},
        {{1, 2}, std::nullopt},
        {{1, 2, 3, 4, 5, 6}, std::nullopt},
    };
    for (const auto& [camps, bond] : cases) EXPECT_EQ(calculateFormateType(heroesOfCamps(camps)), bond);
}

TEST_F(HeroDisplay, TheBadgeShowsOnlyItsLatestBond) {
    const Ref<Widget> badge = stage->addLayout("ui/campBond.ui");
    // Three of camp 3 with one of 4 and one of 5: the top number is 3, and the two single ones
    // take the double field in place of the plain lower one.
    updateFormationEff(*badge, heroesOfCamps({3, 3, 3, 4, 5}), {.glows = true, .isClickable = true});
    EXPECT_EQ(badge->find<Label>("img_top.lab_num")->getText(), "3");
    EXPECT_TRUE(badge->find("wt_doubleDown")->isVisible());
    EXPECT_FALSE(badge->find("img_down")->isVisible());
    EXPECT_TRUE(badge->find("img_eff")->isVisible());

    // The same badge is filled again. Without a bond it must take back the number, the lower
    // fields and the glow, and it no longer takes touches because isClickable is not set this
    // time.
    updateFormationEff(*badge, heroesOfCamps({1, 2}), {.glows = true});
    EXPECT_EQ(badge->find("img_icon")->getPicture(), PathUtil::getCampicon(1000));
    for (const char* name : {"img_top", "img_down", "wt_doubleDown", "img_eff"})
        EXPECT_FALSE(badge->find(name)->isVisible()) << name;
    EXPECT_FALSE(badge->isTouchEnabled());
}

TEST_F(HeroDisplay, ASkinHasItsAuraAtTheTopLevelOnly) {
    game.setTable("hero_10star_effect",
                  R"({"101": {"front": "Eaura", "ui_front_scale": 2, "ui_front_x": 3, "ui_front_y": 4}})");
    EXPECT_FALSE(addHeroModel(*stage, 30508, {}, {1, 9}).front);
    // The aura appears at 10 and not at 9. The table row names a front effect alone, so there is
    // no back one.
    HeroFigure figure = addHeroModel(*stage, 30508, {.position = {100, 200}}, {1, 10});
    EXPECT_EQ(figure.set->getAnimationID(), "H31508_QM");
    EXPECT_EQ(figure.front->getPosition(), (Vec2{106, 198}));
    EXPECT_FALSE(figure.back);

    // Keeps its own reference, so the widget can still be asked whether it lives after the figure
    // has been destroyed.
    const auto set = figure.set;
    figure.destroy();
    EXPECT_FALSE(set->isAlive());
    EXPECT_EQ(addHeroModel(*stage, 5).set->getAnimationID(), "H002_QM");
}

TEST_F(HeroDisplay, APlayerImageIsAHeroOrASkin) {
    // Image 1 names a hero, and asking for skin 2 does not change that. Image 2 lists skins 1 and
    // 2: the figure is skin 2 (41509) unless skin 1 is asked for (31508), while getModelByImageId
    // gives skin 1. Image 3 has no row and so no figure.
    game.setTable("player_image_config",
                  R"({"1": {"sourcet": [1], "hero": 10501}, "2": {"sourcet": [3], "value": [1, 2]}})");
    game.setTable("fashion_config",
                  R"({"1": {"time": 60, "model": 31508, "picture": 31508, "tid": 61001}, "2": {"model": 41509}})");
    EXPECT_EQ(addHeroModelByHead(*stage, 1, {}, {2}).set->getAnimationID(), "H10501_QM");
    EXPECT_EQ(addHeroModelByHead(*stage, 2).set->getAnimationID(), "H41509_QM");
    EXPECT_EQ(addHeroModelByHead(*stage, 2, {}, {1}).set->getAnimationID(), "H31508_QM");
    EXPECT_FALSE(addHeroModelByHead(*stage, 3).set);
    EXPECT_EQ(getModelByImageId(2)->res, "H31508_QM");

    const auto bust = addPicture("", {}, {80, 104});
    // Returns the id 30508 although the picture is that of skin 31508. The widget keeps its width
    // of 80 when the picture changes.
    EXPECT_EQ(addPlayerImage(*bust, 2), 30508);
    EXPECT_EQ(bust->getPicture(), "png/partner/31508.png");
    EXPECT_EQ(bust->getWidth(), 80);
    // No image must also clear the picture, or a reused widget would go on showing the player
    // before.
    EXPECT_FALSE(addPlayerImage(*bust, 0)) << "of a player who has never chosen one";
    EXPECT_EQ(bust->getPicture(), "");
    EXPECT_FALSE(getModelByImageId(0));
}

TEST_F(HeroDisplay, TitlesBoxesTextsAndPaths) {
    EffectLayers title = addUITitleEffect2(*stage, "E10001_QM", Vec2{10, 20});
    const auto caption = title.at(2);
    // The caption layer stands 35 above the point given: 20 becomes 55.
    EXPECT_EQ(caption->getPosition(), (Vec2{10, 55}));
    removeTitleEffect(title);
    EXPECT_FALSE(caption->isAlive());
    EXPECT_EQ(createBoxAnim("E51085_QM", stage).glow->getPosition(), (Vec2{360, 640}));

    // Critical is kept in hundredths of a percent: 1500 reads 15% and 125 reads 1.25%. HP is a
    // plain number, and attribute 0 gives no text even when a sign is asked for.
    EXPECT_EQ(setAttrPercentStr(ATTR::CRITICAL, 1500, true), "+15%");
    EXPECT_EQ(setAttrPercentStr(ATTR::CRITICAL, 125), "1.25%");
    EXPECT_EQ(setAttrPercentStr(ATTR::HP, 12000000), "12000000");
    EXPECT_EQ(setAttrPercentStr(0, 5, true), "");
    EXPECT_EQ(PathUtil::getHeadIcon(1), "icons/item/130508.png");
    // A frame without a row falls back to frame 0.
    EXPECT_EQ(PathUtil::getHeadFrameEff(999), "EHeadFrame_0_QM");
}

using HeroShots = HeroDisplay;

// A picture without a rule is a warning, which fails these; `./dev shots Hero` keeps the sheets.
TEST_F(HeroShots, EveryHeroHasAHeadABustAndAFigure) {
    constexpr int kColumns = 4, kPerSheet = 24;
    const auto heroes = ConfigManager::getHeroConfig().rows();
    for (int index = 0; const HeroCfg& hero : heroes) {
        // Places fill a sheet row by row. The 24th hero has place 23, which is column 3 and row 5,
        // so his corner is at 540, 10; the 25th starts the next sheet at place 0.
        const int place = index++ % kPerSheet;
        const Vec2 corner{place % kColumns * 180.0, 1070.0 - place / kColumns * 212};
        addPicture(PathUtil::getHeroBustPath(hero.id), corner + Vec2{50, 70}, {100, 130});
        addPicture(PathUtil::getHeroIcon(hero.icon), corner + Vec2{50, 170}, {72, 72});
        addHeroModel(*stage, hero.id, {.scale = 0.55, .position = corner + Vec2{130, 10}});
        // A shot is due when the sheet is full or the heroes have run out, so a last sheet that is
        // partly filled is kept too.
        if (index % kPerSheet != 0 && index != std::ssize(heroes)) continue;
        game.frames(2);
        // The index has already moved on, hence the minus one: after the 24th hero 23 / 24 gives
        // sheet 0, where 24 / 24 would give 1.
        game.shot(fmt::format("HeroSheet{}", (index - 1) / kPerSheet));
        stage->destroyChildren();
    }
}

TEST_F(HeroShots, CardsAurasAndBadges) {
    addPicture(PathUtil::getCatalogueCardIcon(30509), {110, 1120}, {200, 280});
    addPicture(PathUtil::getCatalogueBustIcon(10501), {330, 1120}, {200, 260});
    addPicture(PathUtil::getHeroNewBustPath(32509), {560, 1120}, {200, 260});
    addPicture(PathUtil::getHeroName(30506), {360, 940}, {200, 48});
    addHeroModel(*stage, 30508, {.position = {200, 640}}, {1, 10});
    addHeroModel(*stage, 40509, {.position = {500, 640}}, {2, 10});
    const std::vector<int> groups[] = {{1, 1, 1}, {2, 2, 3, 3, 3}, {3, 3, 3, 4, 5}, {1, 2, 3, 4, 5}, {}};
    for (double x = 0; const auto& camps : groups) {
        const Ref<Widget> badge = stage->addLayout("ui/campBond.ui");
        // x grows before it is used, so the five badges stand at 120 to 600.
        badge->setPosition({x += 120, 500});
        updateFormationEff(*badge, heroesOfCamps(camps), {.glows = true});
    }
    game.advance(0.6);
    game.shot("HeroCards");
}

}  // namespace
