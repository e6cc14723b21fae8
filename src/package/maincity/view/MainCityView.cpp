/*
 * Draws the city's panorama and applies the table of buildings to its widgets. Set-up fits the
 * layers to the screen, and `onUpdate` then derives their places from the scroll offset. The
 * buildings' looks and battle markers are left alone until the controller says that the player has
 * entered, and the events of the entry ask for them again. The tutorial scrolls to a building with
 * `setBtnToCenter`, which also locks the scrolling for a moment, and then mostly takes the same
 * path as a tap.
 */
#include "package/maincity/view/MainCityView.h"

#include "core/Config.h"
#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaEvents.h"
#include "package/battle/BattleEvents.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/login/LoginEvents.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/MainCityTables.h"
#include "package/maincity/view/CityBuildings.h"

namespace {

constexpr double kPanoramaWidth = 1700, kViewWidth = 720, kHouseX = 1480;
constexpr double kWideScreenRatio = 1.5, kWideSkyY = 350, kWideCityHeight = 1050;
constexpr double kWideTownScale = 0.64, kWideTownY = 76;
constexpr double kDecorationDelay = 2, kCenteringTime = 0.1, kLockedTime = 1;
constexpr std::array kLayers{"wt_front", "wt_main", "wt_back_hill", "wt_light"};
constexpr int kSecondActionType = 3;
constexpr auto kSnow = "E10042_QM", kBattleMarker = "E10025_QM";
constexpr int kLastPointerStep = 2;

struct GuidedBuilding {
    GuideId guide;
    std::string_view building;
};
// The first row whose guide is running wins. Two guides may share a building, as the last two do.
constexpr GuidedBuilding kGuidedBuildings[] = {
    {GuideId::Arena, "btn_pk"},
    {GuideId::ElfShop, "btn_spriteShop"},
    {GuideId::TrialTowerGuide, "btn_tower"},
    {GuideId::SowrnBreakGuide, "btn_swornHall"},
    {GuideId::JZArenaGuide, "btn_crossboss"},
    {GuideId::JzFightGuide, "btn_crossboss"},
};

bool hasEntered() {
    return MainCityController::get().isEnterScene();
}

}  // namespace

void MainCityView::bindAllEvents() {
    for (const CityBuilding& building : cityBuildings())
        onClick(building.name, [this, &building] { clickBuilding(building.name); });
}

void MainCityView::addAllGlobalEventHandler() {
    using namespace Event;
    for (const CityBuilding& building : cityBuildings())
        if (building.listen) building.listen(*this, whileAlive([this, &building] { refresh(building); }));
    // The first refresh comes before the player's data, so the end of that data brings another.
    addGlobalEventHandlers(&MainCityView::refreshView, EnterGameScene, GAME_START);
    // Kept apart from `refreshView`, so only these events renew what `refreshUnlock` sets.
    addGlobalEventHandlers(&MainCityView::refreshUnlocks, EnterGameScene, GAME_START, Update_Func_Info);
    addGlobalEventHandlers(&MainCityView::refreshBattleMarkers, BATTLE_START, BATTLE_SERVER_DATA, BATTLE_END,
                           ALL_BATTLE_CLEAR);
    addGlobalEventHandler(GuideNextStep, &MainCityView::checkGuide);
}

void MainCityView::setUp() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    for (const Ref<Widget>& layer : {Ref<Widget>(_city), _sky, find("img_upfog")}) screen.scaleToWith(*layer);
    screen.scaleToNoBorder(*find("img_colorbg"));
    screen.sizeToFull(*_light);
    if (Config::get().height / Config::get().width < kWideScreenRatio) fitWideScreen();

    // Comes after `fitWideScreen`, as the offset depends on the town's scale and on the width that
    // can be scrolled.
    _city->scrollTo({offsetToCenter(*find("btn_summon")), 0});
    // Not a delay of the view, which a closing would cancel.
    Game().Timer.delayCallback(kDecorationDelay, whileAlive([this] { createDecorations(); }));
    enableUpdate(true);
    // Puts the layers in place for the starting offset without waiting for the first frame.
    onUpdate(0);
}

void MainCityView::fitWideScreen() {
    _sky->setPositionY(kWideSkyY);
    _city->setHeight(kWideCityHeight);
    // The icons above and below grow with the width too; the town shrinks to fit between them.
    _city->setInnerSize({kPanoramaWidth * kWideTownScale, kWideCityHeight});
    _town->setScale(kWideTownScale);
    // With the anchor in the corner, a building at x stands at x times the scale, as
    // `offsetToCenter` assumes. The inner width shrinks alike, from 1700 to 1088.
    _town->setAnchorPoint(0, 0);
    _town->setPosition(0, kWideTownY);
}

// At scale 1 a building at x 1000 gives 1000 - 360 = 640; at scale 0.64 it gives 640 - 360 = 280.
// One at x 200 would give -160 at scale 1 and is held at 0, so near the edges a building is not
// quite centred.
double MainCityView::offsetToCenter(const Widget& building) const {
    return std::clamp(building.getPositionX() * _town->getScaleX() - kViewWidth / 2, 0.0, _city->getMaxOffset().x);
}

void MainCityView::active() {
    refreshView();
    if (hasEntered()) checkGuide();
}

void MainCityView::onUpdate(double) {
    // The places depend on the offset alone, so extra calls do no harm. From offset 0 to 980 the
    // hills go from -49 to 0 and the house from 1522.5 to 1498.
    const double x = -_city->getOffset().x, scrolled = std::abs(x);
    _hills->setPositionX((scrolled - kPanoramaWidth + kViewWidth) / 20);
    _front->setPositionX(x / 10);
    _sky->setPositionX(x - x / 20);
    _light->setPositionX(x - x / 20);
    _house->setPositionX(kHouseX + (kPanoramaWidth - scrolled) / 40);
}

void MainCityView::createDecorations() {
    for (const auto row : ConfigManager::getMainCityData()) {
        const Ref<SpineAnimationRo> decoration = SpineAnimationRo::create(row->res);
        decoration->setPosition(row->x, row->y);
        // Layers count from 1 in the table, so layer 1 is index 0, `wt_front`.
        decoration->setParent(find(at(kLayers, row->layer - 1)), row->zorder);
        if (row->type == kSecondActionType) decoration->playCustom("action1");
        if (row->res == kSnow) _snowEffect = decoration;
    }
    // The snow exists only from here on; a call before this finds nothing to show or hide.
    checkHideCityLogic();
}

bool MainCityView::isSnowTime(Timestamp time) {
    const TimeUtil::DateTime now = TimeUtil::getTimeYMDHM(time);
    // The snow ends earlier on some days: on day 4 it falls in the hours 1 to 9, on day 7 in the
    // hours 1 to 6. Hour 0 has none.
    return now.hour > 0 && now.hour < 10 - now.day % 4;
}

void MainCityView::checkHideCityLogic() {
    if (_snowEffect) _snowEffect->setVisible(isSnowTime(serverTime()));
}

MainUITarget MainCityView::setBtnToCenter(const Ref<Widget>& building) {
    const double offset = offsetToCenter(*building);
    // Visit the place at once, to learn where the building will stand with its layer's parallax.
    const Vec2 from = _city->getOffset();
    _city->scrollTo({offset, 0});
    onUpdate(0);
    const MainUITarget target = MainUITarget::centerOf(building);
    // Back to where the player was, so that the move to the building is seen as a short glide.
    _city->scrollTo(from);
    _city->scrollTo({offset, 0}, kCenteringTime);

    _city->setScrollEnabled(false);
    // A second call within the locked time would otherwise be unlocked too soon by the timer of
    // the first.
    Game().Timer.stopDelayCallback(_unlockScrolling);
    _unlockScrolling = Game().Timer.delayCallback(kLockedTime, whileAlive([this] { _city->setScrollEnabled(true); }));
    return target;
}

void MainCityView::refreshView() {
    for (const CityBuilding& building : cityBuildings()) refresh(building);
    refreshBattleMarkers();
}

void MainCityView::refresh(const CityBuilding& building) {
    // Before the entry, some of the features that a building asks do not exist yet.
    if (building.refresh && hasEntered()) guard([&] { building.refresh(*find(building.name)); });
}

void MainCityView::refreshBattleMarkers() {
    for (const CityBuilding& building : cityBuildings()) {
        if (!building.isBattling || !hasEntered()) continue;
        const Ref<Widget> widget = find(building.name);
        const Vec2 offset{widget->getWidth() * -0.05, widget->getHeight() * 0.3};
        if (building.isBattling())
            Game().UIEffect.addSpineRo(*widget, kBattleMarker, {"action1", offset, true, 0.8});
        else
            Game().UIEffect.removeSpine(*widget, kBattleMarker);
    }
}

void MainCityView::refreshUnlocks() {
    for (const CityBuilding& building : cityBuildings())
        if (building.refreshUnlock && hasEntered()) guard([&] { building.refreshUnlock(*find(building.name)); });
}

void MainCityView::clickBuilding(std::string_view name) {
    const std::span<const CityBuilding> buildings = cityBuildings();
    const CityBuilding* building = findBy(buildings, &CityBuilding::name, name);
    require(building, "the city has no building {}", name);
    building->click();
    refresh(*building);
    // The target is not used; the call only scrolls to the summoning building while this guide
    // runs.
    if (name == "btn_spriteShop" && GuideController::get().isGuiding(GuideId::ElfShop)) getSummonBtn();
}

void MainCityView::checkGuide() {
    GuideController& guides = GuideController::get();
    const auto* step =
        findIf(kGuidedBuildings, [&](const GuidedBuilding& each) { return guides.isGuiding(each.guide); });
    // Only the steps up to 2 point at a building; later ones are left alone here.
    if (!step || guides.getCurStep() > kLastPointerStep) return;
    const MainUITarget target = setBtnToCenter(find(step->building));
    // The step index moves on before the feature opens, so what the tap starts comes after that
    // change.
    guides.openGuideView({target.widget, target.position, whileAlive([this, step] {
                              GuideController::get().updateStepIndex();
                              // Not the building's own tap, which may lead to the championship.
                              if (step->guide == GuideId::Arena) return fireGlobalEvent(Event::ARENA_OPEN_VIEW);
                              clickBuilding(step->building);
                          })});
}
