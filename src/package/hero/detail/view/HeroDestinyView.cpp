/*
 * Shows a hero's destiny level, what the next one costs and adds, and the skills unlocked on the
 * way, each with a node on a column. active finds the hero and its skills and draws everything;
 * after an upgrade event, refresh redraws from the same _hero and _skills. Whether a skill is open
 * is worked out from the hero's current level each time and not stored. The lights come after the
 * drawing: lightNodes adds an effect to open nodes, and lightBall adds one to the ball at the
 * level of the last skill.
 */
#include "package/hero/detail/view/HeroDestinyView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/chat/ChatUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr TextId kSkillLocked{616106}, kSkillUnlocked{616105}, kOpensAt{616107}, kLevel{616109}, kHelp{616114};

constexpr auto kBallEffect = "E55044_QM", kNodeEffect = "E55045_QM";
using Motion = SpineAnimationRo::ActionName;

/// Of the first node, whose place is the column's foot.
constexpr int kFirstPicture = 35;

/// Once, and then `onDone`.
void playOnce(const Ref<SpineAnimationRo>& animation, const char* action, Callback<> onDone) {
    animation->registerOneLoopCompleteHandler(std::move(onDone));
    animation->playCustom(action, {.loop = false, .setupPose = true});
}

// The handler goes first, or the one left by playOnce would still be registered while this action
// loops.
void playForEver(const Ref<SpineAnimationRo>& animation) {
    animation->unregisterOneLoopCompleteHandler();
    animation->playCustom(Motion::action_2, {.setupPose = true});
}

}  // namespace

void HeroDestinyView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .decimals = 2});
    onClick("btn_upgrade", [this] {
        // The request goes out only if pay returns true.
        if (_cost->pay()) HeroDetailController::get().reqHeroDestinyUpgrade(_hero->getId());
    });
    for (const Ref<Widget>& node : _nodes) onClick(node, [this] { _tabs->choose(Skills); });
    bindHelpButton(find("btn_help"), kHelp);
}

void HeroDestinyView::addAllGlobalEventHandler() {
    // The redraw comes first, then the flourish, and that only if the new level opened a node that
    // has no light yet.
    addGlobalEventHandler(Event::Destiny_Upgrade_Result, [this] {
        refresh();
        if (hasDarkNode()) lightNodes(true);
    });
    addGlobalEventHandler(Event::GAME_START, [this] {
        refresh();
        lightNodes(false);
        lightBall(false);
    });
}

void HeroDestinyView::setUp() {
    // The pictures are numbered upwards from the foot: node 0 gets hero_info_35.png, node 2
    // hero_info_37.png.
    for (int index = 0; index < std::ssize(_nodes); ++index)
        _nodes[index]->find("img_skill")->setPicture(fmt::format("hero_info_{}.png", kFirstPicture + index));
}

void HeroDestinyView::active(const HeroId& heroId) {
    _hero = findHero(heroId);
    if (!_hero) return close();
    _skills = _hero->getDestinySkill();
    showPanel();
    _tabs->show({.onChosen = whileAlive([this](int tab) {
                     _attrList->setVisible(tab == Attributes);
                     _skillList->setVisible(tab == Skills);
                     tab == Attributes ? showAttrs() : showSkills();
                 })});
    lightNodes(false);
    lightBall(false);
}

// The attributes are redrawn on either tab, because showAttrs also sets the cost and the mark of
// the top level.
void HeroDestinyView::refresh() {
    showAttrs();
    showPanel();
    if (_tabs->getChosen() == Skills) showSkills();
}

// The hero's present level must have a row in the table, as its pointer is dereferenced unchecked.
// A missing next row means the top level: the mark appears and the cost is emptied.
void HeroDestinyView::showAttrs() {
    const HeroDestinyLvCfg& now = *ConfigManager::getHeroDestinyLvCfg(_hero->getDestinyLv());
    const auto next = ConfigManager::getHeroDestinyLvCfg(_hero->getDestinyLv() + 1);
    find("img_max")->setVisible(!next);
    find("wt_costNode")->setVisible(static_cast<bool>(next));
    _cost->show(next ? now.cost : ItemCounts());

    _attrList->setItems(now.attribute, [next](Widget& row, const AttrValue& attr, int index) {
        // Gains are paired by index, so neighbouring levels must list their attributes in the same
        // order. With 120 now and 150 next the row shows a gain of 30; without a next value, or
        // without growth, the gain stays blank.
        const AttrValue* grown = next ? tryAt(next->attribute, index) : nullptr;
        const Amount gain = grown ? grown->value - attr.value : 0;
        showAttrRow(row, attr.type, HeroCalculate::getAttrStr(attr.type, attr.value),
                    gain > 0 ? HeroCalculate::getAttrStr(attr.type, gain) : "");
        row.find("img_bg")->setVisible(index % 2 == 1);
    });
}

void HeroDestinyView::showPanel() {
    find<Label>("lab_skilltitle")->setText(lang(kLevel, _hero->getDestinyLv()));
    for (std::size_t index = 0; index < _nodes.size(); ++index) {
        const HeroVo::DestinySkill* skill = tryAt(_skills, index);
        // Nodes beyond the number of skills are hidden.
        _nodes[index]->setVisible(skill != nullptr);
        if (!skill) continue;
        _nodes[index]->find("img_skill")->setGray(!isUnlocked(*skill));
        const Ref<Label> notice = _nodes[index]->find<Label>("lab_open");
        notice->setVisible(!isUnlocked(*skill));
        notice->setText(lang(kOpensAt, skill->lv, HeroSkillVo(skill->skillId).getName()));
    }
    const auto unlocked = std::ranges::count_if(_skills, [this](const auto& skill) { return isUnlocked(skill); });
    // The column begins at the first node and reaches its top only with the last skill.
    const double share = _skills.empty() ? 0 : static_cast<double>(unlocked) / static_cast<double>(_skills.size());
    // With 2 of 5 skills open the share is 0.4 and the height 0.2 + 0.64 * 0.4 = 0.456 of the full
    // one. The formula would end at 0.84, hence the separate case for a share of 1.
    _progress->setHeight(share == 1 ? _fullHeight : _fullHeight / 5 + _fullHeight / 25 * 16 * share);
}

void HeroDestinyView::showSkills() {
    _skillList->setItems(_skills, [this](Widget& row, const HeroVo::DestinySkill& entry) {
        const HeroSkillVo skill(entry.skillId);
        const bool isOpen = isUnlocked(entry);
        PropSkill::createHead(row.find("wt_skill"), entry.skillId, {.showTips = false});
        row.find<Label>("lab_state")
            ->setText(isOpen ? lang(kSkillUnlocked, skill.getName())
                             : lang(kSkillLocked, skill.getName(), _hero->getDestinyLv(), entry.lv));
        row.find("img_bg")->setAlpha(isOpen ? 1 : 0.5);
        row.find<RichLabel>("rlab_desc")
            ->setText(fmt::format("<font color={}>{}</font>", isOpen ? "#f0e6d1" : "#b5996c",
                                  ChatUtil::forDarkGround(skill.getDes())));
    });
}

// A node counts as lit when it carries kNodeEffect; no flag is kept beside that.
bool HeroDestinyView::hasDarkNode() const {
    for (std::size_t index = 0; index < std::min(_nodes.size(), _skills.size()); ++index)
        if (isUnlocked(_skills[index]) && !Game().UIEffect.findSpine(*_nodes[index], kNodeEffect)) return true;
    return false;
}

// Nodes that are already lit are passed over, so repeated calls don't stack effects. After an
// upgrade the flourish is kept for the skill whose level was just reached; others that are still
// dark light up quietly. When the flourish ends, the node goes back to its loop and the ball gets
// its turn.
void HeroDestinyView::lightNodes(bool isUpgrade) {
    for (std::size_t index = 0; index < std::min(_nodes.size(), _skills.size()); ++index) {
        Widget& node = *_nodes[index];
        const HeroVo::DestinySkill& skill = _skills[index];
        if (!isUnlocked(skill) || Game().UIEffect.findSpine(node, kNodeEffect)) continue;
        const Ref<SpineAnimationRo> light =
            Game().UIEffect.addSpineRo(node, kNodeEffect, {.action = Motion::action_2, .loop = true})->animation;
        if (!isUpgrade || skill.lv != _hero->getDestinyLv()) continue;
        // The animation is captured by reference and not as a Ref, so the handler it stores holds
        // no Ref to the animation itself.
        playOnce(light, Motion::action_1, whileAlive([this, &light = *light] {
                     playForEver(refOf(light));
                     lightBall(true);
                 }));
    }
}

void HeroDestinyView::lightBall(bool isUpgrade) {
    // The ball belongs to the last skill in the list and lights at exactly that skill's level.
    if (_skills.empty() || _skills.back().lv != _hero->getDestinyLv()) return;
    const Ref<SpineAnimationRo> light =
        Game().UIEffect.addSpineRo(*_ball, kBallEffect, {.action = Motion::action_2, .loop = true})->animation;
    if (isUpgrade) playOnce(light, Motion::action, whileAlive([&light = *light] { playForEver(refOf(light)); }));
}
