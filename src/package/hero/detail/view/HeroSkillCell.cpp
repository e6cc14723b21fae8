/*
 * Fills one skill cell from a hero and one of his skills. The skill's position in the hero, found
 * by its id, answers both whether it is unlocked and whether it is awakened.
 */
#include "package/hero/detail/view/HeroSkillCell.h"

#include "package/fashion/FashionController.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/Label.h"

void fillHeroSkill(Widget& cell, const Ref<HeroVo>& hero, const Ref<HeroSkillVo>& skill) {
    const int id = skill->getId(), position = hero->getSkillIndexById(id);
    // The tap comes after this call has returned, so it holds its own id and hero.
    const Callback<> openTips = detached([id, hero] { HeroController::get().openHeroSkillTipsView(id, hero); });
    PropSkill::createHead(cell.find("wt_icon"), id, {.showLv = true, .onTap = openTips})
        .setGrayEnabled(!hero->isSkillUnlock(position));
    cell.find<Label>("lab_skill")->setText(skill->getName());
    cell.find("img_jx")->setVisible(
        FashionController::get().getIsAwaken(hero->getSkillFashionId(), hero->getSkillFashionLv(), position));
}
