/*
 * Three views about a hero's growth: one offers the next step and takes payment, and two show what
 * a new step or star has brought. Each builds a Stage before and a Stage after and lets the
 * helpers calculate both sides, so no earlier values have to be kept. The offer counts forward
 * from the present hero, the results count back from it. Both result views leave their follow-up
 * to the next frame after they are deactivated.
 */
#include "package/hero/detail/view/HeroGrowthViews.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/UIUtil.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/common/AttrTexts.h"
#include "package/common/GrowthRows.h"
#include "package/common/Holdings.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/HeroParts.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLevelCap{12756};

constexpr std::string_view kFightIcon = "ui/hero/fight.png";

// Also the order in which the attribute rows appear.
constexpr std::array kAttrs{ATTR::HP, ATTR::ATK, ATTR::DEF, ATTR::SPEED};

/// A hero's growth at one moment.
struct Stage {
    int tid = 0, star = 0, step = 0, level = 0;
};

Stage stageOf(const HeroVo& hero) {
    return {hero.getTid(), hero.getStar(), hero.getStep(), hero.getLevel()};
}

// Fight is calculated from the four numbers of a Stage alone, so it need not equal a total that
// counts equipment.
GrowthValue fightGrowth(const Stage& before, const Stage& after) {
    const auto fight = [](const Stage& at) { return HeroCalculate::calFighty2(at.tid, at.star, at.step, at.level); };
    return {toText(fight(before)), toText(fight(after)), std::string(kFightIcon)};
}

// The old cap stands inside a sentence, the new one is a bare number.
GrowthValue capGrowth(const Stage& before, const Stage& after) {
    return {lang(kLevelCap, HeroCalculate::calMaxLevelByStarAndStep(before.star, before.step)),
            toText(HeroCalculate::calMaxLevelByStarAndStep(after.star, after.step))};
}

std::vector<GrowthValue> attrGrowth(const Stage& before, const Stage& after) {
    const auto value = [](int attr, const Stage& at) {
        return HeroCalculate::getAttrStr(attr, HeroCalculate::calBaseAttr(attr, at.tid, at.star, at.step, at.level));
    };
    return mapped(kAttrs, [&](int attr) {
        return GrowthValue{fmt::format("{}: {}", getAttrName(attr), value(attr, before)), value(attr, after)};
    });
}

}  // namespace

void HeroUpStepTipsView::bindAllEvents() {
    // Whatever is short, the sources are those of the step stone.
    _cost = CostSlot::create(
        find("wt_cost"), {.onShort = detached([](const ItemCount&) { openSourcesOf({HeroCalculate::kStepStoneTid}); }),
                          .onTap = detached(&openTipsOf)});
    onClick("btn_choose", &HeroUpStepTipsView::onChoose);
}

// Closes at once if the hero cannot be found. Otherwise it shows the price of the next step, the
// gains and the skill that comes with it.
void HeroUpStepTipsView::active(const HeroId& heroId) {
    _heroId = heroId;
    const Ref<HeroVo> hero = findHero(heroId);
    if (!hero) return close();
    // The price is looked up by the present step, the one being left. getOr covers a cost table
    // with no entry for coins or stones.
    const HeroCalculate::Cost cost = HeroCalculate::calUpStepRes(hero->getStep());
    _cost->show({{Holdings::kCoinTid, getOr(cost, Holdings::kCoinTid)},
                 {HeroCalculate::kStepStoneTid, getOr(cost, HeroCalculate::kStepStoneTid)}});
    UIUtil::setRedDocVisible(find("btn_choose"), _cost->isHeld());

    const Stage before = stageOf(*hero);
    // Only the step differs, so each gain shown comes from the step alone: from step 2 the rows
    // compare 2 with 3 at the same star and level.
    Stage after = before;
    ++after.step;
    std::vector<GrowthValue> gains = attrGrowth(before, after);
    gains.insert(gains.begin(), capGrowth(before, after));
    showGrowth(find("wt_gains"), gains);
    showNewSkill(*hero);
}

void HeroUpStepTipsView::showNewSkill(const HeroVo& hero) {
    // Asks for the step after the present one, since the upgrade has not happened yet. An id of 0
    // means that it unlocks no skill; the container then goes to state 1 and the rest is skipped.
    const int skillId = hero.getCfgSkillByIndex(HeroCalculate::getNewSkillUnlockIndex(hero.getStep() + 1));
    find<StateContainer>("sc_skill")->setState(skillId == 0 ? 1 : 0);
    if (skillId == 0) return;
    PropSkill::createHead(find("wt_icon"), skillId, {.showLv = true});
    find<Label>("lab_skill")->setText(ConfigManager::getHeroSkillConfig(skillId)->name);
}

void HeroUpStepTipsView::onChoose() {
    // If the payment does not go through, no request is sent and the view stays open.
    if (!_cost->pay()) return;
    HeroDetailController::get().CSHeroStepUpgrade(_heroId);
    close();
}

void HeroUpStepResultView::active(const HeroId& heroId) {
    _hero = findHero(heroId);
    if (!_hero) return close();
    _title = addUITitleEffect(*find("wt_title"), "E10010_QM");
    PropHero::createHead(find("wt_hero"), *_hero);
    showHeroSteps(*getRoot(), *_hero);

    // The upgrade is already in the hero, so the present values are the after side and the step
    // before is worked out. At step 0 both sides are equal instead of the step going negative.
    const Stage after = stageOf(*_hero);
    Stage before = after;
    before.step = std::max(before.step - 1, 0);
    showGrowth(find("wt_gains"),
               addRange(std::vector{fightGrowth(before, after), capGrowth(before, after)}, attrGrowth(before, after)));
}

void HeroUpStepResultView::deactive() {
    removeTitleEffect(_title);
    if (!_hero) return;
    // The hero is moved into the callback, which keeps it alive until the next frame and leaves
    // _hero null, so a second deactive() announces nothing. Whether the step brought a skill is
    // settled only when the callback runs, and no view opens if the connection has gone by then.
    const auto announce = [hero = std::exchange(_hero, nullptr)] {
        const auto skill = hero->getSkillByIndex(HeroCalculate::getNewSkillUnlockIndex(hero->getStep()));
        if (skill && LoginController::get().getModel().getIsConnected())
            Game().UI.openUI(UI::HeroUnlockSkillTipsView, skill->getId());
    };
    TimerManager::get().delayToNextFrame(detached(announce));
}

void HeroUpStarResultView::active(const HeroId& heroId) {
    const Ref<HeroVo> hero = findHero(heroId);
    if (!hero) return close();
    _title = addUITitleEffect(*find("wt_title"), "E10009_QM");

    const Stage after = stageOf(*hero);
    Stage before = after;
    // The star before is at least 1, which also keeps the bounds of the clamp below in order.
    before.star = std::max(before.star - 1, 1);
    // The step may not exceed the star: a hero now at star 5, step 5 is compared with star 4, step
    // 4.
    before.step = std::clamp(before.step, 0, before.star);
    // The former head is built from the hero's tid with the earlier star, as no hero object with
    // that star exists here; the fashion is passed so that both heads look alike.
    PropHero::createHead(find("wt_1"), hero->getTid(),
                         {.star = before.star, .lv = before.level, .fashionId = hero->getFashionId()});
    PropHero::createHead(find("wt_2"), *hero);
    std::vector<GrowthValue> gains = attrGrowth(before, after);
    gains.insert(gains.begin(), fightGrowth(before, after));
    showGrowth(find("wt_gains"), gains);
    showSkills(hero);
}

// Finds the new skills by building a second hero one star lower and keeping those whose ids it
// lacks. Star, step and equipment are set before initDataByTid(), so that they are in place when
// its data is built.
void HeroUpStarResultView::showSkills(const Ref<HeroVo>& hero) {
    const auto former = make<HeroVo>();
    former->setStar(hero->getStar() - 1);
    former->setStep(hero->getStep());
    // With the same equipment, whose exclusive levels raise skills too.
    former->getLoadout().equipList = hero->getLoadout().equipList;
    former->initDataByTid(hero->getTid());
    // A raised skill has an id of its own.
    const auto gained = filtered(hero->getSkillList(),
                                 [&](const Ref<HeroSkillVo>& skill) { return !former->getSkillById(skill->getId()); });
    find("lab_emptytips")->setVisible(gained.empty());
    // The hero is captured by value, because the list may fill cells after this method has
    // returned.
    find<List>("lv_skills")->setItems(gained, [hero](Widget& cell, const Ref<HeroSkillVo>& skill) {
        fillHeroSkill(cell, hero, skill);
    });
}

void HeroUpStarResultView::deactive() {
    removeTitleEffect(_title);
    // The offer waits for the next frame, so it does not start while this view is still being
    // deactivated.
    TimerManager::get().delayToNextFrame(detached([] { ActivityTimeGiftController::get().offerStarGift(); }));
}
