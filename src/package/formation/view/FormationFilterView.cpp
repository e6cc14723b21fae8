/*
 * Lets the player narrow the hero list by camp or by job and marks whether the draft meets the
 * conditions in `_args`. Opening runs the base `active()`, which stores the arguments and then
 * calls `initFilter()`; each later filter change goes through `refreshPanel()`, and
 * `getHeroList()` reads the two chosen values. The one-key fill hands the conditions to
 * `TeamRules`, and the same conditions are tested again for the text colours and before a fight.
 */
#include "package/formation/view/FormationFilterView.h"

#include "core/mvc/ViewKit.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamRules.h"
#include "package/hero/Roster.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kByCamp{605302}, kByJob{605303}, kHint{11115};
constexpr Color kJourneyUnmet = Color::hex(0xd33225);

/// In bag order, without material and the lord's own hero.
HeroList getEligibleHeroes() {
    // The erase and the sort work on this local list, so the roster keeps its own; the `HeroVo`
    // objects are shared.
    HeroList heroes = roster().getHeroList();
    std::erase_if(heroes, [](const Ref<HeroVo>& hero) { return hero->getTid() == HeroDefine::KING_HERO_TID; });
    roster().sortFuncInHeroBag(heroes);
    return heroes;
}

}  // namespace

void FormationFilterView::bindAllEvents() {
    FormationView::bindAllEvents();
    onClick("btn_category", [this] {
        if (!checkJzFightState()) _categoryPanel->setVisible(!_categoryPanel->isVisible());
    });
    onClick("btn_camp", [this] { chooseCategory(Category::Camp); });
    onClick("btn_job", [this] { chooseCategory(Category::Job); });
    // `JOB::None` goes in front of the real jobs so that the button that clears the job filter is
    // bound too.
    for (const JOB job : addRange(std::vector{JOB::None}, HeroDefine::kJobs))
        onClick(getJobButton(job), [this, job] { onClickJob(job); });
}

// The base call comes last and is what fills `_args`, so the lines before it must read the
// parameter `args`.
void FormationFilterView::active(const FormationArgs& args) {
    _selectMaxNum = FormationDefine::kFieldSize + (getModel().isOpenAlternate() ? 1 : 0);
    _categoryPanel->setVisible(false);
    find("btn_category")->setVisible(true);
    _hint->setText(args.conditionStr.empty() ? lang(kHint) : args.conditionStr);
    FormationView::active(args);
}

Ref<Widget> FormationFilterView::getJobButton(JOB job) const {
    // `JOB::None` uses `img1` and a real job its own number, so a job of value 3 uses `img3`. The
    // value 1 must stay free among the real jobs.
    return _jobButtons->getChild(fmt::format("img{}", job == JOB::None ? 1 : static_cast<int>(job)));
}

// `_chooseCamp` is not reset here because `deactive()` has already put it back to `CAMP::Any`. An
// exclusive condition on a journey presets the matching filter, with the condition's value cast to
// a camp or a job.
void FormationFilterView::initFilter() {
    _curCategory = Category::Camp;
    _chooseJob = JOB::None;
    if (isJourney() && checkJzFightState()) {
        if (_args.conditionData->isOnCamp()) {
            _chooseCamp = CAMP{_args.conditionData->value};
        } else {
            _curCategory = Category::Job;
            _chooseJob = JOB{_args.conditionData->value};
        }
    }
    refreshPanel();
}

// Both filters are cleared, so a camp chosen earlier cannot go on narrowing the list while only
// the job buttons are visible.
void FormationFilterView::chooseCategory(Category category) {
    _categoryPanel->setVisible(false);
    _curCategory = category;
    _chooseCamp = CAMP::Any;
    _chooseJob = JOB::None;
    refreshPanel();
}

void FormationFilterView::onClickJob(JOB job) {
    if (job == _chooseJob) return;
    _chooseJob = job;
    refreshPanel();
}

void FormationFilterView::refreshPanel() {
    const bool isByCamp = _curCategory == Category::Camp;
    find<Button>("btn_category")->setText(lang(isByCamp ? kByCamp : kByJob));
    find("wt_property")->setVisible(isByCamp);
    _jobButtons->setVisible(!isByCamp);
    find("wt_filters")->restack();
    // Visits each button so that the old highlight goes out as the new one comes on.
    for (const Ref<Widget>& button : _jobButtons->getChildWidgets())
        button->find("img_light")->setVisible(button == getJobButton(_chooseJob));
    FormationView::refreshPanel();
}

// `Any` and `None` let every hero pass, so with both set the result is the whole eligible list.
HeroList FormationFilterView::getHeroList() const {
    return filtered(getEligibleHeroes(), [this](const Ref<HeroVo>& hero) {
        return (_chooseCamp == CAMP::Any || hero->getCamp() == _chooseCamp) &&
               (_chooseJob == JOB::None || hero->getJob() == _chooseJob);
    });
}

void FormationFilterView::refreshBottomBtnState() {
    FormationView::refreshBottomBtnState();
    // Must follow the base call, which hides this button when there is a fight callback.
    _oneKey->setVisible(true);
}

void FormationFilterView::handleOneKeyBtnClick() {
    if (getTabId() == kNoTeam) return;
    const auto isDead = [this](const HeroVo& hero) {
        return getModel().getHeroHp(getTabId(), HeroKey::of(hero).owner, hero.getId()).isDead();
    };
    // Without a condition the fill keeps to the heroes that the filter shows. With one, or on a
    // journey, it draws on all eligible heroes, since those needed may be filtered out of view.
    const bool followsFilter = !isJourney() && !_args.conditionData;
    const TeamRules::ConditionFill fill{followsFilter ? _heroList : getEligibleHeroes(), _selectMaxNum, isDead};
    if (isJourney())
        TeamRules::mixCondSelect(getDraft(), fill, _args.conditionData, _args.conditionData2);
    else
        TeamRules::singCondOneKey(getDraft(), fill, _args.conditionData);
    updateFormation();
    refreshSelectHero();
}

// While the alternate cell is open, conditions look at the field heroes only.
HeroList FormationFilterView::getCountedHeroes() {
    return getModel().isOpenAlternate() ? getDraft().getFieldHeroes() : getDraft().getHeroes();
}

// Tests the first condition before the second and skips absent ones. If the first holds and the
// second fails, the second is returned; an empty result means that nothing is broken.
std::optional<FormationCondition> FormationFilterView::findBrokenCondition() {
    const HeroList heroes = getCountedHeroes();
    for (const auto& condition : {_args.conditionData, isJourney() ? _args.conditionData2 : std::nullopt})
        if (condition && !TeamRules::meets(heroes, *condition)) return condition;
    return std::nullopt;
}

void FormationFilterView::updateCondition() {
    FormationView::updateCondition();
    if (!_args.conditionStr.empty() && _args.conditionData) {
        // An empty field shows red whatever `meets()` would say of an empty list. Only the first
        // condition decides this colour.
        const bool isMet =
            !getDraft().getFieldHeroes().empty() && TeamRules::meets(getCountedHeroes(), *_args.conditionData);
        _hint->setTextColor(isMet ? ColorUtil::GREEN : ColorUtil::RED);
    }
    if (!isJourney() || !_args.condLang) return;
    _hint->setVisible(false);
    _condition->setVisible(true);
    _condition->setText(lang(_args.condLang));
    _condition->setTextColor(findBrokenCondition() ? kJourneyUnmet : ColorUtil::GREEN);
}

bool FormationFilterView::checkFightConditions() {
    // The base check shows its own toast when it fails, so returning here avoids a second one. On
    // a journey the base camp condition is not tested at all.
    if (!isJourney() && !FormationView::checkFightConditions()) return false;
    const std::optional<FormationCondition> broken = findBrokenCondition();
    if (broken) TipsController::get().showTips(TeamRules::getFailureText(*broken, _args.condLang));
    return !broken;
}
