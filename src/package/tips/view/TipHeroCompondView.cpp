/*
 * Shows what a hero template becomes when fully grown. active builds a temporary HeroVo that
 * belongs to no roster and keeps it in _heroVo; the head, power, attributes, skills and both click
 * handlers then read from it. It must therefore be built before anything else is filled in.
 */
#include "package/tips/view/TipHeroCompondView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropSkill.h"

namespace {

// The order matters: the template supplies the initial star used when none is given, and the top
// step and level are asked for only after the star is set, as they belong to that star. The skills
// are rebuilt last, from the finished hero.
Ref<HeroVo> makeFullyGrown(int tid, std::optional<int> star) {
    const auto hero = make<HeroVo>();
    hero->initDataByTid(tid);
    hero->setStar(star.value_or(hero->getInitStar()));
    hero->setStep(hero->getMaxStep());
    hero->setLevel(hero->getMaxLevel());
    hero->resetSkillList();
    return hero;
}

}  // namespace

void TipHeroCompondView::bindAllEvents() {
    onClick("btn_attrDetail",
            [this] { HeroController::get().openHeroAttrTipsView(_heroVo->getTid(), _heroVo->getStar()); });
    onClick("img_shareAppraise", [this] {
        HeroDetailController::get().CSGetHeroComment(_heroVo->getTid(), _heroVo->getStar(), _heroVo->getLevel());
    });
}

void TipHeroCompondView::active(const HeroCompondArgs& args) {
    _heroVo = makeFullyGrown(args.tid, args.star);
    PropHero::createHead(find("wt_head"), args.tid, {.star = _heroVo->getStar()});
    find<Label>("lab_heroName")->setText(_heroVo->getName());
    find<Label>("blab_power")->setText(_heroVo->getFight());
    find<List>("pgv_advList")->setItemCount(_heroVo->getStep());
    showAttrs();
    showSkills();
}

void TipHeroCompondView::showAttrs() {
    const HeroVo& hero = *_heroVo;
    // The values come from the base formula for this template, star, step and level.
    showAttrSlots(*find("wt_attrs"), {{ATTR::ATK}, {ATTR::DEF}, {ATTR::HP}, {ATTR::SPEED}}, [&](const AttrValue& attr) {
        return HeroCalculate::getAttrStr(attr.type, HeroCalculate::calBaseAttr(attr.type, hero.getTid(), hero.getStar(),
                                                                               hero.getStep(), hero.getLevel()));
    });
}

void TipHeroCompondView::showSkills() {
    const auto fill = [this](Widget& row, const Ref<HeroSkillVo>& skill, int index) {
        PropSkill icon = PropSkill::createHead(row.find("wt_skill"), skill->getId(), {.showLv = true});
        // Rows count from 0 and isSkillUnlock from 1, so row 0 asks about skill 1. Locked skills
        // stay in the list, greyed.
        icon.setGrayEnabled(!_heroVo->isSkillUnlock(index + 1));
    };
    find<List>("pgv_skillList")->setItems(_heroVo->getSkillList(), fill, ScrollPosition::Reset);
}
