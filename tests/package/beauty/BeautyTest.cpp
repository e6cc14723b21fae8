/*
 * Checks the rules behind the beauties' screens by pushing server messages and reading the model.
 * The fixture's own() replaces the whole list with Diaochan at a chosen level and growth; later
 * messages change parts of it. The tests cover attributes, records kept across a reset, the red
 * dots and the choice of screen after grooming. Many steps build on the state left by the previous
 * one, so their order matters. TypedText stands apart and needs no game.
 */
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/TypedText.h"
#include "package/common/Amounts.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/mainUI/MainUIEvents.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kDiaoChan = 1;
constexpr int kAttack = 100, kHp = 102, kAttackRate = 118;
constexpr auto kGot = ITEM_AWARD_STATE::Got, kCanGet = ITEM_AWARD_STATE::CanGet, kNotGet = ITEM_AWARD_STATE::NotGet;

BeautyModel& model() {
    return BeautyController::get().getModel();
}

class BeautyData : public testing::Test {
protected:
    // The energy message goes out before the test body runs, so any energy a test relies on comes
    // from its own later push.
    BeautyData() { game.push(SC_BEAUTY_ENERGY_INFO{}); }

    /// Diaochan, who is owned besides the veteran's own beauty.
    void own(int slimLv, ServerBeautyGrowth growth = {0, 1, 0}) {
        game.push(
            SC_BEAUTY_INFO{0, {{kDiaoChan, slimLv}}, {{kDiaoChan, kHp, 100}, {kDiaoChan, kAttack, 40}}, {growth}});
    }
    BeautyVo& diaoChan() { return *model().getBeautyVo(kDiaoChan); }

    TestGame game;
};

}  // namespace

TEST_F(BeautyData, EveryHeroGainsWhatTheBeautiesHave) {
    own(3, {2, 1, 7});
    const AttrValues base = BeautyModel::getBaseAttrList({model().getBeautyVo(kDiaoChan)});
    // Two jewels add 12 attack each to the 40 she was sent with: 40 + 2 * 12 = 64. For health it
    // is 100 + 2 * 120 = 340.
    EXPECT_THAT(base, ElementsAre(AttrValue{kHp, 340}, AttrValue{kAttack, 64}));
    // The rate is kept in the extra list; the exact match above shows that the base list has no
    // entry for it.
    EXPECT_EQ(attrValueOf(BeautyModel::getExtraAttrList({model().getBeautyVo(kDiaoChan)}), kAttackRate), 60);

    const double before = model().getTotalAttrList()[kAttack];
    const Amount power = HeroController::get().getModel().getHeroById(HeroId{"101"})->getFight();
    game.push(SC_BEAUTY_AWARD{kDiaoChan, 502});
    // 502 is the new total and not an addition: from 2 jewels to 502 makes 500 more, worth 12
    // attack each.
    EXPECT_EQ(model().getTotalAttrList()[kAttack], before + 500 * 12);
    EXPECT_GT(HeroController::get().getModel().getHeroById(HeroId{"101"})->getFight(), power);
}

TEST_F(BeautyData, AnAnswerChangesOnlyOwnedBeautiesAndARecordOutlivesTheLink) {
    own(3);
    const Ref<BeautyVo> held = model().getBeautyVo(kDiaoChan);
    EventLog events(Event::BEAUTY_INFO_UPDATE);
    // Beauty 9 is not owned, so these answers must change nothing and raise no event.
    game.push(SC_BEAUTY_PATRONIZE{9, 1});
    game.push(SC_BEAUTY_SKILL_UPGRADE{9, 1});
    EXPECT_THAT(events.take(), IsEmpty());
    // One answer names both an unknown beauty and Diaochan. Hers is applied, level 4 with 7
    // experience, and 9 is not added to the list.
    game.push(SC_BEAUTY_SLIM{BeautySlimKind::Energy, true, {{9, 5}, {kDiaoChan, 4, 7}}});
    EXPECT_EQ(std::pair(held->getSlimLv(), held->getSlimExp()), std::pair(4, 7));
    EXPECT_FALSE(model().isUnlockBeauty(9));

    model().resetData();
    EXPECT_THAT(model().getBeautyList(), IsEmpty());
    own(5);
    // The record obtained before the reset is filled again instead of being replaced, so whoever
    // still holds it sees the new level.
    EXPECT_EQ(held->getSlimLv(), 5);
}

TEST_F(BeautyData, ADotShowsWhereSomethingCanBeRaised) {
    const auto dots = [this] {
        const BeautyVo& beauty = diaoChan();
        return std::array{model().canSlim(beauty), model().canRaiseAward(beauty), model().canRaiseSkill(beauty),
                          model().canRaisePatronage(beauty)};
    };
    own(1);
    EXPECT_EQ(dots(), (std::array{true, false, false, false})) << "her first level allows no jewels";
    own(4, {7, 1, 5});
    // At level 4 there is room for one more of each: 7, 1 and 5 show all the dots, while 8, 2 and
    // 6 below leave only grooming.
    EXPECT_EQ(dots(), (std::array{true, true, true, true}));
    own(4, {8, 2, 6});
    EXPECT_EQ(dots(), (std::array{true, false, false, false}));
    own(22, {62, 11, 12});
    EXPECT_EQ(dots(), (std::array{false, false, false, false}));

    model().resetData();
    EXPECT_FALSE(model().hasBeautyRedPt()) << "before the server has told who is owned";
    // Even an empty list is an answer, and from then on the dot may show.
    game.push(SC_BEAUTY_INFO{});
    EXPECT_TRUE(model().hasBeautyRedPt());
    model().clearIsShowRedPt();
    EXPECT_FALSE(model().hasBeautyRedPt());
    own(22, {62, 11, 12});
    game.push(SC_BEAUTY_ENERGY_INFO{5, 20});
    EXPECT_FALSE(model().hasBeautyRedPt());
    own(21, {59, 10, 12});
    // Listening starts after her data has been pushed, so the one tip counted comes from the
    // energy message.
    Heard<int> tips(Event::MainUI_AddHelpTip);
    game.push(SC_BEAUTY_ENERGY_INFO{6, 20});
    EXPECT_EQ(tips.count(), 1);
}

TEST_F(BeautyData, TheStoryHasADotUntilAllIsDone) {
    const auto tell = [this](ITEM_AWARD_STATE first, ITEM_AWARD_STATE second, bool isVisited) {
        // Chapter 77 does not exist for the model. It stays unclaimed throughout and must still
        // not keep the story from counting as finished.
        game.push(SC_BEAUTY_STORY_INFO{{{1, first}, {2, second}, {77, kNotGet}}, 1, 2});
        game.push(SC_BEAUTY_DAILY_VISIT_STATE{isVisited});
        return std::tuple(model().hasBeautyStoryRedPt(), model().isFinishAllStory(), model().getCurStoryId());
    };
    EXPECT_EQ(tell(kGot, kNotGet, true), std::tuple(true, false, 2));
    model().clearIsShowStoryRedPt();
    EXPECT_EQ(tell(kGot, kNotGet, true), std::tuple(false, false, 2)) << "the player has looked";
    // Having looked silences the dot only for an unfinished chapter. A visit still to be made
    // brings it back, and so does an award that can be claimed.
    EXPECT_EQ(tell(kGot, kNotGet, false), std::tuple(true, false, 2));
    EXPECT_EQ(tell(kGot, kCanGet, true), std::tuple(true, false, 2));
    EXPECT_EQ(tell(kGot, kGot, false), std::tuple(true, false, 2));
    EXPECT_EQ(tell(kGot, kGot, true), std::tuple(false, true, 2));
    EXPECT_FALSE(model().isShowBeautyStory());

    setPlayer(game, AttributeDefine::KING_LEVEL, 60);
    // At level 60 the second chapter is shut, so the first becomes the current one although its
    // award is claimed.
    EXPECT_EQ(tell(kGot, kGot, true), std::tuple(false, false, 1)) << "the second chapter is still closed";
}

TEST_F(BeautyData, WhatGroomingShowsDependsOnHowItWasDone) {
    own(3);
    const auto answer = [&](BeautySlimKind kind, bool isOneKey, int level, int exp) {
        // An earlier show must be gone, or it would be taken for the result of this answer.
        Game().UI.closeAllTopUI();
        game.push(SC_BEAUTY_SLIM{kind, isOneKey, {{kDiaoChan, level, exp}}, {{kDiaoChan, kHp, 103}}});
        game.frames(2);
        return game.isOpen(UI::BeautyShowView);
    };
    EXPECT_TRUE(answer(BeautySlimKind::Energy, false, 3, 10));
    EXPECT_FALSE(answer(BeautySlimKind::Energy, true, 4, 0));
    // Each answer is measured against the level left by the one before. Here it stays at 4, so
    // materials play no show; the next answer goes from 4 to 5 and does.
    EXPECT_FALSE(answer(BeautySlimKind::Props, false, 4, 9));
    EXPECT_TRUE(answer(BeautySlimKind::Props, false, 5, 2));
}

TEST(TypedText, NeverShowsHalfACharacterOrAPieceOfMarkup) {
    constexpr std::string_view text = "a<font color='#fff'>月&amp;b</font> <3";
    std::set<std::string_view> shown;
    // Cuts the text at every byte count and keeps the distinct results. The character 月 takes
    // three bytes, so the cuts inside it add nothing new, and neither do those inside a tag or
    // "&amp;". Prefixes sort by length, which gives the order below. The last "<" opens no tag and
    // counts as plain text.
    for (std::size_t bytes = 0; bytes <= text.size(); ++bytes) shown.insert(typedPart(text, bytes));
    EXPECT_THAT(shown,
                ElementsAre("", "a", "a<font color='#fff'>", "a<font color='#fff'>月", "a<font color='#fff'>月&amp;",
                            "a<font color='#fff'>月&amp;b", "a<font color='#fff'>月&amp;b</font>",
                            "a<font color='#fff'>月&amp;b</font> ", "a<font color='#fff'>月&amp;b</font> <", text));
}
