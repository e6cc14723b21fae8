/*
 * Shows progress and awards of the journey in three screens. The pass-star and first-victory
 * screens send a request when they open and fill their lists only when the matching event arrives.
 * The course screen keeps no state of its own: it answers the questions of CourseView from the
 * model and redraws on the course event. Award amounts are scaled by route and difficulty before
 * they are shown.
 */
#include "package/jzfight/view/JzFightAwardViews.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightParts.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kFloor{613548}, kDifficulty{608932}, kFurthest{608933}, kNowhere{788};
constexpr TextId kNote1{609244}, kNote2{609245};

constexpr CourseLook kCourse{.title = TextId{609239},
                             .free = {TextId{609240}, "png/JzFight_normal_award.png"},
                             .paid = {TextId{609241}, "png/JzFight_unlock_award.png"},
                             .progress = TextId{612612},
                             .row = TextId{18041},
                             .unlock = TextId{609243},
                             .help = TextId{609247},
                             .paidFrom = ParamId<int>{517},
                             .paidLocked = TextId{609246},
                             .flag = "jzfight_normal_flag.png",
                             .boughtFlag = "jzfight_unlock_flag.png"};

JzFightModel& model() {
    return JzFightController::get().getModel();
}

struct FloorCity {
    int floor = 0, cityId = 0;
};

// Takes in the cities of every configured floor, reached or not, as pairs, because a city id alone
// does not tell the floor.
std::vector<FloorCity> getAllCities() {
    std::vector<FloorCity> cities;
    for (const auto floor : ConfigManager::getJZFightCfg())
        for (const int cityId : keysOf(floor->city_list)) cities.push_back({floor.key(), cityId});
    return cities;
}

void fillCity(Widget& row, FloorCity place) {
    const JourneyCityCfg& city = JzFightModel::getCityCfg(place.floor, place.cityId);
    row.find<Label>("lbl_rank")->setText(getJourneyCityName(place.floor, city));
    // The ratio belongs to the city's route and the present difficulty, so the same city shows
    // other amounts when the difficulty changes.
    showAwards(
        row.find("pgv_award"),
        model().getRewardRatio(place.floor, city.line).of(JzFightModel::getRewardCfg(place.floor, city).first_award));
}

/// The cities are those passed on the highest floor reached.
std::string getFurthestCity(const std::vector<int>& passed) {
    const int floor = model().getNowFloor();
    // The highest id counts as the furthest: with 3, 7 and 5 passed on floor 4, city 7 is named.
    if (!passed.empty()) return getJourneyCityName(floor, JzFightModel::getCityCfg(floor, std::ranges::max(passed)));
    // Nothing is passed on this floor yet, so the boss city of the floor below was the last one:
    // floor 4 names city 13 of floor 3. Floor 1 has none below, and looking up floor 0 would fail,
    // hence the early return.
    if (floor <= 1) return lang(kNowhere);
    return getJourneyCityName(floor - 1, JzFightModel::getCityCfg(floor - 1, JzFightModel::kBossCity));
}

}  // namespace

void JzFightPassStarView::addAllGlobalEventHandler() {
    // The list is set as a whole from each reply, so a repeated event replaces the rows instead of
    // adding to them.
    addGlobalEventHandler(Event::UpdatePassStarInfo, [this](const SC_JOURNEY_PASS_STAR_PREVIEW& preview) {
        find<List>("pgv_rank")->setItems(preview.passStarList, [this](Widget& row, const JourneyFloorStars& stars) {
            fillFloor(row, stars);
        });
    });
}

void JzFightPassStarView::active() {
    JzFightController::get().reqJourneyPassStarPreview();
}

void JzFightPassStarView::fillFloor(Widget& row, const JourneyFloorStars& stars) {
    // A floor shows either the lock or the button, never both; the floor now reached counts as
    // open.
    const bool isReached = stars.floor <= model().getNowFloor();
    row.find<Label>("lab_floor")->setText(lang(kFloor, stars.floor));
    row.find<Label>("lab_star")->setText(lang(CommonText::kFraction, stars.star, stars.total_star));
    // The bar takes a percentage: 9 of 36 stars give 25.
    row.find<ProgressBar>("pb1")->setValue(100 * fractionOf(stars.star, stars.total_star));
    row.find("img_lock")->setVisible(!isReached);
    row.find("btn_go")->setVisible(isReached);
    // Has to follow the changes of visibility, since the layout depends on which of the two is
    // shown.
    row.restack();
    // The floor is copied into the handler because the stars belong to the message, which need not
    // live until the tap.
    onClick(row.find("btn_go"), [this, floor = stars.floor] {
        JzFightController::get().jumpToViewByFloor(floor);
        close();
    });
}

void JzFightFistPassAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateFloorInfo, &JzFightFistPassAwardView::showCities);
}

void JzFightFistPassAwardView::active() {
    find<Label>("rlab_ratio")->setText(lang(kDifficulty, model().getNowDiffLv()));
    // Asks for the highest floor reached, the same one that getFurthestCity assumes when it reads
    // the passed cities of the reply.
    JzFightController::get().reqJourneyFloorInfo(model().getNowFloor());
}

void JzFightFistPassAwardView::showCities(const SC_JOURNEY_FLOOR_INFO& floor) {
    find<Label>("rlab_pass")->setText(lang(kFurthest, getFurthestCity(floor.cityList)));
    // The rows need nothing from the reply, but are drawn here so that they appear together with
    // the line above them.
    find<List>("pgv_rank")->setItems(getAllCities(), &fillCity);
}

// The course.

JzFightTargetView::JzFightTargetView(const ViewInit& init) : CourseView(init, kCourse) {}

void JzFightTargetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::JZFightJourneyCourse, &JzFightTargetView::refresh);
}

int JzFightTargetView::getReached() const {
    return model().getTotleStarNum();
}

bool JzFightTargetView::isBought() const {
    return model().isBuy();
}

CourseTiers JzFightTargetView::getTiers(CourseTab tab) const {
    return model().getAwardList(tab);
}

// This state ignores the purchase, so a paid tier can count as reached before the course is
// bought; isBought has to be asked as well.
ITEM_AWARD_STATE JzFightTargetView::getState(CourseTab tab, int stars) const {
    return model().getCourseState(tab, stars);
}

bool JzFightTargetView::hasRedDot(CourseTab tab) const {
    // Unlike getState, the paid side here requires the purchase: without it there is no dot,
    // however many stars are reached.
    return tab == CourseTab::Free ? model().checkBaseCourseRedDot() : model().checkUnlockCourseRedDot();
}

// Only sends the request. Nothing is marked as claimed here; the screen changes with the next
// course event.
void JzFightTargetView::claim(CourseTab tab, int stars) {
    JzFightController::get().reqJourneyGetCourseAward(tab, stars);
}

CourseOffer JzFightTargetView::getOffer() const {
    // The awards come from the same row 1 as the model's tiers, while the price and pay id are
    // those of the last course message.
    const auto course = ConfigManager::getJourneyCourseCfg(1);
    return {.payId = model().getPayId(),
            .price = model().getPrice(),
            .purchaseAward = course->purchase_award,
            .unlockedAward = course->summary_unlock_award,
            .title = kCourse.unlock,
            .notes = {kNote1, kNote2},
            .picture = "png/JzFight_award_lock.png"};
}

void JzFightTargetView::openMode() {
    // The course may have been opened from the journey screen itself, which must not be opened a
    // second time.
    if (!Game().UI.getIsOpenUI(UI::JzFightView)) Game().UI.openUI(UI::JzFightView);
}
