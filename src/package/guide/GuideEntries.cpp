/*
 * Brings the player from the main screen to where the current guide begins, and flies a feature's
 * icon to its button. runEntry chooses a routine by guide id: it points at a button, hands over to
 * an open screen, or skips a guide that has nothing to offer. A tap on a button advances the step
 * first and then does what the button does. Guides that begin in the city lead there first, and
 * the routine is then run again or continued by an event.
 */
#include "core/mvc/ViewKit.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/model/GuideModel.h"
#include "package/link/LinkController.h"
#include "package/link/LinkDefine.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/view/MainUIBottomView.h"
#include "package/mainUI/view/MainUITopRightView.h"
#include "package/mainUI/view/MainUITopleftView.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/view/MainCityView.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookTopView.h"
#include "package/onhook/view/OnHookView.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitDefine.h"
#include "package/recruit/model/RecruitModel.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/shop/elf/model/ElfShopModel.h"
#include "platform/device/KeyValueStore.h"

// A routine whose screen is not there does nothing; the guide then waits at its step.

using enum GuideId;

namespace {

constexpr int kFirstAwardStage = 10010, kElfShopAfterStage = 2, kArtifactAfterStage = 3;
constexpr double kFlightTime = 0.8, kFlightEase = 2.5, kLandedScale = 0.1;
constexpr int kFlyingIconOrder = 99999;
constexpr TextId kRideOut{932004}, kReturnToCity{932029};

GuideController& guides() {
    return GuideController::get();
}

ActivitySignInModel& signIn() {
    return ActivitySignInController::get().getModel();
}

OnHookModel& stages() {
    return OnHookController::get().getModel();
}

void skip() {
    guides().getModel().skipGuide();
}

/// The tap advances the guide, and then does `press`.
void point(const MainUITarget& target, Callback<> press, bool closeOnTap = false, TextId notice = {}) {
    // The advance must come first: `press` may open a screen, and a screen looks at the current
    // step when it opens.
    const Callback<> onTap = detached([press] {
        guides().updateStepIndex();
        press();
    });
    guides().openGuideView({.target = target.widget,
                            .position = target.position,
                            .onTap = onTap,
                            .closeOnTap = closeOnTap,
                            .notice = notice});
}

struct BarOptions {
    bool closeOnTap = false;
    /// After the button's own action.
    void (*then)() = [] {};
    TextId notice;
};

void pointAtBar(std::string_view button, void (MainUIBottomView::*press)(), BarOptions options = {}) {
    const Ref<MainUIBottomView> bar = Game().UI.getOpenUI(UI::MainUIBottomView);
    if (!bar) return;
    // The bar is captured as a plain pointer, which is why the callback is tied to the bar's life.
    // The whole order at a tap is the advance, the button's action, then `then`.
    const Callback<> onTap = bar->whileAlive([bar = bar.get(), press, options] {
        (bar->*press)();
        options.then();
    });
    point(bar->getBtnInfoByName(button), onTap, options.closeOnTap, options.notice);
}

/// The way to the first step of some guides has no text of its own.
void pointAtCity(void (*then)()) {
    pointAtBar("btn_city", &MainUIBottomView::onCityClickHandler, {.then = then, .notice = kReturnToCity});
}

void pointAtChallenge(BarOptions options = {}) {
    pointAtBar("btn_challenge", &MainUIBottomView::onChallengeClickHandler, options);
}

/// `before` runs between the advance and the building's own action.
void pointAtBuilding(
    std::string_view building, void (*before)() = [] {}) {
    const Ref<MainCityView> city = MainCityController::get().getMainCityUI();
    if (!city) return;
    // `building` is captured as a view of the caller's text, which must still exist at the tap.
    // The string literals passed here do.
    point(city->setBtnToCenter(city->find(building)), city->whileAlive([city = city.get(), building, before] {
        before();
        city->clickBuilding(building);
    }));
}

/// The advanced lesson comes after a victory, when the stage screen hides the city.
void guideCallHero() {
    if (MainUIController::get().isInCity()) return pointAtBuilding("btn_summon");
    // The tap on the city button advances the guide as well. Starting from 0 keeps that tap from
    // using up the guide's own first step.
    guides().getModel().setStep(0);
    // Once in the city, runEntry comes back here and takes the branch above.
    pointAtCity([] { guides().runEntry(); });
}

void endAtBuilding() {
    // As `before` of a building, this runs after the advance and ahead of the click, so the guide
    // view is closed by the time the building opens.
    guides().checkNextGuide();
    guides().closeGuide();
}

/// Advances, and lets the screen's own hook go on. False when it is not there.
template <class View>
bool handOverTo(const Ref<View>& view) {
    if (!view) return false;
    // Advanced before checkGuide, so that the hook finds the step that belongs to its own screen.
    guides().updateStepIndex();
    view->checkGuide();
    return true;
}

void guideFight() {
    // When the stage screen is already open there is no button to tap, so the step is passed over
    // and the screen goes on. Otherwise the finger shows the way there.
    if (!handOverTo(Game().UI.getOpenUI(UI::OnHookView))) pointAtChallenge();
}

void guideGetPassAward() {
    const auto state = stages().getOnHookAwardState(kFirstAwardStage);
    // The voyage guide takes this way whatever the state of the award. For FirstPassAward, an
    // award that is neither ready nor taken leaves the guide waiting, and GuideController starts
    // it again when the award's state changes.
    if (state == OnHookDefine::AwardState::CanGet || guides().getGuideId() == voyage) {
        if (!handOverTo(Game().UI.getOpenUI(UI::OnHookTopView))) pointAtChallenge();
    } else if (state == OnHookDefine::AwardState::Got) {
        // Reported before the skip, because the report reads the id of the current guide.
        guides().saveGuideFinish();
        skip();
    }
}

void guideInCity() {
    // Outside the city, the tap leads there and the event then asks for the next step. Inside, the
    // city screen takes over.
    if (!MainUIController::get().isInCity()) return pointAtCity([] { fireGlobalEvent(Event::GuideNextStep); });
    // Without a city screen the step still advances, unlike in the other routines that hand over.
    if (!handOverTo(MainCityController::get().getMainCityUI())) guides().updateStepIndex();
}

/// For guides whose first step lies in the city, so that getting there is none.
void guideIntoCity() {
    guides().getModel().setStep(0);
    guideInCity();
}

void guideMainTopRightFunc(bool hasAward) {
    // Without an award there is nothing to collect, so the guide is skipped before the player is
    // sent anywhere.
    if (!hasAward) return skip();
    if (!MainUIController::get().isInCity()) return guideInCity();
    handOverTo(Game().UI.getOpenUI(UI::MainUITopRightView));
}

void finishAndGoOn() {
    // The order matters: checkNextGuide may change the current guide, and the report would then
    // name the wrong one.
    guides().saveGuideFinish();
    guides().checkNextGuide();
}

void guideFirstCharge() {
    // Needs no tap: the screen opens by itself, and the guide is advanced and reported as finished
    // straight away.
    LinkController::get().openView(LinkId::FirstCharge);
    guides().updateStepIndex();
    finishAndGoOn();
}

void guideSpeed() {
    if (const Ref<MainUITopleftView> panel = Game().UI.getOpenUI(UI::MainUITopleftView))
        point(panel->getHeadBtn(), panel->whileAlive([panel = panel.get()] { panel->onHeadClick(); }));
}

void guideBeauty() {
    pointAtBuilding("btn_beauty", [] {
        endAtBuilding();
        // Stored per player, before the building is clicked, so that what opens can already find
        // the mark.
        KeyValueStore::get().setStringForKey(
            fmt::format("{}{}", KingData::get().getPlayerId(), BeautyDefine::DB_KEY_BEAUTY), "true");
    });
}

bool canRecruitAdvanced() {
    // Either a free draw or a single item in the bag is enough. With neither, runEntry skips the
    // lesson, since the player couldn't follow it.
    return RecruitController::get().getModel().getAdvanceIsFree() ||
           BagController::get().getModel().getBagItemNumByTID(RecruitDefine::Advanced_Id) > 0;
}

bool hasFreeQuickFight() {
    // Without a record, there is no free fight.
    return stages().getOnHookVipVo() && stages().getOnHookVipVo()->freeTimes > 0;
}

constexpr std::array kHeroGuides{RelicsGuide,       ExclusiveGuide, HolyEquipGuide, FashionGuide,
                                 DragonGuide,       FormationGuide, ViceHeroGuide,  EquipExclusiveGuide,
                                 SKillFashionGuide, CatalogueGuide, DestinyGuide};

/// Where the icon of a feature's showcase lands.
std::optional<MainUITarget> findEntrance(GuideId guide, const MainUIBottomView& bar, MainCityView& city) {
    // Looked up before the switch, since these features are all reached through the hero button.
    if (contains(kHeroGuides, guide)) return bar.getHeroBtn();
    switch (guide) {
        case ExcursionGuide:
        case DragonDestiny: return bar.getChallengeBtn();
        case NationalWar: return city.getKuafuBtn();
        case MergeServerGuide: return city.getMergeServerBtn();
        case WrangleGuide:
        case JZArenaGuide:
        case NKTrialsGuide:
        case JzFightGuide: return city.getCrossBossBtn();
        case SwornHallGuide: return city.getSwornBtn();
        case BeautyGuide: return city.getBeautyBtn();
        // No landing place: flyGuideShowIcon then leaves out the flight.
        default: return std::nullopt;
    }
}

}  // namespace

void GuideController::runEntry() {
    const GuideId guide = getGuideId();
    // The features behind the hero button share this entry, so they have no case below.
    if (guide == HeroGrowUp || contains(kHeroGuides, guide))
        return pointAtBar("btn_hero", &MainUIBottomView::onHeroClickHandler);

    switch (guide) {
        // Advanced before the screen opens, in the same order as at a tap.
        case SetName: updateStepIndex(); return LinkController::get().openView(LinkId::SETNAME);
        case FirstCharge: return guideFirstCharge();
        case SpeedGuide: return guideSpeed();

        case FirstFight:
        case SecondFight:
        case ThirdFight:
        case ClickBoss:
        case ToBeStronger:
        case ExcursionGuide:
        case DragonDestiny: return guideFight();
        case FastFight: return hasFreeQuickFight() ? guideFight() : skip();
        // With no time gathered yet, the guide waits at its step. It isn't skipped, unlike
        // FastFight without a free fight.
        case OnhookAward: return stages().getOnHookTime() > 0 ? guideFight() : void();
        case FirstPassAward:
        case voyage: return guideGetPassAward();
        case ShowPassAwardGuide:
            return MainUIController::get().isInCity() ? skip() : fireGlobalEvent(Event::STORY_PASS_END);

        case BagGuide: return pointAtBar("btn_bag", &MainUIBottomView::onBagClickHandler);
        case Trial: return pointAtBar("btn_experience", &MainUIBottomView::onExperienceClickHandler);
        // The tap closes the finger, opens the guild and then reports the guide as finished,
        // without waiting for anything on that screen.
        case Guild: return pointAtBar("btn_union", &MainUIBottomView::onUnionClickHandler, {true, finishAndGoOn});
        case HolyArm:
            // A failed stage check leaves the guide waiting, so a later call can still begin it.
            if (!OnHookController::get().checkCurStoryLv(kArtifactAfterStage)) return;
            return pointAtBar("btn_artifact", &MainUIBottomView::onArtifactClickHandler, {.closeOnTap = true});

        case LoginForSevenDay: return guideMainTopRightFunc(signIn().hasFirstDayAward());
        case Welfare: return guideMainTopRightFunc(signIn().hasSingAward());

        case Arena: return guideInCity();
        case ElfShop:
            // Two different refusals: before the stage is reached the guide waits, but once it is
            // reached and nothing can be bought, the guide is skipped.
            if (!OnHookController::get().checkCurStoryLv(kElfShopAfterStage)) return;
            return ElfShopController::get().getModel().checkElfShopCanBuy() ? guideInCity() : skip();
        case TrialTowerGuide:
        case SowrnBreakGuide:
        case JZArenaGuide: return guideIntoCity();
        case DragonDestinyFly:
            // Someone already in the city needs no way there, so the next step is asked for
            // directly and the step isn't set to 0.
            return MainUIController::get().isInCity() ? fireGlobalEvent(Event::GuideNextStep) : guideIntoCity();

        case CallHero: return guideCallHero();
        case AdvancedCallHero: return canRecruitAdvanced() ? guideCallHero() : skip();
        case NationalWar: return pointAtBuilding("btn_kuafu");
        case SwornHallGuide: return pointAtBuilding("btn_swornHall");
        // Ends with the click on the building. The plain calls above leave the finger and the
        // search for the next guide to others.
        case MergeServerGuide: return pointAtBuilding("btn_mergeSever", endAtBuilding);
        case WrangleGuide:
        case NKTrialsGuide:
        case JzFightGuide: return pointAtBuilding("btn_crossboss", endAtBuilding);
        case BeautyGuide: return guideBeauty();

        // Its own screens drive it.
        default: return;
    }
}

void GuideController::clickFightGuide() {
    pointAtChallenge({.then =
                          [] {
                              // Closed before the search, so that a finger put up for the next
                              // guide stays.
                              guides().closeGuide();
                              guides().checkNextGuide();
                          },
                      .notice = kRideOut});
}

void GuideController::flyGuideShowIcon(GuideId guide, Vec2 from, const Callback<>& onDone) {
    // Clears the dialogs away first, so that they don't cover the flight or its target.
    Game().UI.closeAllDialogOpenUI();
    MainCityController::get().checkMainCityHide();
    const Ref<MainUIBottomView> bar = Game().UI.getOpenUI(UI::MainUIBottomView);
    const Ref<MainCityView> city = MainCityController::get().getMainCityUI();
    const auto entrance = bar && city ? findEntrance(guide, *bar, *city) : std::nullopt;
    // Also when either view is missing. `onDone` runs at once, so the caller isn't left waiting
    // for a flight that doesn't happen.
    if (!entrance) return onDone();

    // The icon must be a child of the view that holds the entrance. A button whose name isn't
    // found in the bar is taken to be in the city.
    const Ref<Widget> root = bar->findOptional(entrance->widget->getName()) ? bar->getRoot() : city->getRoot();
    const auto icon = root->createChild<Picturebox>("imgGuideShowIcon");
    icon->setPicture(PathUtil::getGuideIcon(static_cast<int>(guide)));
    icon->sizeToPicture();
    icon->setZOrder(kFlyingIconOrder);
    // Positions of a child count from its parent, so both ends of the flight are converted with
    // the same root.
    icon->setPosition(root->convertToNodeSpace(from));
    // Moves and shrinks at the same time, for 0.8 seconds: a picture 200 wide lands 20 wide.
    const auto flight = act::spawn(act::moveTo(kFlightTime, root->convertToNodeSpace(entrance->position)),
                                   act::scaleTo(kFlightTime, kLandedScale));
    // Easing in makes the icon start slowly and gather speed; it removes itself on landing.
    icon->runAction(act::sequence(act::easeIn(flight, kFlightEase), act::removeSelf()));
    // Runs on a timer of the flight's length and not as part of the action, so it doesn't depend
    // on the icon living to the end.
    Game().Timer.delayCallback(kFlightTime, onDone);
}
