/*
 * Shows the way home on two tabs, the tasks of one stage and the route with its buildings, both
 * drawn from `_home`, which each init event replaces whole. The chosen stage is kept apart in
 * `_stage`, so a refresh does not move the player. A tap on a task or building asks for its award,
 * and the popup opens when the answer arrives, with the entry looked up again in the current data.
 * One activity runs mirrored, and turned() translates between its target ids and building numbers.
 */
#include "package/activity/collection/view/ActivityWenjiGoHomeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/hero/Roster.h"
#include "package/tips/TipsController.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kTasksTab{612190}, kRouteTab{612191}, kStageLocked{612192}, kTargetClaimed{612193};
// turned() relies on the target ids running from 1 to `kTargets`.
constexpr int kMirroredActivity = 667, kTargets = 8;
/// The one who walks home, and the one of the mirrored way.
constexpr int kHero = 20510, kMirroredHero = 40508;
constexpr double kHeroScale = 0.7, kStripSeconds = 0.01;
/// Of its building's red mark on the mirrored way.
constexpr double kMirroredMarkX = 90;
/// The first picture of the mirrored buildings is that of the last target.
constexpr int kMirroredPictures = 17;

std::string pictureOf(std::string_view name) {
    return PathUtil::getPngPath(fmt::format("ActivityWenjiGoHome/{}", name));
}

bool hasClaimableTask(const WenjiStage& stage) {
    return findBy(stage.tasks, &WenjiTask::taskState, CanGet) != nullptr;
}

// Covers both things a stage can give, and is used for the mark on the stage's tab as well as the
// one on the tasks tab.
bool canClaimAny(const WenjiStage& stage) {
    return hasClaimableTask(stage) || stage.canClaimBox();
}

ActivityCollectionController& collections() {
    return ActivityCollectionController::get();
}

}  // namespace

bool ActivityWenjiGoHomeView::isMirrored() const {
    return getActivityId() == kMirroredActivity;
}

int ActivityWenjiGoHomeView::turned(int number) const {
    // With 8 targets, 1 becomes 8 and 3 becomes 6. Applied twice it gives the number back, so the
    // same call serves from target to building and from building to target.
    return isMirrored() ? kTargets + 1 - number : number;
}

HallLook ActivityWenjiGoHomeView::getLook() const {
    // The background depends on the open tab too, numbered from 1, which is why showPage() calls
    // refreshLook().
    return {.background = pictureOf(fmt::format("txt_cn_wenjigohome_bg_{}_{}", getActivityId(), _page + 1))};
}

void ActivityWenjiGoHomeView::bindAllEvents() {
    onClick("btn_box", [this] {
        // `_stage` counts from 0 and the request from 1, so the third stage is held as 2 and sent
        // as 3. Before the first data there is no stage and the tap is dropped.
        if (_stage) collections().reqGetWenjiBoxAward(getActivityId(), *_stage + 1);
    });
    for (int spot = 0; spot < std::ssize(_spots); ++spot) onClick(_spots[spot], [this, spot] { askForTask(spot); });
    for (int building = 1; building <= std::ssize(_buildings); ++building)
        onClick(_buildings[building - 1], [this, building] { askForTarget(building); });
}

void ActivityWenjiGoHomeView::addAllGlobalEventHandler() {
    hear(Event::EventWenjiGoHomeInit, &ActivityWenjiGoHomeView::redraw);
    hear(Event::EventWenjiGoHomeTaskAward, &ActivityWenjiGoHomeView::onTaskAward);
    hear(Event::EventWenjiGoHomeTargetAward, &ActivityWenjiGoHomeView::onTargetAward);
}

void ActivityWenjiGoHomeView::setUp() {
    needsData(find("btn_box"));
    for (int spot = 0; spot < std::ssize(_spots); ++spot) {
        _spots[spot]->setPicture(pictureOf(fmt::format("wenjigohome_task_{}", spot + 1)));
        _spots[spot]->setVisible(false);
    }
    for (const Ref<Widget>& building : _buildings)
        for (const char* mark : {"img_red", "img_claimed"}) building->find(mark)->setVisible(false);
}

void ActivityWenjiGoHomeView::active() {
    // deactive() destroys the figure, so each activation has to build it again.
    showHero();
    _tabs->show(
        {.titles = {lang(kTasksTab), lang(kRouteTab)}, .onChosen = whileAlive([this](int page) { showPage(page); })});
}

void ActivityWenjiGoHomeView::deactive() {
    // The updates stop before the figure goes, and `_hero` is left null, which onUpdate() checks
    // as well.
    enableUpdate(false);
    if (_hero) std::exchange(_hero, nullptr)->destroyRo();
}

void ActivityWenjiGoHomeView::onUpdate(double delta) {
    if (_hero) _hero->update(delta);
}

void ActivityWenjiGoHomeView::showPage(int page) {
    // The index of the tab is cast directly, so the titles in active() must stand in the order of
    // the Page values.
    _page = static_cast<Page>(page);
    find("wt_tasks")->setVisible(_page == kTasks);
    find("wt_route")->setVisible(_page == kRoute);
    // Has to follow the assignment of `_page`, which getLook() reads.
    refreshLook();
}

void ActivityWenjiGoHomeView::redraw(const WenjiHome& home) {
    _home = home;
    // Only the first data picks a stage. Later refreshes, such as after a claim, keep the one the
    // player is looking at.
    if (!_stage) _stage = _home.getCurrentStage();
    _stages->setItems(_home.stages,
                      [this](Widget& tab, const WenjiStage& stage, int place) { fillStageTab(tab, stage, place); });
    // The stage is read when the callback runs, so a tab chosen in the meantime is the one
    // scrolled to.
    delayCallback(kStripSeconds, [this] { _stages->scrollToItem(*_stage, kStripSeconds); });
    showStage();
    showRoute();
    _tabs->setRedDot(kTasks, std::ranges::any_of(_home.stages, &canClaimAny));
    _tabs->setRedDot(kRoute, std::ranges::any_of(_home.targets,
                                                 [this](const WenjiTarget& target) { return _home.canClaim(target); }));
}

// The tasks.

const WenjiStage* ActivityWenjiGoHomeView::getStage() const {
    // Null before the first data, and also when the place lies outside the list, so callers have
    // to check.
    return _stage ? tryAt(_home.stages, *_stage) : nullptr;
}

void ActivityWenjiGoHomeView::fillStageTab(Widget& tab, const WenjiStage& stage, int place) {
    tab.find("img_stage")->setPicture(pictureOf(fmt::format("wenjigohome_tab_{}_{}", getActivityId(), place + 1)));
    // Compares with an optional, which equals no place while it is empty.
    tab.find("img_chosen")->setVisible(place == _stage);
    tab.find("img_lock")->setVisible(!stage.isOpen);
    // A locked stage shows no mark even if something in it could be claimed, as its tab cannot be
    // chosen.
    UIUtil::setRedDocVisible(refOf(tab), stage.isOpen && canClaimAny(stage));
    onClick(tab, [this, place] { chooseStage(place); });
}

void ActivityWenjiGoHomeView::chooseStage(int place) {
    // The stage stays as it was, and the tip names the locked one counting from 1. at() throws for
    // a place outside the list.
    if (!_home.stages.at(place).isOpen) return TipsController::get().showTips(kStageLocked, place + 1);
    _stage = place;
    // The frame of the chosen tab is decided in fillStageTab(), so the tabs are filled again, and
    // only after `_stage` has changed.
    _stages->refreshItems();
    showStage();
}

void ActivityWenjiGoHomeView::showStage() {
    const WenjiStage* stage = getStage();
    if (!stage) return;
    find("img_stagePicture")->setPicture(pictureOf(fmt::format("wenjigohome_pic_{}_{}", getActivityId(), *_stage + 1)));
    showAwards(find("pgv_boxAwards"), stage->box);

    // Only claimed tasks count: of three tasks with one claimed and one ready to claim, the label
    // reads (1/3).
    const auto done = std::ranges::count(stage->tasks, Got, &WenjiTask::taskState);
    find<Label>("lab_count")->setText(fmt::format("({}/{})", done, stage->tasks.size()));
    const auto box = find<Button>("btn_box");
    box->find<Label>("lab_btnName")->setText(lang(stage->isBoxClaimed ? CommonText::kClaimed : CommonText::kClaim));
    // While tasks are still unclaimed the label already offers the claim, but the button stays
    // disabled.
    setWidgetEnabled(box, stage->canClaimBox());
    UIUtil::setRedDocVisible(box, stage->canClaimBox());

    for (int spot = 0; spot < std::ssize(_spots); ++spot) {
        // Tasks take the spots by their position in the list. A spot without a task is hidden, and
        // so is one whose task has been claimed.
        const WenjiTask* task = tryAt(stage->tasks, spot);
        _spots[spot]->setVisible(task && task->taskState != Got);
        UIUtil::setRedDocVisible(_spots[spot], task && task->taskState == CanGet);
    }
}

void ActivityWenjiGoHomeView::askForTask(int spot) const {
    const WenjiStage* stage = getStage();
    const WenjiTask* task = stage ? tryAt(stage->tasks, spot) : nullptr;
    // A task is asked for by the key of its stage, unlike the box, which goes by the stage's
    // place.
    if (task) collections().reqWenjiTaskAwardInfo(getActivityId(), stage->keyIndex, task->taskId);
}

void ActivityWenjiGoHomeView::onTaskAward(const SC_WEN_JI_TASK_AWARD_INFO& award) const {
    const WenjiStage* stage = getStage();
    // The player may have gone on to another stage.
    if (!stage || stage->keyIndex != award.keyIndex) return;
    // Passes the task as it stands now, not as it was when tapped. If it is gone, nothing opens.
    if (const WenjiTask* task = findBy(stage->tasks, &WenjiTask::taskId, award.taskId))
        collections().openWenjiGoHomeTaskView({*task, award});
}

// The route.

void ActivityWenjiGoHomeView::showRoute() {
    find<Label>("lab_total")->setText(_home.total);
    for (const WenjiTarget& target : _home.targets) {
        // On the mirrored way target 3 belongs to building 6, at index 5. A target without a
        // building is skipped.
        const Ref<Widget>* building = tryAt(_buildings, turned(target.targetId) - 1);
        if (!building) continue;
        const Ref<Widget> mark = (*building)->find("img_red");
        // canClaim() requires an unclaimed target, so this mark and the claimed one below never
        // show together.
        mark->setVisible(_home.canClaim(target));
        if (isMirrored()) mark->setPositionX(kMirroredMarkX);
        (*building)->find("img_claimed")->setVisible(target.targetState != 0);
    }
    // Building 1 takes picture 16 and building 8 picture 9. The ordinary way leaves its pictures
    // as they are.
    if (isMirrored())
        for (int building = 1; building <= std::ssize(_buildings); ++building)
            _buildings[building - 1]->setPicture(
                fmt::format("wenji_gohome_build_{}.png", kMirroredPictures - building));
    placeHero();
}

// Puts the hero on one of three markers on the stretch to his next target. With needs of 100 and
// 200, a total of 130 is 0.3 of the second stretch and gives marker 1, 150 gives marker 2 and 200
// gives marker 3.
void ActivityWenjiGoHomeView::placeHero() {
    const std::vector<WenjiTarget>& targets = _home.targets;
    if (targets.empty()) return;
    // Finds the first target whose need is not below the total, which relies on the needs
    // ascending. A total equal to a need still belongs to that target, so he stands at its end and
    // not at the start of the next.
    auto goal = std::ranges::find_if(targets, [this](const auto& target) { return target.targetNeed >= _home.total; });
    // Beyond the last need he stays with the last target, at marker 3.
    if (goal == targets.end()) --goal;
    const Amount from = goal == targets.begin() ? 0 : std::prev(goal)->targetNeed;
    // At least 1, so that two targets with the same need cannot cause a division by zero.
    const double way = static_cast<double>(std::max<Amount>(goal->targetNeed - from, 1));
    const double done = static_cast<double>(_home.total - from) / way;
    const int marker = done < 0.5 ? 1 : done < 1 ? 2 : 3;
    // The mirrored way is walked from the other side, so markers 1 and 3 change places and 2
    // stays.
    const int place = isMirrored() ? 4 - marker : marker;
    // If the layout has no such marker, the hero stays where he is.
    if (const auto widget = findOptional(fmt::format("pos_{}_{}", turned(goal->targetId), place)))
        find("wt_hero")->setPosition(widget->getPosition());
}

void ActivityWenjiGoHomeView::showHero() {
    const int tid = isMirrored() ? kMirroredHero : kHero;
    const Ref<Widget> holder = find("wt_hero");
    BattleDisplayUnit unit{
        .position = {holder->getWidth() / 2, 0}, .tid = tid, .side = isMirrored() ? BATTLE_RIGHT : BATTLE_LEFT};
    // As the player owns him.
    if (const auto owned = roster().getHeroVoListByTid(tid); !owned.empty()) {
        // Takes the looks of the first owned hero with this tid. If the player owns none, the unit
        // keeps its defaults.
        unit.fashionId = owned.front()->getFashionId();
        unit.star = owned.front()->getStar();
        unit.fashionLv = owned.front()->getFashionLv();
    }
    const Ref<HeroBattleVo> figure = HeroBattleVo::createVo(unit);
    figure->setHp(100);
    _hero = make<HeroBattleSo>(figure);
    _hero->createRoInUI(holder, kHeroScale);
    _hero->show();
    // Turned on only once `_hero` exists, since onUpdate() passes the time on to it.
    enableUpdate(true);
}

void ActivityWenjiGoHomeView::askForTarget(int building) const {
    const WenjiTarget* target = findBy(_home.targets, &WenjiTarget::targetId, turned(building));
    if (!target) return;
    // Only a claimed target stops here. One that is still out of reach is asked for as well, so
    // its award can be looked at beforehand.
    if (target->targetState != 0) return TipsController::get().showTips(kTargetClaimed);
    collections().reqWenjiTargetAwardInfo(getActivityId(), target->targetId);
}

void ActivityWenjiGoHomeView::onTargetAward(const SC_WEN_JI_TARGET_AWARD_INFO& award) const {
    // The total goes along because the target holds only its need, not how far the player has
    // come.
    if (const WenjiTarget* target = findBy(_home.targets, &WenjiTarget::targetId, award.targetId))
        collections().openWenjiGoHomeTargetView({_home.total, *target, award});
}
