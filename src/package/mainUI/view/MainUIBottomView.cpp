/*
 * Handles taps on the bar and keeps track of which button is selected. A tap on a tab passes
 * leaveFor, then a level or function check where the tab has one, and only then opens its screen.
 * _selected ties this together: updateBtnState alone writes it, on a tap, on the opening of a
 * listed screen or when the bar becomes active, and both leaveFor and the challenge animation read
 * it. The reminder is made in setUp, runs while the bar is active and is destroyed in tearDown.
 */
#include "package/mainUI/view/MainUIBottomView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupController.h"
#include "package/dup/DupScreens.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/model/GuildDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/view/IncomeReminder.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/MainCityScreens.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kGuildLocked{116};
constexpr int kDungeonLevel = 15;
constexpr double kSelectedY = 64, kRestingY = 52;
constexpr auto kChallengeAnimation = "E51130";
constexpr std::string_view kChallenge = "btn_challenge";
// The challenge button is left out because it shows its selection by a different animation, not by
// its height.
constexpr std::string_view kTabs[] = {"btn_city", "btn_hero", "btn_bag", "btn_experience", "btn_union", "btn_artifact"};

struct Place {
    UIName screen;
    std::string_view button;
};
// Ties screens to buttons for both UI_OPEN and findButtonInFront. Two screens may share a button,
// as the guild ones do. Opening a screen that is not listed leaves the selection as it is.
constexpr Place kPlaces[] = {
    {UI::MainCityView, "btn_city"},      {UI::HeroBagView, "btn_hero"},      {UI::BagView, "btn_bag"},
    {UI::GuildNotMainView, "btn_union"}, {UI::GuildView, "btn_union"},       {UI::OnHookView, kChallenge},
    {UI::DupView, "btn_experience"},     {UI::ArtifactView, "btn_artifact"},
};

/// That of the topmost place: the bar may come back while the player is elsewhere.
std::string_view findButtonInFront() {
    // The city is the answer when none of the listed screens is open.
    std::string_view button = "btn_city";
    int highest = 0;
    for (const Place& place : kPlaces) {
        const Ref<BaseView> view = Game().UI.getOpenUI(place.screen);
        // With orders 10, 30 and 20 the second screen wins, as 20 is below the highest so far. On
        // equal orders the later row of the table wins.
        if (!view || view->getOrder() < highest) continue;
        button = place.button;
        highest = view->getOrder();
    }
    return button;
}

}  // namespace

void MainUIBottomView::bindAllEvents() {
    onClick("btn_city", &MainUIBottomView::onCityClickHandler);
    onClick("btn_hero", &MainUIBottomView::onHeroClickHandler);
    onClick("btn_bag", &MainUIBottomView::onBagClickHandler);
    onClick("btn_experience", &MainUIBottomView::onExperienceClickHandler);
    onClick("btn_union", &MainUIBottomView::onUnionClickHandler);
    onClick("btn_artifact", &MainUIBottomView::onArtifactClickHandler);
    onClick(kChallenge, &MainUIBottomView::onChallengeClickHandler);
}

void MainUIBottomView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UI_OPEN, [this](const UIChange& opened) {
        if (const Place* place = findBy(kPlaces, &Place::screen, opened.name)) updateBtnState(place->button);
    });
    addGlobalEventHandler(Event::UpdateMainBottomBtnState, [this] { updateBtnState("btn_city"); });
    // A new level can bring the player into the range that the reminder serves, so it is started
    // again.
    addGlobalEventHandler(Event::UPDATE_LEVEL, [this] { _reminder->start(); });
    addGlobalEventHandler(Event::TOUCH_SCREEN, [this] { _reminder->postpone(); });
    listenForMarks();
}

void MainUIBottomView::setUp() {
    ScreenAdapter::get().scaleToWith(*find("wt1"));
    _reminder = make<IncomeReminder>(find(kChallenge), find("wt_onhookGuideNode"));
}

void MainUIBottomView::active() {
    // The selection comes first because the animation depends on it. updateBtnState replays the
    // animation only when the challenge button gains or loses the selection, so the explicit call
    // below is needed after deactive has removed it.
    updateBtnState(findButtonInFront());
    playChallengeAnimation();
    refreshLocks();
    refreshRedDots();
    requestHeroRedDot();
    _reminder->start();
}

void MainUIBottomView::deactive() {
    Game().UIEffect.removeSpine(*_challengeIcon, kChallengeAnimation);
    _reminder->stop();
}

void MainUIBottomView::tearDown() {
    // The reminder exists only once setUp has run.
    if (_reminder) _reminder->destroy();
}

// Only the view is stored in _selected, not the text, so callers must pass names that live on,
// such as literals or entries of kPlaces.
void MainUIBottomView::updateBtnState(std::string_view button) {
    const bool wasChallenge = std::exchange(_selected, button) == kChallenge;
    // Going from city to bag leaves the animation running; going from bag to challenge, or back,
    // switches it.
    if (wasChallenge != (button == kChallenge)) playChallengeAnimation();
    for (const std::string_view name : kTabs) {
        const Ref<Widget> tab = find(name);
        tab->setPositionY(name == button ? kSelectedY : kRestingY);
        tab->find<StateContainer>("sc_select")->setState(name == button ? 0 : 1);
    }
}

void MainUIBottomView::playChallengeAnimation() {
    // Half the icon's height is taken off along with the fixed 11: an icon 100 high gives -61.
    const Vec2 offset{0, -11 - _challengeIcon->getHeight() / 2};
    Game().UIEffect.addSpineRo(
        *_challengeIcon, kChallengeAnimation,
        {.action = _selected == kChallenge ? "action" : "action1", .offset = offset, .loop = true});
}

// The drama check comes first so that a refused tap closes nothing. A tap ends here as well when
// its button is selected and a kept screen is still open. If the kept screens are gone, the tap
// goes on and opens the screen again.
bool MainUIBottomView::leaveFor(std::string_view button, const std::vector<UIName>& kept) {
    if (MainUIController::refuseDuringDrama()) return false;
    Game().UI.closeAllDialogOpenUI(kept);
    // The selection follows a closing only a moment later, so it alone cannot tell that the tab's screen is still
    // there.
    return _selected != button || std::ranges::none_of(kept, [](UIName name) { return Game().UI.getIsOpenUI(name); });
}

void MainUIBottomView::onCityClickHandler() {
    // Nothing is kept, and none_of is true for an empty list, so outside the drama a tap here goes
    // on even when the city is already selected. The button's state is not set here; it follows
    // from UI_OPEN or UpdateMainBottomBtnState.
    if (leaveFor("btn_city", {})) MainCityController::get().showMainCity();
}

void MainUIBottomView::onHeroClickHandler() {
    // The tab's own screen is kept, so that a second tap neither closes nor reopens it.
    if (!leaveFor("btn_hero", {UI::HeroBagView})) return;
    updateBtnState("btn_hero");
    HeroController::get().openHeroBagView();
}

void MainUIBottomView::onBagClickHandler() {
    if (!leaveFor("btn_bag", {UI::BagView})) return;
    updateBtnState("btn_bag");
    BagController::get().openBagView();
}

void MainUIBottomView::onExperienceClickHandler() {
    if (!leaveFor("btn_experience", {UI::DupView})) return;
    // The other screens are already closed at this point, but a refusal leaves the selection
    // unchanged. Level 14 gets the tip and level 15 goes on.
    if (KingData::get().getLevel() < kDungeonLevel)
        return TipsController::get().showTips(CommonText::kOpensAtLevel, kDungeonLevel);
    updateBtnState("btn_experience");
    DupController::get().openDupView();
}

void MainUIBottomView::onUnionClickHandler() {
    // Only an open GuildView ends the tap. GuildNotMainView selects the same tab but is not kept,
    // so a tap there goes on to the guild controller.
    if (!leaveFor("btn_union", {UI::GuildView})) return;
    if (KingData::get().getLevel() < GuildDefine::getGuildOpenLvlLimit())
        return TipsController::get().showTips(kGuildLocked);
    updateBtnState("btn_union");
    GuildController::get().clickMainUIGuildBtn();
}

void MainUIBottomView::onArtifactClickHandler() {
    if (!leaveFor("btn_artifact", {UI::ArtifactView})) return;
    // The check must precede updateBtnState, or a closed feature would still be shown as selected.
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_ARTIFACT, true)) return;
    updateBtnState("btn_artifact");
    ArtifactController::get().openArtifactView();
}

void MainUIBottomView::onChallengeClickHandler() {
    const Ref<FormationVo> lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::Main);
    // Without a main line-up, or with an empty one, the tap does nothing at all: no screen closes
    // and the reminder's guide stays.
    if (!lineUp || lineUp->getHeroVoList().empty()) return;
    _reminder->clearOnhookGuide();
    std::vector<UIName> kept{UI::OnHookView};
    // While a story battle is being shown, its scene and the top view belong to this place too, so
    // closing the other screens must spare them.
    const auto shown = BattleController::get().getIsShowBattleData();
    if (shown && shown->getBattleType() == BATTLE_TYPE::Story)
        kept.insert(kept.end(), {UI::OnHookTopView, UI::BattleScene});
    if (!leaveFor(kChallenge, kept)) return;
    updateBtnState(kChallenge);
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
}
