/*
 * Fills the named widgets of a hero's card from the hero's data. The functions keep no state: they
 * find children by name, so the layout passed in must hold the names used here. The two lists let
 * the layout decide how many entries can show, and hide the cells that have none.
 */
#include "package/hero/detail/view/HeroParts.h"

#include "base/Ranges.h"
#include "package/common/AttrRows.h"
#include "package/common/KnownKeys.h"
#include "package/fashion/FashionController.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/Label.h"
#include "platform/qx/StarBar.h"

void showHeroSteps(const Widget& panel, const HeroVo& hero) {
    // The range is set before the value, so the value is not set against the range of a hero shown
    // earlier.
    const auto steps = panel.find<StarBar>("spb_step");
    steps->setMaxValue(hero.getMaxStep());
    steps->setValue(hero.getStep());
}

void showHeroHeader(const Widget& header, const HeroVo& hero, Amount fight,
                    const std::function<std::string(int attr)>& valueText) {
    PropHero::createHead(header.find("wt_head"), hero);
    header.find<Label>("wt_who.lab_name")->setText(hero.getName());
    header.find<Label>("blab_fight")->setText(fight);
    showHeroSteps(header, hero);
    // The slots carry types only. Their text comes from valueText, so the caller decides which
    // numbers appear.
    showAttrSlots(*header.find("wt_attrs"), {{ATTR::ATK}, {ATTR::HP}, {ATTR::DEF}, {ATTR::SPEED}},
                  [&](const AttrValue& attr) { return valueText(attr.type); });
}

void fillHeroSkill(Widget& cell, const Ref<HeroVo>& hero, const Ref<HeroSkillVo>& skill) {
    // The checks for unlocking and awakening go by the skill's position in the hero, which is
    // looked up by id.
    const int id = skill->getId(), position = hero->getSkillIndexById(id);
    const Callback<> openTips = detached([id, hero] { HeroController::get().openHeroSkillTipsView(id, hero); });
    PropSkill::createHead(cell.find("wt_icon"), id, {.showLv = true, .onTap = openTips})
        .setGrayEnabled(!hero->isSkillUnlock(position));
    cell.find<Label>("lab_skill")->setText(skill->getName());
    cell.find("img_jx")->setVisible(
        FashionController::get().getIsAwaken(hero->getSkillFashionId(), hero->getSkillFashionLv(), position));
}

void showHeroSkills(const Widget& section, const Ref<HeroVo>& hero) {
    const std::vector<Ref<Widget>> cells = section.findNumbered("wt_skill");
    for (std::size_t index = 0; index < cells.size(); ++index) {
        // Past the end of the list this is null: with four cells and three skills, the fourth cell
        // is hidden.
        const Ref<HeroSkillVo>* skill = tryAt(hero->getSkillList(), index);
        cells[index]->setVisible(skill != nullptr);
        if (skill) fillHeroSkill(*cells[index], hero, *skill);
    }
}

void showHeroTalents(const Widget& section, const HeroVo& hero) {
    constexpr int kTalentSlots = 7;
    std::vector<int> talents;
    // Collecting first closes the gaps: talents in slots 1 and 3 land in the first two cells.
    for (int slot = 1; slot <= kTalentSlots; ++slot)
        if (const int talent = hero.getTalentId(slot); isKnownSkill(talent)) talents.push_back(talent);
    section.find("lab_empty_talent")->setVisible(talents.empty());
    const std::vector<Ref<Widget>> slots = section.findNumbered("wt_talent");
    for (std::size_t index = 0; index < slots.size(); ++index) {
        const int* talent = tryAt(talents, index);
        slots[index]->setVisible(talent != nullptr);
        if (talent) PropSkill::createHead(slots[index], *talent);
    }
}
