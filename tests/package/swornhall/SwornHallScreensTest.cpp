/*
 * Puts the sworn hall's screens into the states worth seeing, one scenario for each. Screens are
 * opened through the controller, or directly with the parameters they would be given; server
 * messages then change the hall's level, and requests bind, release or recast. Where a variant
 * pushes a message or taps after opening a view, it settles first, so the change meets a finished
 * screen.
 */
#include "package/bag/BagProtocol.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

// These ids stand for heroes of the test account. Bindings are written leader first, then hero,
// then position.
const HeroId kZhaoYun{"101"}, kGuanYu{"102"}, kZhouYu{"103"}, kLiuBei{"105"}, kZhenJi{"108"};

SwornHallController& hall() {
    return SwornHallController::get();
}

Ref<HeroVo> heroOf(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

// Builds a hall at stage 2 with one hero seated. The level pair decides how it looks: 8 of 8 has
// no room left to rise.
SC_SWORN_INFO hallAt(int level, int maxLevel, int leaders = 6) {
    SC_SWORN_INFO info{.stage = 2, .lv = level, .maxLv = maxLevel, .seats = {{1, kZhenJi, 100}}};
    // Takes the ids from the front until the wanted number is reached, so 4 gives 101, 103, 104
    // and 105. More than six cannot be had.
    for (const auto* id : {"101", "103", "104", "105", "106", "110"})
        if (std::ssize(info.leaders) < leaders) info.leaders.emplace_back(id);
    return info;
}

/// Guan Yu wears a treasure with gems then.
void bindGuanYu(TestGame& game) {
    hall().reqPeachSwron(PeachSwornType::Sworn, {kZhouYu, kGuanYu, 1});
    game.settle();
    // The request brings up the result view, which would otherwise lie over the screen the
    // scenario is about.
    Game().UI.closeUI(UI::PeachSwornResultView);
}

}  // namespace

SCENARIO(SwornHallView) {
    hall().openSwornView();
}
SCENARIO(SwornHallView, .variant = "incomplete") {
    hall().openSwornView();
    game.settle();
    // Four leaders are too few, as the hall needs six. The view is opened once more afterwards,
    // with the smaller hall in place.
    game.push(hallAt(0, 8, 4));
    hall().openSwornView();
}
SCENARIO(SwornHallView, .variant = "garden") {
    hall().openSwornView(SwornHallPage::PeachSworn, {kLiuBei, kZhenJi, 1});
}
SCENARIO(SwornHallView, .variant = "level") {
    hall().openSwornView(SwornHallPage::BreakLv);
}
SCENARIO(SwornHallView, .variant = "levelFull") {
    hall().openSwornView(SwornHallPage::BreakLv);
    game.settle();
    game.push(SC_UPDATE_SWORN_LV{2, 8, 8, 0});
}
SCENARIO(SwornHallView, .variant = "levelTop") {
    hall().openSwornView(SwornHallPage::BreakLv);
    game.settle();
    game.push(SC_UPDATE_SWORN_LV{2, 10, 10, 0});
}
SCENARIO(SwornLvInfoView) {
    Game().UI.openUI(UI::SwornLvInfoView);
}
SCENARIO(SwornLvUpTipsView) {
    // At level 1 an experience of 50 is full, the state in which the level-up tips appear.
    game.push(SC_UPDATE_SWORN_LV{2, 1, 8, 50});
    Game().UI.openUI(UI::SwornLvUpTipsView);
}
SCENARIO(SwornBuySeatTips) {
    Game().UI.openUI(UI::SwornBuySeatTips, 5);
}
SCENARIO(SwornDelHeroView) {
    Game().UI.openUI(UI::SwornDelHeroView, 2);
}
SCENARIO(SwornSelectHeroView) {
    Game().UI.openUI(UI::SwornSelectHeroView, {.pos = 3});
}
SCENARIO(SwornSelectHeroView, .variant = "garden") {
    Game().UI.openUI(UI::SwornSelectHeroView, {.pos = 1, .leaderId = kZhouYu, .heroId = kGuanYu});
}
SCENARIO(SwornResultView) {
    Game().UI.openUI(UI::SwornResultView, {kGuanYu, 240});
}
SCENARIO(PeachSwornTipsView) {
    Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::Sworn, kZhouYu, 1, kGuanYu});
}
SCENARIO(PeachSwornTipsView, .variant = "release") {
    // Releasing needs a pair that is already bound, so this uses the one from the garden variant
    // and not the pair of the binding scenario.
    Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::UnSworn, kLiuBei, 1, kZhenJi});
}
SCENARIO(PeachSwornResultView) {
    hall().reqPeachSwron(PeachSwornType::Sworn, {kZhouYu, kGuanYu, 1});
}
SCENARIO(PeachSwornResultView, .variant = "release") {
    hall().reqPeachSwron(PeachSwornType::UnSworn, {kLiuBei, kZhenJi, 1});
}
SCENARIO(PeachHeroRefrshEquipView) {
    bindGuanYu(game);
    Game().UI.openUI(UI::PeachHeroRefrshEquipView, {heroOf(kGuanYu), 1});
}
SCENARIO(PeachHeroRefrshEquipView, .variant = "recast") {
    // Bound first, because the recast works on the gear of a sworn hero.
    bindGuanYu(game);
    Game().UI.openUI(UI::PeachHeroRefrshEquipView, {heroOf(kGuanYu), 1});
    // Asked for after the view is open, so that it shows the new gem next to the old one, waiting
    // to be saved.
    hall().reqRefreshGem(kGuanYu, 1);
}
SCENARIO(SwornRuneResetView) {
    const Ref<HeroVo> hero = heroOf(kZhenJi);
    Game().UI.openUI(UI::SwornRuneResetView, {hero->getRuneVoByPos(1), hero, {}, 1});
}
SCENARIO(SwornRuneResetView, .variant = "recast") {
    const Ref<HeroVo> hero = heroOf(kZhenJi);
    Game().UI.openUI(UI::SwornRuneResetView, {hero->getRuneVoByPos(1), hero, {}, 1});
    // The same order as for the gem: the view first, then the recast whose result it has to take
    // in.
    hall().reqRefreshRune(kZhenJi, 1);
}
SCENARIO(SwornSkillView) {
    hall().openSwornSkillUpgrade();
}
SCENARIO(SwornSkillView, .variant = "top") {
    hall().openSwornSkillUpgrade();
    game.settle();
    game.tap("sc_tab4");
}
SCENARIO(SwornSkillResetView) {
    Game().UI.openUI(UI::SwornSkillResetView, JOB::WARRIOR);
}
