// What is computed afresh over a large roster: its fight power for every sort, its red dots for every redraw.

#include "Bench.h"
#include "base/Ranges.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/ArtifactTables.h"
#include "package/bag/BagProtocol.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/ornament/OrnamentProtocol.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "platform/qx/List.h"
#include "support/TestGame.h"

namespace {

// The default size of the roster. The reports name 500 in their texts, so these must change with
// it.
constexpr int kHeroes = 500;

/// A ten-star hero with every slot filled. Its runes and holy equipment go into the two packages.
ServerHero developedHero(int number, ServerItems& runes, ServerItems& holyEquipment) {
    // The heroes take these in turn, so hero 6 is of the same kind as hero 0.
    constexpr std::array tids{10501, 20510, 30508, 30509, 40509, 50509};
    ServerHero hero{.id = HeroId{fmt::format("bench{}", number)},
                    .hero_tid = tids[number % tids.size()],
                    .hero_level = 255,
                    .hero_step = 6,
                    .hero_star = 10,
                    .hero_talent_list = {{1, 800103}, {2, 800402}},
                    .open_exclusive = 1,
                    .vice_list = {{1, 93001, 1}},
                    .hero_treasure = {{.step = 1, .lv = 8, .gem_list = {{1, 91103}, {2, 91203}}}},
                    .destiny = 5};
    for (const int slot : HeroDefine::kEquipSlots) {
        // One id, such as "7-2" for hero 7 and slot 2, serves both the holy equipment and the rune
        // of a slot. They do not clash, as each goes into a package of its own, and the hero's
        // number keeps them apart between heroes.
        const ItemId id{fmt::format("{}-{}", number, slot)};
        // The table id follows from the slot: slot 2 wears 40213.
        hero.hero_equip_list.push_back({slot, 40013 + 100 * slot, 2});
        hero.hero_stone.push_back({slot, 90004 + 100 * slot, 3, 0, {{151, 80}, {153, 400}, {159, 60}, {162, 9}}});
        hero.hero_god_list.push_back({slot, id});
        // The item must carry the same id that the hero's list has just been given, since that is
        // the link between the two. Slots up to 2 count from 94200 and later ones from 94300, so
        // slot 2 gets 94202 and slot 3 gets 94303.
        holyEquipment.push_back(
            {.id = id, .tid = (slot > 2 ? 94300 : 94200) + slot, .god_attrs = AttrValues{{118, 300}, {104, 250}}});
        // Slots without a rune leave the loop body here, so anything meant for every slot has to
        // stand above this line.
        if (!contains(HeroDefine::kRuneSlots, slot)) continue;
        hero.hero_rune_list.push_back({slot, id});
        runes.push_back({.id = id, .tid = 10455, .rune_info = RuneInfo{{{100, 400}, {102, 3000}}, {800202, 800701}}});
    }
    return hero;
}

/// 200 skins, each for a hero of its own or nearly so, and 100 titles and as many frames.
void ownCosmetics(TestGame& game) {
    constexpr int kSkins = 200, kOrnaments = 100;
    Json skins = Json::object();
    // Keyed by hero, so that several skins of one hero end up in a single record.
    std::map<int, ServerHeroFashions> owned;
    // What the heroes are known to wear, and then more of the same.
    std::vector<std::pair<int, int>> heroOfSkin;
    for (const auto hero : ConfigManager::getHeroConfig())
        for (const int id : hero->fashion) heroOfSkin.emplace_back(id, hero.key());
    const std::span<const int> heroTids = ConfigManager::getHeroConfig().keys();
    // Fills the list up to 200 with made-up ids from 10,000 on, going round the heroes by
    // remainder. If the config already names 200 or more skins, nothing is added and all of those
    // are kept.
    for (int id = 10'000; std::ssize(heroOfSkin) < kSkins; ++id)
        heroOfSkin.emplace_back(id, heroTids[id % heroTids.size()]);
    // A copy, not a reference, as the loop below changes its id for each skin. All the skins thus
    // share the attributes of row 1.
    FashionCfg row = *ConfigManager::getFashionCfg(1);
    for (const auto& [id, heroTid] : heroOfSkin) {
        row.id = id;
        skins.set(std::to_string(id), toJson(row));
        owned[heroTid].hero_tid = heroTid;
        owned[heroTid].fashion_list.push_back({.id = id, .lv = 5});
    }
    // The table comes before the message, so that the ids in the message already have their rows
    // when it is handled.
    game.setTable("fashion_config", skins.dump());
    game.push(SC_SEND_HERO_FASHION{valuesOf(owned)});

    Json ornaments = Json::object();
    std::vector<ServerOrnament> active;
    // The same attributes for every id from 1 to 100. One table text and one list of active ids
    // then serve the titles and the frames alike, and here too the tables are set before the
    // messages.
    for (int id = 1; id <= kOrnaments; ++id) {
        ornaments.set(std::to_string(id), Json::parse(R"({"attr": [[100, 50], [102, 600], [118, 20]]})"));
        active.push_back({.id = id, .state = OrnamentState::Active});
    }
    game.setTable("player_title_config", ornaments.dump());
    game.setTable("player_head_frame_config", ornaments.dump());
    game.push(SC_TITLE_INFO{active});
    game.push(SC_FRAME_INFO{active});
}

/// All five at their highest levels, and every magic form.
void ownArtifacts(TestGame& game) {
    // Levels are read from the tables' own top values, so this stays at the maximum when the
    // tables change.
    SC_ARTIFACT_INFO info;
    for (const auto row : ConfigManager::getArtifactCfg())
        info.artifacts.push_back({.id = row.key(),
                                  .state = ArtifactState::Activated,
                                  .lv = row->getTopLevel(),
                                  .skill_lv = row->getTopSkillLevel(),
                                  .attr_list = row->max_att,
                                  .refine_lv = row->getTopRefineLevel()});
    for (const auto row : ConfigManager::getArtifactMagicCfg())
        info.magics.push_back({.id = row.key(), .state = true, .lv = row->getTopLevel()});
    game.push(info);
}

/// Developed heroes, with all the side data that adds to their attributes and dots.
HeroModel& developedRoster(TestGame& game, int count = kHeroes) {
    // These two gather the items while the heroes are being made, and are pushed only once the
    // loop is done.
    SC_PACKAGE_DATA runes{BAG_TYPE::WAREHOUSE}, holyEquipment{BAG_TYPE::HOlYEQUIP};
    std::vector<ServerHero> heroes;
    for (int number = 0; number < count; ++number)
        heroes.push_back(developedHero(number, runes.items, holyEquipment.items));
    game.push(runes);
    game.push(holyEquipment);

    HeroModel& roster = HeroController::get().getModel();
    // The packages are already in place here, so the ids in the heroes' slots can be matched with
    // items from the start.
    roster.replaceHeroes(heroes);
    game.push(SC_SWORN_INFO{.stage = 2, .lv = 10, .maxLv = 10});
    game.push(SC_SCIENCE_SKILL_PANEL{{{JOB::MAGE, 32}, {JOB::WARRIOR, 32}, {JOB::MT, 32}, {JOB::ASSIST, 32}}});
    HeroBagModel& bag = HeroBagController::get().getModel();
    bag.getHolies().updateHolyInfo({{CAMP::WU}, {CAMP::WEI, 1, 10, 0, 3}, {CAMP::SHU, 1, 10, 0, 3}, {CAMP::GOD}});
    // Names the first two heroes, so the roster needs a count of at least 2.
    HeroCompanionController::get().getModel().parseTotemServerData({{1, 5, 2, heroes[0].id}, {2, 3, 1, heroes[1].id}});
    bag.getCatalogue().parseGodHeroCatalogueInfo({{1, 2}, {2, 1}});
    HeroVeinController::get().getModel().updateDragonDestiny(1, 19);
    game.push(SC_BEAUTY_INFO{0,
                             {{1, 20}, {2, 20}},
                             {{1, 102, 20000}, {1, 100, 4000}, {2, 102, 20000}, {2, 100, 4000}},
                             {{50, 10, 12}, {50, 10, 12}}});
    // Comes last with the artifacts because it replaces whole config tables as well as sending
    // messages.
    ownCosmetics(game);
    ownArtifacts(game);
    return roster;
}

/// The dots that only a hero of the main line-up shows, each of them and not just up to the first that is lit.
int countLineUpDots(const HeroVo& hero) {
    using namespace HeroCalculate;
    const HeroId& id = hero.getId();
    // Adding the flags, instead of joining them with a logical or, is what makes each check run.
    // The number itself means little.
    return sumOf(HeroDefine::kEquipSlots, [&](int slot) { return hasBetterEquip(hero, slot).isBetter; }) +
           calCanUpLv(id) + calCanUpStep(id) + calCanUpStar(id) + HeroRedDots::checkHolyEquipRedDoc(hero) +
           HeroRedDots::checkExclusiveRedDoc(hero) + HeroRedDots::checkViceRedDoc(hero) +
           HeroRedDots::getExclusiveEquipRedDoc(hero) + HeroRedDots::checkStoneRedDoc(hero) +
           HeroRedDots::getCanEquipFlag(hero) + HeroRedDots::getEquipFlagCanLvup(hero);
}

int countDots(const HeroModel& roster) {
    const HeroList heroes = roster.getHeroList();
    // Every hero pays for the check of the bag, but only a short slice of the list pays for the
    // far longer checks of the line-up. The checks that look at the whole roster are added once
    // each.
    return sumOf(heroes, [](const Ref<HeroVo>& hero) { return HeroRedDots::checkIsShowHeroBagRed(*hero); }) +
           sumOf(subTable(heroes, 1, 6), [](const Ref<HeroVo>& hero) { return countLineUpDots(*hero); }) +
           roster.checkIsShowMainUIRed() + HeroBagController::get().getModel().isBookTabRed() +
           HeroDetailController::get().getModel().getFusion().checkFuseRedDoc() +
           HeroVeinController::get().getModel().isDragonLvUp() + HeroFigures::hasHeroFigureRedPt();
}

/// From the tap to the end of the frame that shows the other heroes.
double campChange(int heroes) {
    TestGame game;
    developedRoster(game, heroes);
    HeroController::get().openHeroBagView();
    game.settle();
    // The two camps to click in turn. The opening and settling above are not timed.
    std::array camps{game.find("wt_camps.img3"), game.find("wt_camps.img1")};
    return timeOf([&] {
        // Each run clicks the camp that the run before did not. Without the swap below, a second
        // run would click the camp already chosen, and there would be no change to measure. The
        // array is captured by reference, so the swap lasts from run to run.
        camps[0]->fireEvent(WidgetEvent::Clicked);
        game.frames(1);
        std::swap(camps[0], camps[1]);
    });
}

/// Until the frame that shows the heroes afresh.
double sacrificeListing() {
    TestGame game;
    developedRoster(game);
    HeroController::get().openHeroSacrificeView();
    game.settle();
    return timeOf([&] {
        // The event alone might only mark the list as out of date, so the frame after it is timed
        // too.
        fireGlobalEvent(Event::HERO_INFO_ALL);
        game.frames(1);
    });
}

/// Ten units a frame, there and back.
double scrollingFrame(int heroes, void (*openScreen)(), std::string_view list) {
    TestGame game;
    developedRoster(game, heroes);
    openScreen();
    game.settle();
    const Ref<List> cells = game.find<List>(list);
    // Lives outside the timed function, so that the direction is remembered between runs.
    Vec2 step{0, 10};
    return timeOf([&] {
        const Vec2 offset = cells->getOffset() + step;
        // Turns round for the next run, while this one still moves to the limit. With a largest
        // offset of 100, the run that reaches 100 sets the step to -10 and the next goes to 90;
        // the one that reaches 0 sets it to 10 again. The list so keeps moving however many runs
        // are made.
        if (offset.y <= 0 || offset.y >= cells->getMaxOffset().y) step.y = -step.y;
        cells->scrollTo(offset);
        game.frames(1);
    });
}

// Compares a scrolling frame over a small roster with one over the full roster, each in a game of
// its own. The screen is given as a plain function pointer, so the lambdas passed in must not
// capture anything.
void reportScrolling(void (*openScreen)(), std::string_view list) {
    // Binds the screen and the list, which leaves the number of heroes as the only argument that
    // varies.
    const auto timeFor = [&](int heroes) { return scrollingFrame(heroes, openScreen, list); };
    const auto [few, many] = timesOf(timeFor, 30, kHeroes);
    report("Scrolling frame with 30 of them", few, Unit::Us);
    // The goal is on the ratio: if a frame takes 100 us with 30 heroes, it may take at most 120 us
    // with 500. A list that did work for every hero on each frame would miss it by far.
    report("  with 500", many / few, Unit::Times, atMost(1.2));
}

}  // namespace

BENCH(heroes) {
    TestGame game;
    // The roster is a reference into the controller's model, and all three figures of this
    // benchmark are taken on it in the same game.
    const HeroModel& roster = developedRoster(game);
    // Without DoNotOptimize the unused sum could be dropped by the compiler, and the work with it.
    const auto fightPower = [&] { benchmark::DoNotOptimize(sumOf(roster.getHeroList(), &HeroVo::getFight)); };
    report("Fight power of 500 developed heroes, uncached", timeOf(fightPower), Unit::Ms, under(5));
    report("All their red dots", timeOf([&] { benchmark::DoNotOptimize(countDots(roster)); }), Unit::Ms, under(5));

    // What an update of its hero brings, until the next frame draws it.
    const Ref<HeroVo> hero = roster.getHeroList()[0];
    HeroController::get().openHeroView(hero);
    game.advance(1);
    // Names only the one hero that the open screen shows, as the event for a single changed hero
    // would. No frame is run here, so the figure is the cost of handling the event alone.
    const auto redraw = [&] { fireGlobalEvent(Event::HERO_INFO_UPDATE, {{hero->getId()}}); };
    report("A full redraw of the hero screen", timeOf(redraw), Unit::Ms, under(3));
}

BENCH(heroBag) {
    report("Another camp in the hero bag, 500 developed heroes", campChange(kHeroes), Unit::Ms, under(5));
    reportScrolling([] { HeroController::get().openHeroBagView(); }, "pgv1");
}

BENCH(sacrifice) {
    report("The sacrifice screen's list of 500 developed heroes", sacrificeListing(), Unit::Ms, under(5));
    reportScrolling([] { HeroController::get().openHeroSacrificeView(); }, "pgv_heroes");
}
