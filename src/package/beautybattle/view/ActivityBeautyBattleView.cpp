/*
 * Draws the contest's map and leads from it to the other screens. On opening it asks for the
 * areas, takes what the model already holds, and starts the countdown and the two figures. After
 * that, global events drive it: a new record goes through takeRecord(), which compares it with
 * _phase and _stage and either rebuilds the board, redraws the areas or only refreshes what stands
 * around them. _info holds the area answer of the current opening, while tries, price and times
 * are read from the model at each use.
 */
#include "package/beautybattle/view/ActivityBeautyBattleView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

constexpr ParamId<RuleSections> kRules{480};
constexpr TextId kTriesLeft{614626}, kPurchasesLeft{614627};
constexpr TextId kAreasDates{614628}, kFinalDates{614629};
constexpr TextId kVoting{614631}, kFighting{614632}, kResting{614630};

/// Of the mark beside the player's own camp.
constexpr double kFirstCampHeight = 166, kSecondCampHeight = 104;
constexpr int kHeroStar = 10, kHeroHp = 100;
constexpr double kHeroScale = 0.8;
constexpr int kWonPicture = 46, kLostPicture = 49;

// The stages BeforeFinal and Finished both read as resting.
TextId nameOf(ContestStage stage) {
    if (stage == ContestStage::Vote) return kVoting;
    return stage == ContestStage::Fight || stage == ContestStage::FinalFight ? kFighting : kResting;
}

}  // namespace

void ActivityBeautyBattleView::bindAllEvents() {
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_rank", [] { contest().openBeautyBattleRankView(); });
    onClick("btn_award", [] { contest().openBeautyBattleAwardView(); });
    onClick("btn_shop", [] { contest().openBeautyBattleShopView(); });
    onClick("btn_strategy", [] { contest().openBeautyBattleStrategyView(); });
    onClick("btn_add", &ActivityBeautyBattleView::buyTry);
    for (int place = 0; place < std::ssize(_areas); ++place)
        onClick(_areas[place]->find("btn_area"), [this, place] {
            // The button knows only its place, and the area is looked up at the click, because the
            // areas arrive after the binding and can change. A place without an area does nothing.
            const auto areas = getOrdinaryAreas();
            if (const ContestArea* area = tryAt(areas, place)) onArea(area->id);
        });
    // The final passes 0 in place of an area's id.
    onClick("btn_final", [this] { onArea(0); });
}

void ActivityBeautyBattleView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBeautyBattleDataInit, &ActivityBeautyBattleView::onRecord);
    addGlobalEventHandler(Event::EventBeautyBattleViewInfo, &ActivityBeautyBattleView::onAreaInfo);
    addGlobalEventHandler(Event::EventBeautyBattleDataUpdate, [this] {
        showTries();
        showAreas();
    });
    addGlobalEventHandler(Event::EventBeautyBattleAchievementUpdate, &ActivityBeautyBattleView::showRedDot);
}

void ActivityBeautyBattleLSHYView::addAllGlobalEventHandler() {
    // The shared handlers have to be added here too, since this override replaces the one that
    // adds them.
    ActivityBeautyBattleView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::EventBeautyBattleBackInArea, [this] { returnToArea(); });
    addGlobalEventHandler(Event::EventBeautyBattleUpdateStage, [this] { showAreas(); });
}

void ActivityBeautyBattleView::setUp() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    screen.scaleToHeight(*_map);
    // The width is set in the map's own units, before scaling: at a height scale of 1.25, a screen
    // 1600 wide needs 1280.
    _map->setWidth(screen.adjustDesignSize.width / screen.heightScale);
    FrameGeometry::cover(*find("wt_panels"), FrameGeometry::betweenBars());

    const Ref<Widget> scene = find("img_scene");
    scene->setPicture(PathUtil::getJpgPath(fmt::format("{}/scene_bg", getSkin().folder)));
    scene->sizeToPicture();
    // The scene must have taken its picture's size by now, because the scroll range is copied from
    // it.
    _map->setInnerSize(scene->getSize());

    find("btn_strategy")->setVisible(getSkin().isCurrent);
    find("wt_buttons")->restack();
    if (getSkin().isCurrent) return;
    // There the far areas are smaller, and their captions are not.
    constexpr double kFarScale = 0.8;
    // Places count from 1 and the vector from 0. The caption's scale of 1 / 0.8 = 1.25 cancels its
    // parent's 0.8, so the text keeps its full size.
    for (const int place : {1, 2, 3, 10}) {
        _areas.at(place - 1)->setScale(kFarScale);
        _areas.at(place - 1)->find("lab_most")->setScale(1 / kFarScale);
    }
}

void ActivityBeautyBattleView::active() {
    // Drops the answer of an earlier opening, so that old scores and camps are not shown while the
    // new one is on its way.
    _info.reset();
    _isReturning = false;
    contest().reqBeautyBattleAreaInfo();
    // True means that takeRecord() has already built the board for a new phase. Without a record,
    // or when the map is reopened in the same phase, it is built here.
    if (!takeRecord()) buildBoard();
    setTimer(1, &ActivityBeautyBattleView::showCountdown);
    // Fills the labels at once instead of leaving them until the first tick.
    showCountdown();
    showHeroes();
    if (getSkin().isCurrent) contest().showStrategyWhenDue();
}

void ActivityBeautyBattleView::deactive() {
    // The list is emptied as well as its figures destroyed: showHeroes() appends, so leftovers
    // would still be there at the next opening.
    for (const Ref<HeroBattleSo>& hero : std::exchange(_heroes, {})) hero->destroyRo();
    enableUpdate(false);
    _finalIcon->stopAllActions();
}

void ActivityBeautyBattleView::onUpdate(double delta) {
    for (const Ref<HeroBattleSo>& hero : _heroes) hero->update(delta);
}

void ActivityBeautyBattleView::showHeroes() {
    const auto places = findNumbered("wt_hero");
    // Side 0 stands on the left with the skin's first hero, side 1 on the right with its second;
    // each is centred on its place.
    for (const int side : {0, 1}) {
        const Ref<HeroBattleVo> figure = HeroBattleVo::createVo({.position = {places.at(side)->getWidth() / 2, 0},
                                                                 .tid = getSkin().heroes.at(side),
                                                                 .side = side == 0 ? BATTLE_LEFT : BATTLE_RIGHT,
                                                                 .star = kHeroStar});
        figure->setHp(kHeroHp);
        _heroes.push_back(make<HeroBattleSo>(figure));
        _heroes.back()->createRoInUI(places.at(side), kHeroScale);
        _heroes.back()->show();
    }
    // The figures move only through onUpdate(), which deactive() switches off again.
    enableUpdate(true);
}

void ActivityBeautyBattleView::onRecord() {
    // Only a new phase brings other areas to ask for. A new stage within the phase is drawn from
    // the answer at hand.
    if (takeRecord()) contest().reqBeautyBattleAreaInfo();
}

// On the first call _phase and _stage are 0 and match no real value, so any known phase builds the
// board and returns true. Going from Vote to Fight redraws the areas and returns false. Going from
// FinalFight to Finished builds the board anew, yet returns false because the phase is the same.
bool ActivityBeautyBattleView::takeRecord() {
    const BeautyBattleData* data = contestData();
    if (!data) return false;
    const auto& [phase, stage] = std::tie(data->info.phase, data->info.stage);
    const bool hasMoved = _phase != phase || _stage != stage;
    // Screens that belong to a stage are closed when it passes, since what they offer may no
    // longer hold.
    if (hasMoved)
        for (const UIName screen : getSkin().stageScreens)
            if (Game().UI.getIsOpenUI(screen)) Game().UI.closeUI(screen);
    // Both comparisons must come before _phase and _stage are overwritten, or no change would ever
    // be seen.
    const bool isNewPhase = _phase != phase;
    const bool isNewBoard = isNewPhase || (_stage != stage && stage == ContestStage::Finished);
    _phase = phase;
    _stage = stage;
    if (isNewBoard)
        buildBoard();
    else if (hasMoved)
        showAreas();
    // Runs even if nothing has moved, because tries, dates or achievements may differ in the new
    // record.
    refresh();
    return isNewPhase;
}

void ActivityBeautyBattleView::refresh() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    // The map's own answer takes precedence over the camp in the record. Camp 0 means that none is
    // known, and the mark stays hidden.
    const int camp = _info ? _info->playerTeam : data->playerTeam;
    find("img_ownCamp")->setVisible(camp != 0);
    find("img_ownCamp")->setPositionY(camp == 1 ? kFirstCampHeight : kSecondCampHeight);
    find<Label>("lab_dates")
        ->setText(lang(_phase == ContestPhase::Areas ? kAreasDates : kFinalDates,
                       TimeUtil::getMDByTime11(data->info.phaseStartTime),
                       TimeUtil::getMDByTime11(data->info.phaseEndTime)));
    showTries();
    showRedDot();
    showOutcome();
}

void ActivityBeautyBattleView::showTries() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    find<Label>("lab_tries")->setText(lang(kTriesLeft, data->info.remaindTimes));
    find<Label>("lab_purchases")->setText(lang(kPurchasesLeft, data->info.remaindBuy));
}

void ActivityBeautyBattleView::showRedDot() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    // Looks at claimable achievements alone, unlike the model's getBeautyBattleHasRed(), which
    // also counts votes and fights left.
    const bool canClaim = findBy(data->achievementList, &ContestAchievement::state, TaskState::Completed) != nullptr;
    UIUtil::setRedDocVisible(find("btn_award"), canClaim);
}

void ActivityBeautyBattleView::showCountdown() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    find<Label>("lab_stage")->setText(lang(nameOf(_stage)));
    // The end is read from the record at each tick, so a changed end time shows at the next one.
    find<Label>("lab_time")->setText(TimeUtil::getHMSByTime(secondsUntil(data->info.stageEndTime)));
}

/// Tells the players of either camp whether theirs has won.
void ActivityBeautyBattleView::showOutcome() {
    const Ref<Widget> picture = find("img_outcome");
    // The result needs the scores, so it stays hidden until the areas have been answered, even in
    // a finished contest.
    picture->setVisible(getSkin().isCurrent && _stage == ContestStage::Finished && _info);
    if (!picture->isVisible()) return;
    const Amount first = atOr(_info->counts, 0), second = atOr(_info->counts, 1);
    // A draw counts as won for both camps: at 500 to 500 either comparison holds.
    const bool hasWon = _info->playerTeam == 1 ? first >= second : second >= first;
    picture->setPicture(getSkin().icon(hasWon ? kWonPicture : kLostPicture));
    picture->sizeToPicture();
}

void ActivityBeautyBattleView::buyTry() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    TipsController& tips = TipsController::get();
    if (!getSkin().isCurrent && _stage == ContestStage::Finished) return tips.showTips(kResting);
    // Checked before the question, so that the player is not asked to pay for a purchase he has no
    // right to.
    if (data->info.remaindBuy <= 0) return tips.showTips(ContestTexts::kNoPurchases);
    // The callback captures nothing, so it does not depend on this view still being open when it
    // runs.
    askForDiamonds(data->info.buyPrice, detached([] {
                       contest().reqBeautyBattleBuyTimes();
                       TipsController::get().showTips(ContestTexts::kBought);
                   }));
}
