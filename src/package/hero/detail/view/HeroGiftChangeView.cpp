/*
 * Lets the player look through a hero's gift skills by level and ask for one to be put in force.
 * The pair _level and _skillId is the selection: a tap on a skill changes it and redraws both the
 * list and the details below one another's control. What is in force is read from the hero
 * instead, so selecting changes nothing about the hero. choose() sends a request, and the view
 * reports success when HERO_GIFT_CHANGE arrives for this hero.
 */
#include "package/hero/detail/view/HeroGiftChangeView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/tips/TipsController.h"

using HeroDefine::GIFT_SKILL_STATE;

namespace {

constexpr TextId kAlreadyActive{53005}, kNeedsStar{53002}, kChanged{53006}, kHelp{53003};

}  // namespace

void HeroGiftChangeView::bindAllEvents() {
    onClick("btn_choose", &HeroGiftChangeView::choose);
    bindHelpButton(find("btn_help"), kHelp);
}

void HeroGiftChangeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_GIFT_CHANGE, &HeroGiftChangeView::onGiftChanged);
    addGlobalEventHandler(Event::GAME_START, &HeroGiftChangeView::redraw);
}

// Starts at level 1 with the skill the hero has there, or with the first configured choice if that
// id is not a known skill. The selection has to be set before the rows are filled, because
// fillSkill() compares each node with it.
void HeroGiftChangeView::active(const Ref<HeroVo>& hero) {
    _hero = hero;
    _level = 1;
    _skillId = hero->getGiftSkillId(1);
    if (!isKnownSkill(_skillId)) _skillId = at(ConfigManager::getHeroGiftCfg(_level)->skill, 0).skill;
    _levels->setItems(
        getShownLevels(), [this](Widget& row, int level) { fillLevel(row, level); }, ScrollPosition::Reset);
    showSelected();
}

// Levels in the NoSee state get no row, so a row's place in the list need not match its level;
// that is why the level is passed along to the fill functions.
std::vector<int> HeroGiftChangeView::getShownLevels() const {
    std::vector<int> levels;
    for (const auto row : ConfigManager::getHeroGiftCfg())
        if (_hero->getGiftSkillState(row.key()) != GIFT_SKILL_STATE::NoSee) levels.push_back(row.key());
    return levels;
}

void HeroGiftChangeView::fillLevel(Widget& row, int level) {
    row.find<Label>("lab_level")->setText(level);
    const Ref<Widget> unlock = row.find("btn_unlock");
    unlock->setVisible(_hero->getGiftSkillState(level) == GIFT_SKILL_STATE::Lock);
    // The way to unlock a level leads through the sworn hall, so this view closes once that page
    // has been asked for.
    onClick(unlock, [this] {
        SwornHallController::get().openSwornView(SwornHallPage::BreakLv);
        close();
    });
    row.find<List>("pgv_skills")
        ->setItems(
            ConfigManager::getHeroGiftCfg(level)->skill,
            [this, level](Widget& node, const HeroGiftCfg::Choice& choice) { fillSkill(node, level, choice.skill); });
}

// Marks two different things: img_select follows the player's selection, the looping effect the
// skill that the hero has at this level. They can sit on different nodes.
void HeroGiftChangeView::fillSkill(Widget& node, int level, int skillId) {
    const bool isLocked = _hero->getGiftSkillState(level) == GIFT_SKILL_STATE::Lock;
    const Ref<Widget> icon = node.find("img_icon");
    icon->setPicture(HeroSkillVo(skillId).getIconPath());
    icon->setGray(isLocked);
    node.find("img_lock")->setVisible(isLocked);
    node.find("img_select")->setVisible(level == _level && skillId == _skillId);
    if (!isLocked && skillId == _hero->getGiftSkillId(level))
        Game().UIEffect.addSpineRo(*icon, "E50120_QM", {.loop = true, .scale = 1.2});
    onClick(node, [this, level, skillId] {
        // A tap on the node that is already selected is dropped, which saves a redraw of the whole
        // list.
        if (level != _level || skillId != _skillId) select(level, skillId);
    });
}

void HeroGiftChangeView::select(int level, int skillId) {
    _level = level;
    _skillId = skillId;
    redraw();
}

void HeroGiftChangeView::redraw() {
    _levels->refreshItems();
    showSelected();
}

// The level must be open as well: the skill id alone does not tell whether it takes effect.
bool HeroGiftChangeView::isInForce(int level, int skillId) const {
    return _hero->isGiftSkillOpen(level) && skillId == _hero->getGiftSkillId(level);
}

void HeroGiftChangeView::showSelected() {
    const HeroSkillVo skill(_skillId);
    find("img_skillIcon")->setPicture(skill.getIconPath());
    find<Label>("lab_name")->setText(skill.getName());
    find<RichLabel>("rlab_des")->setText(lang(CommonText::kAlignCenter, skill.getDes()));

    // A closed level without a tip of its own shows no text here; choose() then names the star it
    // needs.
    const TextId lockTip = _hero->getGiftSlot(_level).lockTip;
    find("lab_open")->setVisible(!_hero->isGiftSkillOpen(_level) && lockTip);
    find<Label>("lab_open")->setText(lockTip ? lang(lockTip) : "");

    // The button is grey in two cases, a closed level and a skill already in force. choose() tests
    // the same two and answers each with a tip.
    const bool cannotChoose = !_hero->isGiftSkillOpen(_level) || isInForce(_level, _skillId);
    find("btn_choose")->setGray(cannotChoose);
    find("img_frame")
        ->setPicture(PathUtil::getPngPath(cannotChoose ? "hero_gift_change_activity" : "hero_gift_change"));
    _glow.show(cannotChoose);
}

void HeroGiftChangeView::choose() {
    TipsController& tips = TipsController::get();
    if (!_hero->isGiftSkillOpen(_level)) {
        const HeroGiftSlot slot = _hero->getGiftSlot(_level);
        return slot.lockTip ? tips.showTips(slot.lockTip) : tips.showTips(kNeedsStar, slot.star);
    }
    if (isInForce(_level, _skillId)) return tips.showTips(kAlreadyActive);
    // Nothing is changed locally; the new skill shows once the hero has it and onGiftChanged()
    // redraws.
    HeroDetailController::get().reqChooseHeroGift(_hero->getId(), _level, _skillId);
}

void HeroGiftChangeView::onGiftChanged(const HeroGiftChange& change) {
    // The event is global and may concern another hero.
    if (change.id != _hero->getId()) return;
    TipsController::get().showTips(kChanged);
    redraw();
    // The player may have selected something else while the request was under way, so the flare is
    // tied to the selection being the one in force now.
    if (isInForce(_level, _skillId)) _glow.flare();
}
