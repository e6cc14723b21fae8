/*
 * Serves the award windows of both towers, each with a free tab and a paid course. TowerCourseView
 * answers the base's questions by tab, from the tower's own awards or from its course, and knows
 * the tower only through getTower(). The subclasses add the claims, the offer of the paid course
 * and the way into the tower. A claim only sends a request; the window is redrawn when the tower's
 * award event arrives.
 */
#include "package/dup/tower/view/TowerAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"

namespace {

// For goals counted in floors. Its unlock text also becomes the title of the offer in makeOffer().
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
// For goals counted in stars, with the texts about the paid course worded to match.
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

// Being a template, it takes the row of either course table, as long as that has the two award
// fields read here. The price and pay id come from the tower instead, so they follow its record
// and not the table.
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

// The free awards carry their states with them, while the course has to be told the progress
// reached to work out its own.
CourseTiers TowerCourseView::getTiers(CourseTab tab) const {
    return tab == CourseTab::Free ? getTower().getAwardInfo() : getTower().getCourse().getTiers(getReached());
}

// Has to split the tabs just as getTiers() does, or a row would show the state of the other tab's
// goal.
ITEM_AWARD_STATE TowerCourseView::getState(CourseTab tab, int goal) const {
    return tab == CourseTab::Free ? getTower().getAwardState(goal)
                                  : getTower().getCourse().getState(goal, getReached());
}

// Keeps the two answers apart for the tabs, where HightTowerView joins them into one dot.
bool TowerCourseView::hasRedDot(CourseTab tab) const {
    return tab == CourseTab::Free ? getTower().hasAward() : getTower().checkCourseRedDoc();
}

// The trial tower.

TowerPassAwrdView::TowerPassAwrdView(const ViewInit& init) : TowerCourseView(init, kTrialCourse) {}

void TowerPassAwrdView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_TOWER_AWARD_INFO, &TowerPassAwrdView::refresh);
}

const TowerVo& TowerPassAwrdView::getTower() const {
    return towers().getModel().getTrialTower();
}

// Both tabs use floor numbers as goals, so the number alone cannot tell them apart and the tab
// must choose the request.
void TowerPassAwrdView::claim(CourseTab tab, int floor) {
    tab == CourseTab::Free ? towers().reqTowerExtraGet(floor) : towers().reqGetCourseAward(floor);
}

// Course 1 is also the one that TrialTowerVo builds its tiers from, so the offer matches the list
// on the paid tab.
CourseOffer TowerPassAwrdView::getOffer() const {
    return makeOffer(getTower(), *ConfigManager::getTowerCourseCfg(1), kTrialCourse, {kTrialNote1, kTrialNote2},
                     "png/action_trial_advance_topBg.png");
}

void TowerPassAwrdView::openMode() {
    // If the tower is already open, nothing needs to be opened.
    if (!towers().isTrialTowerViewOpen()) Game().UI.openUI(UI::TrialTowerView);
}

// The high tower.

HightTowerStarAward::HightTowerStarAward(const ViewInit& init) : TowerCourseView(init, kStarCourse) {}

void HightTowerStarAward::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_Hight_Tower_StarAward, &HightTowerStarAward::refresh);
}

const TowerVo& HightTowerStarAward::getTower() const {
    return towers().getModel().getHightTowerVo();
}

// The goal is a total of stars here, not a floor: 30 claims the award for thirty stars.
void HightTowerStarAward::claim(CourseTab tab, int stars) {
    tab == CourseTab::Free ? towers().reqHighTowerStarGet(stars) : towers().reqGetHighTowerCourseAward(stars);
}

CourseOffer HightTowerStarAward::getOffer() const {
    // Uses the star course's own table, notes and picture, while the rest is put together as for
    // the trial tower.
    return makeOffer(getTower(), *ConfigManager::getHightTowerCourseCfg(1), kStarCourse, {kStarNote1, kStarNote2},
                     "png/hight_tower_unlock_bg.png");
}

void HightTowerStarAward::openMode() {
    // Checked first, so that a tower view that is already open is not opened again.
    if (!Game().UI.getIsOpenUI(UI::HightTowerView)) Game().UI.openUI(UI::HightTowerView);
}
