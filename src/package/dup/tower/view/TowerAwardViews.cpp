#include "package/dup/tower/view/TowerAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"

namespace {

constexpr CourseLook kTrialCourse{.title = TextId{612605},
                                  .free = {TextId{612601}, "png/bigbg_71.png"},
                                  .paid = {TextId{612602}, "png/trial_advanced_experience.png"},
                                  .progress = TextId{612603},
                                  .row = TextId{18022},
                                  .unlock = TextId{612604},
                                  .help = TextId{612606},
                                  .paidFrom = TowerText::kFloorsForCourse,
                                  .paidLocked = TowerText::kCourseLocked,
                                  .boughtFlag = "trial_advanced_exp.png"};
constexpr CourseLook kStarCourse{.title = TextId{612614},
                                 .free = {TextId{612610}, "png/hight_tower_awardTopBg.png"},
                                 .paid = {TextId{612611}, "png/hight_tower_star_award_bg.png"},
                                 .progress = TextId{612612},
                                 .row = TextId{18041},
                                 .unlock = TextId{612613},
                                 .help = TextId{612615},
                                 .paidFrom = TowerText::kStarsForCourse,
                                 .paidLocked = TowerText::kStarCourseLocked,
                                 .boughtFlag = "hight_tower_advance.png"};

constexpr TextId kTrialNote1{612607}, kTrialNote2{612608}, kStarNote1{612616}, kStarNote2{612617};

DupTowerController& towers() {
    return DupTowerController::get();
}

TrialTowerVo& trialTower() {
    return towers().getModel().getTrialTower();
}

HightTowerVo& hightTower() {
    return towers().getModel().getHightTowerVo();
}

template <class CourseCfg>
CourseOffer makeOffer(const TowerVo& tower, const CourseCfg& course, const CourseLook& look, std::vector<TextId> notes,
                      std::string picture) {
    return {.payId = tower.getPayId(),
            .price = tower.getPrice(),
            .purchaseAward = course.purchase_award,
            .unlockedAward = course.summary_unlock_award,
            .title = look.unlock,
            .notes = std::move(notes),
            .picture = std::move(picture)};
}

}  // namespace

TowerPassAwrdView::TowerPassAwrdView(const ViewInit& init) : CourseView(init, kTrialCourse) {}

void TowerPassAwrdView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_TOWER_AWARD_INFO, &TowerPassAwrdView::refresh);
}

int TowerPassAwrdView::getReached() const {
    return trialTower().getReached();
}

bool TowerPassAwrdView::isBought() const {
    return trialTower().isBuy();
}

CourseTiers TowerPassAwrdView::getTiers(CourseTab tab) const {
    return tab == CourseTab::Free ? trialTower().getAwardInfo() : trialTower().getCourse().getTiers(getReached());
}

ITEM_AWARD_STATE TowerPassAwrdView::getState(CourseTab tab, int goal) const {
    return tab == CourseTab::Free ? trialTower().getAwardState(goal)
                                  : trialTower().getCourse().getState(goal, getReached());
}

bool TowerPassAwrdView::hasRedDot(CourseTab tab) const {
    return tab == CourseTab::Free ? trialTower().hasAward() : trialTower().checkCourseRedDoc();
}

void TowerPassAwrdView::claim(CourseTab tab, int goal) {
    tab == CourseTab::Free ? towers().reqTowerExtraGet(goal) : towers().reqGetCourseAward(goal);
}

CourseOffer TowerPassAwrdView::getOffer() const {
    return makeOffer(trialTower(), *ConfigManager::getTowerCourseCfg(1), kTrialCourse, {kTrialNote1, kTrialNote2},
                     "png/action_trial_advance_topBg.png");
}

void TowerPassAwrdView::openMode() {
    if (!towers().isTrialTowerViewOpen()) Game().UI.openUI(UI::TrialTowerView);
}

HightTowerStarAward::HightTowerStarAward(const ViewInit& init) : CourseView(init, kStarCourse) {}

void HightTowerStarAward::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_Hight_Tower_StarAward, &HightTowerStarAward::refresh);
}

int HightTowerStarAward::getReached() const {
    return hightTower().getReached();
}

bool HightTowerStarAward::isBought() const {
    return hightTower().isBuy();
}

CourseTiers HightTowerStarAward::getTiers(CourseTab tab) const {
    return tab == CourseTab::Free ? hightTower().getStarAwardList() : hightTower().getCourse().getTiers(getReached());
}

ITEM_AWARD_STATE HightTowerStarAward::getState(CourseTab tab, int goal) const {
    return tab == CourseTab::Free ? hightTower().getStarAwardState(goal)
                                  : hightTower().getCourse().getState(goal, getReached());
}

bool HightTowerStarAward::hasRedDot(CourseTab tab) const {
    return tab == CourseTab::Free ? hightTower().hasStarAward() : hightTower().checkCourseRedDoc();
}

void HightTowerStarAward::claim(CourseTab tab, int goal) {
    tab == CourseTab::Free ? towers().reqHighTowerStarGet(goal) : towers().reqGetHighTowerCourseAward(goal);
}

CourseOffer HightTowerStarAward::getOffer() const {
    return makeOffer(hightTower(), *ConfigManager::getHightTowerCourseCfg(1), kStarCourse, {kStarNote1, kStarNote2},
                     "png/hight_tower_unlock_bg.png");
}

void HightTowerStarAward::openMode() {
    if (!Game().UI.getIsOpenUI(UI::HightTowerView)) Game().UI.openUI(UI::HightTowerView);
}
