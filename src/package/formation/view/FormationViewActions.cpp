/*
 * Handles the bottom buttons of the editor and the tutorial steps that lead to them. One-key
 * changes only the draft and redraws; Save and Battle send the draft through `saveData()` and then
 * call back to whoever opened the editor. `checkGuide()` looks up the running guide and points
 * either at a hero or at the Battle button, whose tap ends in the same handler as a normal click.
 */
#include "core/mvc/ViewKit.h"
#include "core/ui/OpeningRequests.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamRules.h"
#include "package/formation/view/FormationView.h"
#include "package/guide/GuideController.h"
#include "package/hero/Roster.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

struct GuideSteps {
    GuideId guide;
    /// 0 for a guide without that step.
    int selectHero, fight;
};

// `checkGuide()` takes the first row whose guide is running. In `FirstFight`, step 3 points at a
// hero and step 4 at the Battle button; other steps do nothing here.
constexpr GuideSteps kGuideSteps[]{
    {GuideId::FirstFight, 3, 4}, {GuideId::SecondFight, 3, 4}, {GuideId::ThirdFight, 3, 4},
    {GuideId::HolyArm, 0, 6},    {GuideId::ClickBoss, 0, 3},
};

}  // namespace

void FormationView::refreshBottomBtnState() {
    // The presence of a fight callback decides the layout: Battle alone with it, One-key and Save
    // without it.
    const bool canFight = static_cast<bool>(_args.callBack);
    _battle->setVisible(canFight);
    _oneKey->setVisible(!canFight);
    _save->setVisible(!canFight);
}

HeroList FormationView::initAllHeroList() const {
    HeroList heroes = roster().getHeroList();
    TeamRules::sortStrongestFirst(heroes);
    return heroes;
}

bool FormationView::calculateCanSelect(const HeroVo& hero) {
    return !checkSelectSwornBrother(hero);
}

void FormationView::handleOneKeyBtnClick() {
    if (getTabId() == kNoTeam) return;
    // Sorting happens on the first use only; `deactive()` drops the list, so a new opening sees
    // roster changes.
    if (!_allHeroList) _allHeroList = initAllHeroList();
    TeamRules::fillField(getDraft(), *_allHeroList, [this](const HeroVo& hero) { return calculateCanSelect(hero); });
    updateFormation();
    refreshSelectHero();
}

bool FormationView::checkHasFieldHero() {
    const bool hasHero = !getDraft().getFieldHeroes().empty();
    if (!hasHero) TipsController::get().showTips(FormationText::kNoHero);
    return hasHero;
}

void FormationView::saveData(FormationSaveFlag flag) {
    // The turn to a tab may save, and after a lost link that must not undo what the player has saved since.
    OpeningRequests::get().act([&] { FormationController::get().reqFormation(getDraft().toTeam(getTabId()), flag); });
}

void FormationView::handleSaveData() {
    if (!checkHasFieldHero()) return;
    saveData(FormationSaveFlag::SaveButton);
    _awaitingServer.insert(getTabId());
    // Copied before `close()`, because closing resets `_args`.
    const Callback<> onSaved = _args.saveCallBack;
    if (_args.type != Formation_Tab_Type::Default) close();
    onSaved();
}

bool FormationView::isSatisfyCampConditions() {
    return !_args.campCondition ||
           TeamRules::meets(getDraft(), *_args.campCondition, _args.type != Formation_Tab_Type::NKTrials);
}

bool FormationView::checkFightConditions() {
    if (isSatisfyCampConditions()) return true;
    // Safe to dereference: without a camp condition the check above has already returned true.
    const auto [camp, count] = *_args.campCondition;
    TipsController::get().showTips(FormationText::kNeedsCamp, count, HeroDefine::CAMP_NAME(camp));
    return false;
}

void FormationView::handleBattleBtnClick() {
    // The conditions come first and a failure stops there, so an empty team that breaks one gets a
    // single toast.
    if (!checkFightConditions() || !checkHasFieldHero()) return;
    saveData(FormationSaveFlag::Implicit);
    // The skip flag counts only while its node is visible, so a box left ticked has no effect in
    // modes that hide it.
    _args.callBack(_skipNode->isVisible() && _skipNode->find<Checkbox>("cb_skip")->isChecked());
    // The callback may have closed the view already.
    if (isActive()) close();
}

void FormationView::checkGuide() {
    const GuideController& guide = GuideController::get();
    const GuideSteps* steps = findIf(kGuideSteps, [&](const GuideSteps& row) { return guide.isGuiding(row.guide); });
    if (!steps) return;
    const int step = guide.getCurStep();
    if (step == steps->fight)
        guideClickFight();
    else if (step != 0 && step == steps->selectHero)
        guideSelectHero();
}

void FormationView::guideSelectHero() {
    GuideController& guide = GuideController::get();
    const Ref<HeroVo>* next = findIf(_heroList, [this](const Ref<HeroVo>& hero) { return !isHeroSelected(*hero); });
    // With no hero left to pick, or a full line-up in the model, the hero step is skipped: the
    // index is updated, saved, and `checkGuide()` looks again, going from step 3 to the fight at
    // 4. The count comes from the model, not from the draft.
    if (!next || std::ssize(getModel().getHeroVoListByFormationType()) >= FormationDefine::kFieldSize) {
        guide.updateStepIndex();
        guide.saveGuideFinish();
        return checkGuide();
    }

    // `next` points into `_heroList`, so the subtraction gives the row; the cells must be in the
    // same order as that list.
    const int index = static_cast<int>(next - _heroList.data());
    // A row out of view may have no widget yet, so it is scrolled in before the widget is fetched
    // for its position.
    if (!_heroes->getItem(index)) _heroes->scrollToItem(index);
    const Ref<Widget> item = _heroes->getItem(index);
    // The hero is captured by value, since `next` would dangle if `_heroList` were rebuilt before
    // the tap.
    const auto onTap = whileAlive([this, hero = *next] {
        GuideController::get().updateStepIndex();
        onHeroItemClick(hero);
        checkGuide();
    });
    guide.openGuideView(
        {.target = item, .position = item->getScreenRect().center(), .onTap = onTap, .closeOnTap = true, .mask = true});
}

void FormationView::guideClickFight() {
    const auto onTap = whileAlive([this] {
        GuideController::get().updateStepIndex();
        // The guide is closed before the fight handler runs, as that handler may close this view.
        GuideController::get().closeGuide();
        handleBattleBtnClick();
    });
    GuideController::get().pointAt(_battle, onTap);
}
