/*
 * Holds two popups about the exclusive level of one of a hero's slots. The first reports a change:
 * it shows either the unlocked or the raised layout, plays an effect, and then sends a light from
 * the popup to that slot on the exclusive screen beneath. The second lists the skill levels that
 * lie beyond growth and marks the current one. In both, the same index picks the equipment and the
 * skill.
 */
#include "package/hero/detail/view/HeroExclusivePopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/chat/ChatUtil.h"
#include "package/common/AttrTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/view/HeroExclusiveView.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "platform/engine/Action.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kLevel{925}, kLevelWord{17516}, kExclusiveLevel{937};
/// Growth takes a skill this far; exclusive levels raise it beyond.
constexpr int kTopLevelOfGrowth = 3;
constexpr double kLightSeconds = 0.5;

void showTitle(Widget& title, const std::string& effect) {
    Game().UIEffect.addSpineRo(title, effect);
}

// Puts all attributes on one line, each as its name and value, with a wider gap between attributes
// than within one.
std::string attrLine(const AttrValues& attrs) {
    return join(mapped(attrs,
                       [](const AttrValue& attr) {
                           return fmt::format("{}    {}", getAttrName(attr.type),
                                              HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value)));
                       }),
                "       ");
}

}  // namespace

// Closes at once without the equipment or the skill; showUnlocked and showRaised rely on this and
// use the skill unchecked. Level 0 or below takes the unlocked layout, 1 and up the raised one.
void HeroExclusiveGradeupView::active(const HeroExclusiveGradeupArgs& args) {
    _slot = args.pos;
    const Ref<HeroVo> hero = findHero(args.heroId);
    const Ref<HeroEquipVo> equip = hero ? hero->getEquip(args.pos) : nullptr;
    if (!equip || !hero->getSkillByIndex(args.pos)) return close();
    const int level = equip->getExclusiveLv();
    find("wt_unLockNode")->setVisible(level <= 0);
    find("wt_lvupNode")->setVisible(level > 0);
    level > 0 ? showRaised(*hero, level) : showUnlocked(*hero);
    // Restacked last, when the chosen node has its texts.
    find(level > 0 ? "wt_lvupNode" : "wt_unLockNode")->restack(Fit::Ancestors);
}

void HeroExclusiveGradeupView::showUnlocked(const HeroVo& hero) {
    const Ref<HeroSkillVo> skill = hero.getSkillByIndex(_slot);
    const Ref<Widget> node = find("wt_skillNode3");
    showTitle(*find("wt_title"), "E10038_QM");
    find("wt_unLockNode")->find<Label>("lab_name")->setText(skill->getName());
    PropSkill::createHead(node, skill->getId(), {.showTips = false});
    find<Label>("lab_attrNode")->setText(attrLine(ConfigManager::getExclusiveActivateCfg(_slot)->attr_list));
    Game().UIEffect.addSpineRo(*node, "E24170_QM", {.loop = true})->setZOrder(-1);
    // Effect and light both start at the skill here, while showRaised plays the effect on the
    // equipment and sends the light from the skill icon.
    playOn(*node, node);
}

void HeroExclusiveGradeupView::showRaised(const HeroVo& hero, int level) {
    const Ref<HeroSkillVo> skill = hero.getSkillByIndex(_slot);
    const Ref<Widget> node = find("wt_equipNode"), icon = find("img_skillIcon");
    showTitle(*find("wt_title"), "E10039_QM");
    find<Label>("lab_exclusiveLv")->setText(lang(kLevel, level));
    // A tid of 0 means there is no item to draw.
    if (const int tid = hero.getEquipTid(_slot); tid != 0)
        PropItem::createItem(node, ItemCount{tid, 1}, {.isShowTips = false, .fit = true});
    PropSkill::createHead(icon, skill->getId(), {.showTips = false, .showLv = true});
    const std::string gain = fmt::format(" {} +{}", lang(kLevelWord), level);
    find<RichLabel>("lab_skillName")->setText(skill->getName() + ColorUtil::getColorTxt(gain, ColorUtil::STR_GREEN));
    find<RichLabel>("rlab_skillInfo")->setText(ChatUtil::forDarkGround(skill->getDes()));
    playOn(*node, icon);
}

// After one run the effect is hidden, and the light leaves only if the popup is still active by
// then.
void HeroExclusiveGradeupView::playOn(Widget& node, const Ref<Widget>& lightFrom) {
    const Ref<SpineWidget> effect = Game().UIEffect.addSpineRo(node, "E10037_QM");
    effect->animation->registerOneLoopCompleteHandler(whileAlive([this, &effect = *effect, lightFrom] {
        effect.setVisible(false);
        if (isActive()) sendLight(lightFrom);
    }));
}

// Without an open exclusive screen there is no target and nothing flies.
void HeroExclusiveGradeupView::sendLight(const Ref<Widget>& from) {
    const Ref<HeroExclusiveView> screen = Game().UI.getOpenUI(UI::HeroExclusiveView);
    if (!screen) return;
    const Ref<Widget> light = getRoot()->createChild("wt_light");
    // moveTo works with positions inside the parent, but the slot's place is known on the screen.
    // The light is therefore put on the target first to read its local position as the goal, and
    // only then moved to its start.
    light->setScreenPosition(screen->getEquipNodePos(_slot));
    const Vec2 goal = light->getPosition();
    light->setScreenPosition(from->getScreenRect().center());
    Game().UIEffect.addSpineRo(*light, "E10034_QM", {.loop = true});
    // On arrival, after half a second, the travelling effect gives way to the one for the impact.
    light->runAction(act::sequence(act::moveTo(kLightSeconds, goal), act::call(light->whileAlive([&light = *light] {
                                       Game().UIEffect.removeSpine(light, "E10034_QM");
                                       Game().UIEffect.addSpineRo(light, "E10035_QM");
                                   }))));
}

void ExclusivePreview::active(const ExclusivePreviewArgs& args) {
    std::vector<int> skills;
    // Follows the chain of next skills until it ends with 0; the check for a known id stops a
    // chain that leads back into itself.
    for (int id = args.hero->getCfgSkillByIndex(args.pos); id != 0 && !contains(skills, id);
         id = HeroSkillVo(id).getNextSkillId())
        skills.push_back(id);
    // The lower levels are dropped only now, because the walk has to pass through them to reach
    // the higher ones.
    std::erase_if(skills, [](int id) { return HeroSkillVo(id).getLevel() <= kTopLevelOfGrowth; });

    const Ref<HeroEquipVo> equip = args.hero->getEquip(args.pos);
    // Without equipment this is 0, which matches no row, as rows count from 1.
    const int current = equip ? equip->getValidExclusiveLv() : 0;
    find<ListBox>("pgv_skillList")
        ->setItems(
            skills,
            [current](Widget& row, int skillId, int index) {
                const HeroSkillVo skill(skillId);
                // The row's place is its exclusive level. If the chain runs from level 1 to 6,
                // levels 4, 5 and 6 remain and become 1, 2 and 3; a current level of 2 marks the
                // row of skill level 5.
                row.find<Label>("lab_equipLv")->setText(lang(kExclusiveLevel, Common::getRomanNum(index + 1)));
                row.find("wt_curLv")->setVisible(index + 1 == current);
                row.find<Label>("lab_name")->setText(skill.getName());
                row.find<RichLabel>("rlab_desc")->setText(skill.getDes());
                PropSkill::createHead(row.find("wt_icon"), skillId, {.showTips = false});
            },
            ScrollPosition::Reset);
}
