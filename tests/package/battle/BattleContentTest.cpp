/*
 * Checks the shipped battle content against itself, without playing a fight. The skill display
 * files are read from the content folder under the source root and held against the skill, hero,
 * buff and animation tables, while further tests compare the round, music, drama and talk tables.
 * Fixed totals and lists of known exceptions stand in several tests, so a change of content can
 * break them although no code has changed. Each test needs the loaded game that the fixture holds.
 */
#include "base/Ranges.h"
#include "core/AudioTables.h"
#include "package/battle/BattleTables.h"
#include "package/battle/model/SkillDisplay.h"
#include "package/guide/GuideTables.h"
#include "package/hero/HeroTables.h"
#include "platform/engine/animation/SampleAnimations.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

namespace {

using testing::ElementsAre;
using Display = const SkillDisplay&;

class BattleContent : public testing::Test {
protected:
    static Ref<const SkillDisplay> load(int id) { return SkillDisplays::get().load(id); }

    // Takes the ids from the file names, so a new file is tested without being listed anywhere.
    // Both bounds are inclusive. The directory iterator promises no order, which is why the
    // callers sum, or collect into sets and maps.
    static std::vector<SkillDisplay> displays(int firstId = 0, int lastId = 999999) {
        constexpr std::string_view kPrefix = "skill_display_";
        std::vector<SkillDisplay> found;
        for (const auto& file :
             std::filesystem::recursive_directory_iterator(sourceRoot() / "content" / SkillDisplays::kFolder)) {
            if (file.is_directory()) continue;
            // The stem "skill_display_10101" gives 10101. std::stoi throws when no number follows
            // the prefix, so a stray file in the folder fails the tests instead of being passed
            // over.
            const int id = std::stoi(file.path().stem().string().substr(kPrefix.size()));
            if (id >= firstId && id <= lastId) found.push_back(*load(id));
        }
        return found;
    }

    // GoogleTest builds the fixture anew for each test, so no test sees tables or state changed by
    // another.
    TestGame game{{.boot = Boot::Loaded}};
};

TEST_F(BattleContent, EveryFamilyOfDisplaysIsComplete) {
    struct Family {
        int firstId, lastId;
        /// Displays; those that stay in place, fly an effect, shake, have a mask; start effects.
        std::array<int, 6> counts;
    };
    // The last row covers the whole range and has 337 displays, while the nine before it add up to
    // 336. The one left over is display 1, which lies outside their ranges. A new display
    // therefore has to be counted in its family's row and in the last one.
    constexpr Family kFamilies[] = {
        {10101, 12431, {54, 25, 8, 24, 7, 63}},     {20101, 22331, {53, 20, 5, 22, 10, 69}},
        {30101, 32331, {53, 26, 5, 22, 6, 61}},     {40101, 41531, {49, 39, 9, 18, 12, 59}},
        {50101, 51531, {49, 17, 4, 27, 16, 69}},    {80001, 83001, {8, 8, 0, 8, 4, 31}},
        {110001, 111004, {33, 18, 0, 25, 9, 50}},   {700001, 700201, {3, 3, 0, 1, 3, 3}},
        {900000, 901602, {34, 33, 0, 34, 34, 186}}, {1, 999999, {337, 190, 31, 181, 101, 591}},
    };
    for (const Family& family : kFamilies) {
        std::array<int, 6> counts{};
        // The vector is a temporary that the range-based loop keeps alive, so the reference stays
        // valid through the body.
        for (Display display : displays(family.firstId, family.lastId)) {
            counts[0] += 1;
            counts[1] += display.posType == ATTACK_POS_TYPE::Original;
            counts[2] += display.effectType == ATTACK_EFFECT_TYPE::Fly;
            // A display counts once here, however many of its actions shake.
            counts[3] +=
                std::ranges::any_of(display.actions, [](const auto& action) { return !action.shakes.empty(); });
            counts[4] += static_cast<bool>(display.mask);
            // This column adds up effects instead of displays, so it can exceed the first: 63
            // effects on 54 displays in the first family.
            counts[5] += static_cast<int>(display.startEffects.size());
        }
        EXPECT_EQ(counts, family.counts) << family.firstId;
    }
}

// Equal hit times pass, since is_sorted only rejects a time smaller than the one before it.
TEST_F(BattleContent, HitsComeInOrderAndWithinTheirDisplay) {
    std::map<int, int> byHitCount;
    std::set<int> outlasted;
    for (Display display : displays()) {
        ++byHitCount[display.getHitCount()];
        // A last hit exactly at the end counts as outlasting too. The two ids expected below are
        // the known exceptions, and the set yields them in ascending order.
        if (display.getLastHitTime() >= display.totalTime) outlasted.insert(display.id);
        for (const SkillAction& action : display.actions) EXPECT_TRUE(std::ranges::is_sorted(action.hitTimes));
    }
    EXPECT_EQ(byHitCount, (std::map<int, int>{{1, 257}, {2, 37}, {3, 25}, {4, 8}, {5, 9}, {6, 1}}));
    EXPECT_THAT(outlasted, ElementsAre(1, 900802));
}

TEST_F(BattleContent, AHerosDisplaysShareAModelAndItsRegularAttackIsPlain) {
    for (Display display : displays(10000, 59999)) {
        SCOPED_TRACE(display.id);
        // The first digit of the five has to agree: a display such as 12431 needs a model from
        // 10000 to 19999.
        EXPECT_EQ(display.leftModel / 10000, display.id / 10000);
        // Integer division finds the first display of the same hero: 12431 / 100 * 100 + 1 is
        // 12401, whose model has to be the same.
        EXPECT_EQ(display.leftModel, load(display.id / 100 * 100 + 1)->leftModel);
        // Only ids that end in 01, the regular attacks, go on to the two checks for plainness.
        // Display 51401 is the one that may shake.
        if (display.id % 100 != 1) continue;
        EXPECT_FALSE(display.mask);
        EXPECT_TRUE(display.actions.front().shakes.empty() || display.id == 51401);
    }
}

TEST_F(BattleContent, EveryActiveSkillHasItsDisplays) {
    for (const SkillCfg& skill : ConfigManager::getHeroSkillConfig().rows()) {
        std::vector<int> ids = mapped(skill.skill_display, &SkillCfg::SkinDisplay::display_id);
        appendAll(ids, std::array{skill.display_id, skill.display_id_first});
        // An id of 0 means that no display is named, so it needs no file.
        for (const int id : ids) EXPECT_TRUE(id == 0 || SkillDisplays::exists(id)) << skill.id << " names " << id;
    }
    for (const HeroCfg& hero : ConfigManager::getHeroConfig().rows()) {
        // A copy, because the regular attack is appended and the table's own row has to stay as it
        // is.
        std::vector<SkillKey> skills = hero.skill;
        skills.push_back(hero.regular_atk);
        for (const int id : skills)
            if (const auto skill = ConfigManager::getHeroSkillConfig(id); skill && skill->type != 0) {
                // Skills of type 0 are skipped above, since they may go without a display, and so
                // are ids without a row.
                EXPECT_NE(skill->display_id, 0) << hero.name << ": " << skill->name;
            }
    }
}

TEST_F(BattleContent, EveryEffectHasARuleOfItsOwn) {
    std::set<std::string> names;
    for (Display display : displays()) {
        for (const std::string& name : display.getEffectNames()) names.insert(name);
        if (!display.moveEffect.empty()) names.insert(display.moveEffect);
    }
    for (const BuffEffectShowCfg& mark : ConfigManager::getBuffSceneShowCfg().rows()) names.insert(mark.action_name);
    const std::vector<std::string> patterns = SampleAnimations::get().getPatterns();
    // The name itself has to stand in the list of patterns. The set keeps an effect shared by
    // several displays from being reported repeatedly.
    for (const std::string& name : names) EXPECT_TRUE(contains(patterns, name)) << name;
}

TEST_F(BattleContent, EveryBattleTypeHasItsRoundsAndMusic) {
    std::vector<int> missing;
    for (int type = 1; type <= 59; ++type)
        if (!ConfigManager::getBattleRoundCfg(type)) missing.push_back(type);
    // These seven types have no row of rounds. The list is exact, so giving one of them a row
    // fails the test just as losing another row does.
    EXPECT_THAT(missing, ElementsAre(3, 5, 23, 24, 46, 47, 57));
    for (const BattleRoundCfg& row : ConfigManager::getBattleRoundCfg().rows()) {
        EXPECT_LE(row.balance_start_round, row.round);
        EXPECT_TRUE(ConfigManager::getAudio(row.music)) << row.music;
    }
}

TEST_F(BattleContent, TheDramaHasItsWordsAndSpeakers) {
    // Only scenes of type Talk are looked up, by their first parameter.
    for (const DramaCfg& scene : ConfigManager::getDramaCfg().rows())
        EXPECT_TRUE(scene.type != GuideDefine::DramaType::Talk || ConfigManager::getTalkCfg(at(scene.params, 0)));
    for (const auto talk : ConfigManager::getTalkCfg()) {
        SCOPED_TRACE(talk.key());
        for (const DramaTalkCfg::Step& step : talk->step) {
            EXPECT_NE(step.getText(), "");
            // Speakers 0 and 1 have no need of a row in the hero table; a larger id has to name a
            // hero.
            EXPECT_TRUE(step.heroTid <= 1 || ConfigManager::getHeroConfig(step.heroTid)) << step.heroTid;
        }
    }
    EXPECT_EQ(ConfigManager::getAsideCfg(1)->getLines().size(), 10);
    EXPECT_EQ(ConfigManager::getAsideCfg(2)->getLines().size(), 5);
}

}  // namespace
