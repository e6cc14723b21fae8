/*
 * Shows a hero's level, attributes and skills, and drives the button that raises it. redraw works
 * out the cap, the cost and the button's state from the current hero, then lets the material view
 * overwrite parts of the result. A tap and the repeating timer of a held button both end in
 * onUpLevel, which calculates afresh instead of relying on the last redraw. getLevelUps serves
 * both sides, so the number on the button and the number requested follow the same rule.
 */
#include "package/hero/detail/view/HeroLevelPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/HeroParts.h"
#include "package/swornhall/SwornHallController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLevelUp{12757}, kStepUp{12758}, kLevelsUp{58087}, kIsMaterial{58085}, kMaterialJob{58086};

constexpr int kHeroExpTid = 22;
/// Below this level, one press raises several levels.
constexpr int kSingleLevelsFrom = 60, kLevelsAtOnce = 5;
constexpr double kHoldInterval = 0.8;

constexpr std::array kAttrs{ATTR::ATK, ATTR::HP, ATTR::DEF, ATTR::SPEED};

// Gives how many levels one press can buy, and their cost. At level 58 with a cap of 60, at most 2
// are tried; at 59 with a cap of 100, up to 5, even across the limit of 60; from 60 on, one. The
// level must be below the cap, or the difference is no longer positive, so callers test that
// first.
HeroCalculate::LevelUps getLevelUps(int level, int maxLevel) {
    const int most = level < kSingleLevelsFrom ? std::min(kLevelsAtOnce, maxLevel - level) : 1;
    return HeroCalculate::calUpLvEnoughResMax(level, most);
}

// The order is relied on: onUpLevel reads experience from the first entry and coins from the
// second.
ItemCounts asCost(const HeroCalculate::Cost& cost) {
    return {{kHeroExpTid, getOr(cost, kHeroExpTid)}, {Holdings::kCoinTid, getOr(cost, Holdings::kCoinTid)}};
}

}  // namespace

void HeroLevelPage::setUp() {
    _cost =
        CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf),
                                           .text = [](Amount, Amount needed) { return Common::getMoneyUnit(needed); },
                                           .isLive = false});
    onClick(_upLevel, [this] { onUpLevel(); });
    // A held button goes on; letting go of it counts as one more tap.
    _upLevel->setEventHandler(WidgetEvent::TouchBegan, whileAlive([this] { addLongTouchUpLvTimer(); }));
    for (const WidgetEvent end : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        _upLevel->setEventHandler(end, whileAlive([this] { removeLongTouchUpLvTimer(); }));

    onClick(find("lab_swornBreaklv"), [] {
        SwornHallController::get().openSwornView();
        Game().UI.closeUI(UI::HeroView);
    });
    onClick(find("btn_tips"), [this] {
        if (shown().isTemplate) return HeroController::get().openHeroAttrTipsView(hero()->getTid(), hero()->getStar());
        HeroDetailController::get().CSGetHeroAttr(hero()->getId());
    });
}

void HeroLevelPage::redraw() {
    const JOB job = hero()->getJob();
    _job->setText(HeroDefine::JOB_NAME(job));
    find<Label>("lab_jobDesc")->setText(HeroDefine::JOB_NAME_DESC(job));
    find("img_job")->setPicture(HeroDefine::JOB_PIC(job));
    find("lab_swornNotice")->setVisible(hero()->isInSwornList() || shown().isSwornPreview);
    find("lab_skillNotice")->setVisible(!shown().isDemo());

    showHeroSteps(*getRoot(), *hero());

    refreshLevel();
    refreshAttrs();
    refreshButton();
    _skills->setItems(hero()->getSkillList(),
                      [this](Widget& cell, const Ref<HeroSkillVo>& skill) { fillHeroSkill(cell, hero(), skill); });
    // Must follow the other refreshes, because it overwrites the texts, the button and the cost
    // that they have just set.
    refreshOnlyDogView();
    getRoot()->restack();
}

// True only for a real hero that has the sworn hall's flag, with the hall open, and whose level
// has reached the cap of its highest star. A template never qualifies.
bool HeroLevelPage::breaksSwornLevel() const {
    return !shown().isTemplate && hero()->isBreakSwornLv() && FuncOpenController::get().isFuncOpen(Func_ID_SwronHall) &&
           hero()->getLevel() >= HeroCalculate::calMaxLevelByStarAndStep(hero()->getMaxStar());
}

int HeroLevelPage::getMaxLevel() const {
    // Beyond the normal cap the current level serves as the maximum, so such a hero counts as
    // capped and the button offers no more levels.
    return breaksSwornLevel() ? hero()->getLevel() : hero()->getMaxLevel();
}

void HeroLevelPage::refreshLevel() {
    const bool isBroken = breaksSwornLevel();
    find("lab_swornBreaklv")->setVisible(isBroken);
    // A hero beyond its cap shows the bare level; others show it against the cap, as in "58/60".
    _level->setText(isBroken ? toText(hero()->getLevel())
                             : fmt::format("{}/{}", hero()->getLevel(), hero()->getMaxLevel()));
}

void HeroLevelPage::refreshAttrs() {
    const HeroVo& shownHero = *hero();
    // A template is calculated from type, star, step and level alone, and a real hero from its
    // whole state.
    const AttrMap totals = shown().isTemplate
                               ? HeroCalculate::calBaseAttrList(kAttrs, shownHero.getTid(), shownHero.getStar(),
                                                                shownHero.getStep(), shownHero.getLevel())
                               : HeroCalculate::calHeroAttrList(shownHero);
    for (int index = 0; const Ref<Widget>& row : getRoot()->findNumbered("wt_attr")) {
        // Rows are matched by order: the first shows attack, the second health, then defence and
        // speed.
        const int attr = at(kAttrs, index++);
        showAttrRow(*row, attr, HeroCalculate::getAttrStr(attr, totals[attr]));
    }
}

void HeroLevelPage::refreshButton() {
    const int level = hero()->getLevel(), maxLevel = getMaxLevel(), step = hero()->getStep();
    const bool isAtCap = level >= maxLevel;
    find<StateContainer>("sc_level")->setState(isAtCap ? 0 : 1);
    if (isAtCap) {
        _canLvUP = false;
        const bool canStep = step < hero()->getMaxStep();
        // At the cap the button turns into the step-up while steps remain; after the last one it
        // goes back to the level title, disabled. The dot may be asked for even then, but
        // setButton drops it from a disabled button.
        return setButton(lang(canStep ? kStepUp : kLevelUp), canStep, HeroCalculate::calUpStepResIsEnough(step));
    }
    const auto [count, cost] = getLevelUps(level, maxLevel);
    _canLvUP = count > 0;
    // If not even one level is affordable, the cost of the next single level is shown, so the
    // player sees what is needed.
    _cost->show(asCost(_canLvUP ? cost : HeroCalculate::calUpLvRes(level)));
    setButton(_canLvUP ? lang(kLevelsUp, count) : lang(kLevelUp), true, _canLvUP);
}

void HeroLevelPage::setButton(const std::string& title, bool enabled, bool hasDot) {
    // Membership in the sworn list overrides what the caller asks for: the button is grey and has
    // no dot.
    const bool isUsable = enabled && !hero()->isInSwornList();
    _upLevel->setText(title);
    _upLevel->setEnabled(isUsable);
    _upLevel->setGray(!isUsable);
    UIUtil::setRedDocVisible(_upLevel, isUsable && hasDot);
}

void HeroLevelPage::refreshOnlyDogView() {
    const bool isMaterial = shown().isMaterial();
    find("img2")->setVisible(!isMaterial);
    find("lab_special")->setVisible(isMaterial);
    find("btn_tips")->setVisible(!isMaterial);
    if (!isMaterial) return;

    // Material cannot be raised, so the button only names the state, and the level, attributes and
    // costs below all read 1.
    setButton(lang(kIsMaterial), false, false);
    _job->setText(lang(kMaterialJob));
    find<Label>("lab_jobDesc")->setText("");
    _level->setText("1");
    for (const Ref<Widget>& row : getRoot()->findNumbered("wt_attr")) row->find<Label>("lab_value")->setText("1");
    find<StateContainer>("sc_level")->setState(1);
    _cost->show({{kHeroExpTid, 1}, {Holdings::kCoinTid, 1}});
}

bool HeroLevelPage::onUpLevel() {
    const int level = hero()->getLevel(), maxLevel = getMaxLevel();
    if (level >= maxLevel) {
        // Opens the question about the step-up instead of sending anything, so the result is false
        // and a running hold ends.
        if (hero()->getStep() < hero()->getMaxStep()) Game().UI.openUI(UI::HeroUpStepTipsView, hero()->getId());
        return false;
    }
    if (const int count = getLevelUps(level, maxLevel).count; count > 0) {
        HeroDetailController::get().CSHeroLvlUpgrade(hero()->getId(), count);
        return true;
    }
    const ItemCounts cost = asCost(HeroCalculate::calUpLvRes(level));
    // Names the resource that is short, experience first: with 80 held of 100 needed it opens the
    // sources of experience, even if coins are short too. Otherwise the coins must be what is
    // missing.
    openSourcesOf(Holdings::count(kHeroExpTid) < cost[0].num ? cost[0] : cost[1]);
    return false;
}

void HeroLevelPage::addLongTouchUpLvTimer() {
    // A second touch without a release in between would otherwise overwrite the id and leave the
    // first timer running with no way to stop it.
    removeLongTouchUpLvTimer();
    const auto raise = [this] {
        // The hold ends as soon as no request goes out. Without this, a hold at the cap would open
        // the step-up view again at each interval.
        if (!onUpLevel()) removeLongTouchUpLvTimer();
    };
    _upLvTimer = TimerManager::get().addTimer(whileAlive(raise), kHoldInterval);
}

void HeroLevelPage::removeLongTouchUpLvTimer() {
    // The id is reset to 0, meaning no timer, in the same step. Repeated calls are expected:
    // starting a hold, releasing the button and deactivating the page all come here, often with
    // nothing running.
    TimerManager::get().removeTimer(std::exchange(_upLvTimer, 0));
}
