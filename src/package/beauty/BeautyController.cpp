/*
 * Opens the beauty screens, sends the player's requests to the server and keeps the main screen's
 * help tip in step with the model's red dot. The openers hand their argument to the UI, and two of
 * them ask first whether the feature is open. The model changes when an answer arrives, through
 * the handlers set up by registerSocketHandler. The help tip is worked out again after a bag
 * change and by several of those handlers.
 */
#include "package/beauty/BeautyController.h"

#include "core/GameMode.h"
#include "package/bag/BagEvents.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/model/MainUIDefine.h"

void BeautyController::openView() {
    if (getModel().isOpenBeauty(true)) Game().UI.openUI(UI::BeautyView);
}

void BeautyController::openVisitView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_BeautyStory, true)) Game().UI.openUI(UI::BeautyVisitView);
}

void BeautyController::openMainView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautyMainView, beauty);
}

void BeautyController::openSlimView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautySlimView, beauty);
}

void BeautyController::openAwardView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautyAwardView, beauty);
}

void BeautyController::openSkillView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautySkillView, beauty);
}

void BeautyController::openPatronizeView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautyPatronizeView, beauty);
}

void BeautyController::openLookOtherView(const Ref<BeautyVo>& beauty) {
    Game().UI.openUI(UI::BeautyLookOtherView, beauty);
}

void BeautyController::openContractView() {
    Game().UI.openUI(UI::BeautyContractView);
}

// The form for one team wraps the id and the callback in a TeamCompanionChoice, so both ways lead
// to the same screen.
void BeautyController::openChangeView(int currentId, const Callback<void(int)>& onChosen) {
    openChangeView2(TeamCompanionChoice::forOneTeam(currentId, onChosen));
}

void BeautyController::openChangeView2(const TeamCompanionChoice& choice) {
    Game().UI.openUI(UI::BeautyChangeView, choice);
}

void BeautyController::openStoryView() {
    Game().UI.openUI(UI::BeautyStoryView);
}

void BeautyController::openDialogView(int storyId, bool isReviewed) {
    Game().UI.openUI(UI::BeautyDialogView, {storyId, isReviewed});
}

void BeautyController::openReviewView(int storyId, int lineCount) {
    Game().UI.openUI(UI::BeautyReviewView, {storyId, lineCount});
}

void BeautyController::openBarrageView(const Ref<BaseView>& screen) {
    Game().UI.openUI(UI::BeautyBarrageView, screen);
}

void BeautyController::closeBarrageView() {
    Game().UI.closeUI(UI::BeautyBarrageView);
}

// This request and those below it send a packet and leave the model alone, so a caller must not
// expect new levels or states right after the call.
void BeautyController::reqBeautyBuy(int beautyId) {
    sendMsg(CS_BEAUTY_BUY{beautyId});
}

void BeautyController::reqBeautySlim(BeautySlimKind kind, bool isOneKey, int beautyId) {
    sendMsg(CS_BEAUTY_SLIM{kind, isOneKey, beautyId});
}

void BeautyController::reqBeautyAward(int beautyId, Amount count) {
    sendMsg(CS_BEAUTY_AWARD{beautyId, count});
}

void BeautyController::reqBeautySkillUpgrade(int beautyId) {
    sendMsg(CS_BEAUTY_SKILL_UPGRADE{beautyId});
}

void BeautyController::reqBeautyPatronize(int beautyId) {
    sendMsg(CS_BEAUTY_PATRONIZE{beautyId});
}

void BeautyController::reqSetBeautyStoryIntimacy(int storyId, int intimacy) {
    sendMsg(CS_SET_BEAUTY_STORY_INTIMACY{storyId, intimacy});
}

void BeautyController::reqSetBeautyStoryState(int storyId) {
    sendMsg(CS_SET_BEAUTY_STORY_STATE{storyId});
}

void BeautyController::reqGetBeautyStoryAward(int storyId) {
    sendMsg(CS_GET_BEAUTY_STORY_AWARD{storyId});
}

void BeautyController::reqGetBeautyDailyVisitAward() {
    sendMsg(CS_GET_BEAUTY_DAILY_VISIT_AWARD{});
}

void BeautyController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &BeautyController::onBagUpdate);
}

// Beauty data is reset with the connection; the info packets fill it again.
void BeautyController::disconnect() {
    getModel().resetData();
}

void BeautyController::onBagUpdate(const BagChange& change) {
    // The entries are pairs, and the item's tid sits in the second part.
    const auto isMaterial = [](const auto& entry) { return BeautyDefine::isBeautyMaterial(entry.second.tid); };
    // One beauty material among the updated entries is enough; a change without any skips the red
    // dot test.
    if (std::ranges::any_of(change.updateList, isMaterial)) showBeautyHelpTip();
}

// Works from the model's present state, so it has to run after the model has taken in a change.
// Both outcomes fire an event, so a tip that no longer applies is taken away.
void BeautyController::showBeautyHelpTip() {
    fireGlobalEvent(getModel().hasBeautyRedPt() ? Event::MainUI_AddHelpTip : Event::MainUI_RemoveHelpTip,
                    MainUIDefine::Help_Type::Beauty);
}
