/*
 * Brings up the screens of the beauties, with variants for other states of the same screen. Many
 * scenarios open a view directly, with the player's own record from zhenJi() or the book's from
 * atHerBest(). Others send a request or push server data, and the screen follows from the answer.
 * Where a state lies in the middle of an animation or a dialogue, the scenario advances time or
 * taps its way there.
 */
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kDiaoChan = 1, kZhenJi = 2;

BeautyController& beauties() {
    return BeautyController::get();
}

Ref<BeautyVo> zhenJi() {
    return beauties().getModel().getBeautyVo(kZhenJi);
}

// The book's entry rather than the player's own record; the "top" variants pass it to the same
// views that otherwise get zhenJi().
Ref<BeautyVo> atHerBest() {
    return beauties().getModel().getBookBeautyVo(kZhenJi);
}

// The pages are tabs of BeautyView, so the parent is opened and told which one to show.
void openPage(UIName page) {
    Game().UI.openUI(UI::BeautyView, {.tabIndex = page});
}

}  // namespace

SCENARIO(BeautyView) {
    beauties().openView();
}
SCENARIO(BeautyListView) {
    openPage(UI::BeautyListView);
}
SCENARIO(BeautyListView, .variant = "empty", .boot = Boot::NewPlayer) {
    openPage(UI::BeautyListView);
}
SCENARIO(BeautyBookView) {
    openPage(UI::BeautyBookView);
}
SCENARIO(BeautyAttrView) {
    openPage(UI::BeautyAttrView);
}
SCENARIO(BeautyAttrView, .variant = "empty", .boot = Boot::NewPlayer) {
    openPage(UI::BeautyAttrView);
}
SCENARIO(BeautyMainView) {
    beauties().openMainView(zhenJi());
}
SCENARIO(BeautyGetView) {
    beauties().reqBeautyBuy(kDiaoChan);
}
// The same request as in the "card" variant below; the 1.5 seconds alone make this a later moment
// of the show.
SCENARIO(BeautyShowView) {
    beauties().reqBeautySlim(BeautySlimKind::Energy, false);
    game.advance(1.5);
}
SCENARIO(BeautyShowView, .variant = "card") {
    beauties().reqBeautySlim(BeautySlimKind::Energy, false);
}
SCENARIO(BeautyShowView, .variant = "patronage") {
    beauties().reqBeautyPatronize(kZhenJi);
}
SCENARIO(BeautySlimView) {
    beauties().openSlimView(zhenJi());
}
SCENARIO(BeautySlimView, .variant = "top") {
    beauties().openSlimView(atHerBest());
}
// Grooming with all the energy at once ends in this summary, whereas a single grooming plays the
// show.
SCENARIO(BeautySlimResultView) {
    beauties().reqBeautySlim(BeautySlimKind::Energy, true);
}
SCENARIO(BeautyAwardView) {
    beauties().openAwardView(zhenJi());
}
SCENARIO(BeautyAwardView, .variant = "top") {
    beauties().openAwardView(atHerBest());
}
SCENARIO(BeautySkillView) {
    beauties().openSkillView(zhenJi());
}
SCENARIO(BeautySkillView, .variant = "top") {
    beauties().openSkillView(atHerBest());
}
SCENARIO(BeautyPatronizeView) {
    beauties().openPatronizeView(zhenJi());
}
SCENARIO(BeautyPatronizeView, .variant = "top") {
    beauties().openPatronizeView(atHerBest());
}
SCENARIO(BeautyLookOtherView) {
    beauties().openLookOtherView(atHerBest());
}
SCENARIO(BeautyVisitView) {
    beauties().openVisitView();
}
SCENARIO(BeautyVisitView, .variant = "wooed") {
    // The story's state has to arrive before the view opens, so that it opens with both chapters
    // already claimed.
    game.push(SC_BEAUTY_STORY_INFO{{{1, ITEM_AWARD_STATE::Got}, {2, ITEM_AWARD_STATE::Got}}, 2, 2});
    beauties().openVisitView();
}
SCENARIO(BeautyStoryView) {
    beauties().openStoryView();
}
SCENARIO(BeautyDialogView) {
    beauties().openDialogView(2);
    game.advance(3);
}
SCENARIO(BeautyDialogView, .variant = "beauty") {
    beauties().openDialogView(1);
    game.settle();
    // Taps are not lines: a tap on a line still being written completes it, and another is needed
    // to move on.
    for (int taps = 0; taps < 11; ++taps) game.tap("wt_touch");
}
SCENARIO(BeautyDialogView, .variant = "choice") {
    beauties().openDialogView(2);
    game.settle();
    // Four taps take the second chapter to its question, where it waits for an answer.
    for (int taps = 0; taps < 4; ++taps) game.tap("wt_touch");
}
SCENARIO(BeautyReviewView) {
    beauties().openReviewView(1, 11);
}
// This view comes up together with the dialogue, so no call of its own is needed.
SCENARIO(BeautyBarrageView) {
    beauties().openDialogView(1);
}
SCENARIO(BeautyContractView) {
    beauties().openContractView();
}
SCENARIO(BeautyChangeView) {
    beauties().openChangeView(kZhenJi, {});
}
SCENARIO(BeautyChangeView, .variant = "teams") {
    using enum Formation_Type;
    // The id 0 stands for a team without a beauty, so she can be taken here only from the second
    // team.
    beauties().openChangeView2(
        {.teams = {JZArena_Atk_1, JZArena_Atk_2}, .idByTeam = {{JZArena_Atk_1, 0}, {JZArena_Atk_2, kZhenJi}}});
}
