/*
 * Draws the dragon, its ball slots with their skills, and the cost of its next level or step, all
 * read from DragonModel at each refresh. What was drawn last is kept in _figure, _looks and
 * _shownRung, so that running animations are not restarted, a newly inlaid ball gets its flash,
 * and a finished upgrade ends the wait in _raising. Taps open the dragon's other screens or send
 * the upgrade through DragonController; the result is seen at the next refresh. deactive clears
 * the animations and the remembered looks, so a later refresh starts anew.
 */
#include "package/hero/bag/view/HeroDragonTab.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/RowPaths.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/dragon/view/DragonBallLook.h"
#include "package/global/KingData.h"
#include "package/hero/model/HeroDefine.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StarBar.h"
#include "platform/qx/StateContainer.h"

using namespace DragonDefine;

namespace {

constexpr TextId kHelp{51121}, kOpensAt{51119}, kNotOpen{51177};
constexpr TextId kStep{58070}, kTopLevel{51152}, kLevelUp{51155}, kStepUp{51156};

/// By step, and the last for all beyond.
constexpr std::array kFigures{"H082_QM", "H081_QM", "H080_QM", "H079_QM"};
constexpr double kFigureSpeed = 0.6;

constexpr auto kInlaid = "E50021_QM";
constexpr double kInlaySeconds = 0.3, kGlowScale = 0.7;

constexpr int kVeinLevel = 200;
// The cost line shows at most this many kinds of items.
constexpr std::size_t kCostEntries = 2;

DragonModel& dragon() {
    return DragonController::get().getModel();
}

}  // namespace

void HeroDragonTab::setUp() {
    _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
    bindHelpButton(find("btn_tips"), kHelp);
    for (int slot = 1; slot <= kSlots; ++slot) onClick(getSlotCell(slot), [this, slot] { tapSlot(slot); });
    onClick("btn_uplv", [this] { upgrade(); });
    onClick("btn_replace", [] { DragonController::get().openDragonBallChangeView(); });
    onClick("btn_dragonvein", [] { HeroVeinController::get().openDragonVeinAttrTipsView(); });
}

Ref<Widget> HeroDragonTab::getSlotCell(int slot) const {
    return find(fmt::format("wt_slot{}", slot));
}

void HeroDragonTab::deactive() {
    if (!_figure.empty()) Game().UIEffect.removeSpine(*find("wt_figure"), std::exchange(_figure, {}));
    for (int slot = 1; slot <= kSlots; ++slot) {
        // Also stops a flash that is waiting to give way to its ball.
        getSlotCell(slot)->stopAllActions();
        Game().UIEffect.removeSpine(*getSlotCell(slot), kInlaid);
        clearBall(*getSlotCell(slot));
    }
    // Back to None and not to Empty, so that balls already inlaid appear without a flash when the
    // tab is next shown.
    _looks = {};
}

void HeroDragonTab::refresh() {
    drawDragon();
    for (int slot = 1; slot <= kSlots; ++slot) {
        drawSlot(slot);
        drawSkill(slot);
    }
    drawGrowth();
}

void HeroDragonTab::drawDragon() {
    // Steps beyond the last figure keep it: step 5 becomes form 3, which takes the fourth figure
    // and dragon_bg4.
    const int form = std::clamp(dragon().getDragonStep(), 0, static_cast<int>(kFigures.size()) - 1);
    find("img_top")->setPicture(PathUtil::getPngPath(fmt::format("dragon/dragon_bg{}", form + 1)));
    const auto rung = dragon().getCurDragonCfg();
    const std::string name = rung ? rung->name : "";
    find<Label>("lab_name")->setText(utf8::hasIdeographs(name) ? Common::stringInsert(name, "\n") : name);
    // The same figure goes on playing; adding it again at each refresh would start it from the
    // beginning.
    if (_figure == kFigures[form]) return;
    const Ref<Widget> stand = find("wt_figure");
    if (!_figure.empty()) Game().UIEffect.removeSpine(*stand, _figure);
    _figure = kFigures[form];
    Game()
        .UIEffect.addSpineRo(*stand, _figure, {.action = "stand2", .loop = true})
        ->animation->setTimeScale(kFigureSpeed);
}

void HeroDragonTab::drawSlot(int slot) {
    const Ref<DragonSlotInfoVo> state = dragon().getDragonSlotInfoVo(slot);
    const Ref<Widget> cell = getSlotCell(slot);
    SlotLook& look = _looks[slot - 1];
    // Has to be read before look, which is a reference into _looks, takes its new value.
    const bool wasEmpty = look == SlotLook::Empty;
    // No record means that the slot is locked, and a record without a tid that it is empty.
    look = !state ? SlotLook::Locked : state->dragon_ball_tid == 0 ? SlotLook::Empty : SlotLook::Ball;
    // Locked, Empty and Ball are 1, 2 and 3 in the enum, and the container counts from 0. None
    // cannot occur here, as look has just been set.
    cell->find<StateContainer>("sc_look")->setState(static_cast<int>(look) - 1);
    UIUtil::setRedDocVisible(cell,
                             state && (dragon().checkInlayDragonBall(slot) || dragon().getDragonBallCanEvo(slot)));
    if (look == SlotLook::Locked) cell->find<Label>("lab_lock")->setText(lang(kOpensAt, slot - 1));
    if (look != SlotLook::Ball) return clearBall(*cell);
    // A ball that is still on its way comes with the flash.
    if (!wasEmpty) return Game().UIEffect.findSpine(*cell, kInlaid) ? void() : drawBall(slot);
    // Reached only when an empty slot has received a ball. A slot drawn for the first time was
    // None, not Empty, and gets its ball at once.
    clearBall(*cell);
    Game().UIEffect.addSpineRo(*cell, kInlaid);
    cell->runAction(act::sequence(act::delay(kInlaySeconds), act::call(whileAlive([this, slot] {
                                      Game().UIEffect.removeSpine(*getSlotCell(slot), kInlaid);
                                      // The ball may have been taken out again during the 0.3
                                      // seconds, so the look is checked once more.
                                      if (_looks[slot - 1] == SlotLook::Ball) drawBall(slot);
                                  }))));
}

// Tries every glow, since the cell does not remember which quality its last ball had.
void HeroDragonTab::clearBall(const Widget& cell) {
    for (const std::string_view glow : DragonBallLook::kGlow.entries)
        if (!glow.empty()) Game().UIEffect.removeSpine(*cell.find("wt_glow"), std::string(glow));
    cell.find("wt_ball")->setVisible(false);
}

// Call it only for a slot that has a ball: neither the slot's record nor the rows of the ball are
// checked for null.
void HeroDragonTab::drawBall(int slot) {
    const Ref<DragonSlotInfoVo> state = dragon().getDragonSlotInfoVo(slot);
    const Widget& cell = *getSlotCell(slot);
    const auto ball = ConfigManager::getDragonBallConfig(state->dragon_ball_tid);
    const auto item = ConfigManager::getItemConfig(state->dragon_ball_tid);
    const std::string glow(DragonBallLook::kGlow[item->quality]);
    // If the right glow is already playing it is left alone. A new quality, or one without a glow,
    // first clears the old.
    if (glow.empty() || !Game().UIEffect.findSpine(*cell.find("wt_glow"), glow)) {
        clearBall(cell);
        if (!glow.empty()) Game().UIEffect.addSpineRo(*cell.find("wt_glow"), glow, {.loop = true, .scale = kGlowScale});
    }
    cell.find("wt_ball")->setVisible(true);
    cell.find("img_ball")->setPicture(PathUtil::getDragonBallIcon(ball->res));
    cell.find<StarBar>("spb_star")->setValue(item->star);
    const int evolution = state->dragon_ball_evolution_lvl;
    cell.find<Label>("lab_evo")->setText(evolution > 0 ? fmt::format("+{}", evolution) : "");
}

void HeroDragonTab::drawSkill(int slot) {
    const Ref<DragonSlotInfoVo> state = dragon().getDragonSlotInfoVo(slot);
    const Ref<Widget> cell = find(fmt::format("wt_skill{}", slot)), icon = cell->find("wt_icon");
    cell->find("img_lock")->setVisible(!state);
    // An open slot gets an empty handler, which takes away the tip set while it was locked.
    cell->setClickHandler(state ? qx::WidgetHandler()
                                : detached([slot] { TipsController::get().showTips(kNotOpen, slot - 1); }));
    // Cleared before the check below, so that the skill of a removed ball does not stay.
    PropSkill::clear(icon);
    if (!state || state->dragon_ball_tid == 0) return;
    const auto openTip = [state] {
        DragonController::get().openDragonBallTipsView(
            {.tid = state->dragon_ball_tid, .evoLv = state->dragon_ball_evolution_lvl});
    };
    PropSkill::createHead(icon, ConfigManager::getDragonBallConfig(state->dragon_ball_tid)->skill,
                          {.showLv = true, .onTap = detached(openTip)});
}

void HeroDragonTab::drawGrowth() {
    const int step = dragon().getDragonStep(), level = dragon().getDragonLevel();
    // Compares the rung with the last one drawn. Only a change, say from step 2 level 9 to level
    // 10, ends the wait for the upgrade; a refresh for another reason does not unlock the button
    // early.
    if (const std::pair rung(step, level); std::exchange(_shownRung, rung) != rung) _raising.end();
    find<Label>("lab_level")->setText(fmt::format("{}/{}", level, DragonRules::getTopLevel(step)));
    find<Label>("lab_step")->setText(lang(kStep, step));
    find("btn_dragonvein")->setVisible(KingData::get().getLevel() >= kVeinLevel);

    AttrValues attrs;
    const AttrMap totals = dragon().getDragonAttrDic();
    for (const int attr : {ATTR::ATK, ATTR::HP, ATTR::DEF, ATTR::SPEED})
        attrs.push_back({attr, static_cast<Amount>(totals[attr])});
    showAttrSlots(*find("wt_attrs"), attrs, attrValueText);

    // At the top there is no next row, and the cost of the present one is shown instead.
    const auto next = dragon().getDragonCfg(), shown = next ? next : dragon().getCurDragonCfg();
    ItemCounts cost = shown ? addRange(shown->item, shown->money) : ItemCounts{};
    // The min only ever shortens the list: three entries become two, while a single one stays
    // single and gets no blank neighbour.
    cost.resize(std::min(cost.size(), kCostEntries));
    _cost->show(cost);
    const auto button = find<Button>("btn_uplv");
    button->setGray(!next);
    button->setText(lang(!next ? kTopLevel : dragon().isAtTopOfStep() ? kStepUp : kLevelUp));
    UIUtil::setRedDocVisible(button, dragon().checkUpgradeDragonBall());
    find("wt_buttons")->restack();
}

void HeroDragonTab::tapSlot(int slot) {
    const Ref<DragonSlotInfoVo> state = dragon().getDragonSlotInfoVo(slot);
    if (!state) return TipsController::get().showTips(kNotOpen, slot - 1);
    // An empty slot offers the choice of a ball, a filled one the upgrade of the ball in it.
    if (state->dragon_ball_tid == 0) return DragonController::get().openDragonBallChooseView(state);
    DragonController::get().openDragonBallUpgradeView({.type = UpgradeType::Slot, .tid = state->dragon_ball_tid});
}

void HeroDragonTab::upgrade() {
    if (!dragon().getDragonCfg()) return TipsController::get().showTips(kTopLevel);
    // begin comes after pay, so an unpaid cost does not leave the button waiting. The request is
    // for a step when the levels of the present step are used up.
    if (_cost->pay() && _raising.begin(find("btn_uplv")))
        DragonController::get().reqDragonUpgrade(dragon().isAtTopOfStep() ? UpgradeKind::Step : UpgradeKind::Level);
}
