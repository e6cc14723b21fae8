/*
 * Links the story and idle-income screens with the server. Global events from other features open
 * screens, request methods send packets, and the handlers pass most replies to the model, which
 * keeps the state and tells the views. Two pieces of state steer the flow: the quick-fight mark,
 * begun by a request and ended by an award reply, and the model's summary flag, used up by the
 * first idle-time report.
 */
#include "package/onhook/OnHookController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/KnownRows.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/model/vo/ItemAwardStateVo.h"
#include "package/recruit/RecruitController.h"

namespace {

/// The idle minutes from which the earnings summary pops up.
constexpr ParamId<int> kSummaryMinutes{94};

}  // namespace

void OnHookController::addAllGlobalEventHandler() {
    // For events that do nothing but open a screen. The screen's name is captured by value because
    // the inner handler runs long after this helper has gone.
    const auto opens = [this](const EventKey<>& event, UIName screen) {
        addGlobalEventHandler(event, [screen] { Game().UI.openUI(screen); });
    };
    opens(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW, UI::OnHookFastFightView);
    opens(Event::ON_HOOK_OPEN_AWARD_VIEW, UI::OnHookAwardView);
    opens(Event::ON_HOOK_OPEN_DROP_INFO_VIEW, UI::OnHookDropInfoView);
    opens(Event::ON_HOOK_OPEN_WORLD_LEVEL_VIEW, UI::OnHookWorldLevelView);
    opens(Event::ON_HOOK_OPEN_VIDEO_VIEW, UI::OnHookVideoView);
    // These two decide something before or after opening a screen, so they have methods of their
    // own.
    addGlobalEventHandler(Event::ON_HOOK_OPEN_VIEW, &OnHookController::onOpenView);
    addGlobalEventHandler(Event::ON_HOOK_OPEN_DESC_VIEW, &OnHookController::onOpenDescView);
}

void OnHookController::registerSocketHandler() {
    handle(&OnHookController::onSCOnHookTime, &OnHookController::onSCStoryExtra, &OnHookController::onSCStoryExtraGet);
    handle<SC_ON_HOOK_INFO>([this](const auto& packet) { getModel().parseOnHookInfo(packet.levelId); });
    handle<SC_ON_HOOK_VIP>([this](const auto& packet) {
        getModel().parseOnHookVip({packet.fastFightVip, packet.freeTimes, packet.remainBuyTimes, packet.totalBuyTimes});
    });
    handle<SC_ON_HOOK_AWARD_STATE_INFO>(
        [this](const auto& packet) { getModel().parseOnHookAwardStateInfo(packet.list); });
    handle<SC_ON_HOOK_GET_AWARD>([this](const auto& packet) {
        // The mark is ended for an award of either type, before the result screen opens with the
        // packet as its argument.
        _quickFight.end();
        Game().UI.openUI(UI::OnHookFightResultView, packet);
    });
    handle<SC_STORY_VIDEO>([this](const auto& packet) { getModel().parseOnHookVideo(packet.list); });
    handle<SC_ON_HOOK_CHAPTER_STATE>([this](const auto& packet) { getModel().parseOnHookChapterState(packet.state); });
}

void OnHookController::gameStartCallback() {
    // From here until a disconnect resets the model, isOnHook is true.
    getModel().setHookState(true);
}

void OnHookController::disconnect() {
    getModel().resetData();
}

void OnHookController::backLogin() {
    // The flag is read before the base call and written back after it, so whatever that call does
    // to the model cannot bring the summary back. getModel is called again afterwards instead of
    // keeping a reference across the call.
    const bool mayTellEarnings = getModel().isShowOnHookTip();
    BaseController::backLogin();
    getModel().setIsShowOnHookTip(mayTellEarnings);  // once in a run of the client, whoever plays
}

void OnHookController::onOpenView(const OnHookOpenRequest& request) {
    // If the battle is resumed, the stage screen is not opened. A request with checkBattle off
    // skips the attempt altogether.
    if (request.checkBattle && BattleController::get().tryReBattle(BATTLE_TYPE::Story)) return;
    Game().UI.openUI(UI::OnHookView);
}

void OnHookController::onOpenDescView() {
    Game().UI.openUI(UI::OnHookDescView);
    // Opened second, so that it comes after the description screen, and only while the chapter
    // state is 1.
    if (getModel().isOpenNewState()) Game().UI.openUI(UI::OnHookDialogView);
}

void OnHookController::closeOnHookView() {
    Game().UI.closeUI(UI::OnHookView);
}

void OnHookController::openOnHookTopView() {
    Game().UI.openUI(UI::OnHookTopView);
}

void OnHookController::closeOnHookTopView() {
    Game().UI.closeUI(UI::OnHookTopView);
}

void OnHookController::openEarningsView() {
    Game().UI.openUI(UI::OnHookEarningsView);
}

void OnHookController::reqOnHookGetLevelAward(int levelId) {
    sendMsg(CS_ON_HOOK_GET_LEVEL_AWARD{levelId});
}

void OnHookController::reqOnHookGetAward(OnHookDefine::GetAwardType type) {
    // A normal collection is sent at once and never touches the mark. A quick fight is sent only
    // if begin returns true; otherwise the tap is dropped without a message.
    if (type != OnHookDefine::GetAwardType::FastFight || _quickFight.begin()) sendMsg(CS_ON_HOOK_GET_AWARD{type});
}

void OnHookController::reqOnHookTime() {
    sendMsg(CS_ON_HOOK_TIME{});
}

void OnHookController::reqStoryVideo() {
    sendMsg(CS_STORY_VIDEO{});
}

void OnHookController::reqStoryExtraGet(int index) {
    sendMsg(CS_STORY_EXTRA_GET{index});
}

void OnHookController::reqOnHookChapterState() {
    // Leaves the model's chapter state alone; that changes only when an SC_ON_HOOK_CHAPTER_STATE
    // packet comes in.
    sendMsg(CS_ON_HOOK_CHAPTER_STATE{});
}

void OnHookController::onSCOnHookTime(const SC_ON_HOOK_TIME& packet) {
    OnHookModel& model = getModel();
    model.parseOnHookTime(packet.minutes, packet.voyage);
    // Must be read before the next line clears the flag.
    const bool mayShowSummary = model.isShowOnHookTip() && !GuideController::get().isGuiding();
    // The first report uses up the chance, even if a guide is running or too few minutes have
    // passed. A later, longer idle time therefore does not open the summary in this run.
    model.setIsShowOnHookTip(false);
    // The limit itself counts: with a parameter of 10, 10 minutes open the summary and 9 do not.
    if (mayShowSummary && packet.minutes >= ConfigManager::getSystemParam(kSummaryMinutes)) openEarningsView();
}

void OnHookController::onSCStoryExtra(const SC_STORY_EXTRA& packet) {
    getModel().updateStoryExtraAward(packet.list);
    // Fired here because updateStoryExtraAward, unlike the model's parse methods for time and
    // videos, fires no event itself. It comes after the update so that listeners read the new
    // states.
    fireGlobalEvent(Event::UPDATE_EXTRA_AWARD);
}

void OnHookController::onSCStoryExtraGet(const SC_STORY_EXTRA_GET& packet) {
    RecruitAwardArgs award{.noStartEff = true};
    for (const StoryExtraHero& hero : knownHeroes(packet.heroes, &StoryExtraHero::tid))
        award.heroList.push_back({hero.id, hero.tid});
    // With no hero left in the list, the recruit screen stays closed.
    if (!award.heroList.empty()) RecruitController::get().openRecruitAwardView2(award);
}

bool OnHookController::checkCurStoryLv(int level) const {
    // False until the progress has arrived. The current stage itself does not count: at stage 5,
    // level 4 gives true and level 5 gives false.
    return getModel().getOnHookInfoVo() && level < getModel().getCurLevel();
}

std::string OnHookController::getOnlineAwawrdRefreshTime() const {
    const ActivityOnlineModel& awards = ActivityOnlineController::get().getModel();
    // The order of the tests matters: no unclaimed reward gives an empty caption, a claimable one
    // the claim text, and only a reward still to come shows the time left.
    if (!awards.getUnGotAwardStateVo()) return "";
    if (checkOnlineRedDoc()) return lang(CommonText::kClaimable);
    return TimeUtil::getBuildRemainTime(awards.getTimeLeft());
}

bool OnHookController::checkOnlineRedDoc() const {
    const Ref<ItemAwardStateVo> next = ActivityOnlineController::get().getModel().getUnGotAwardStateVo();
    // A null entry means that nothing is left to claim, so there is no red dot.
    return next && next->getState() == ITEM_AWARD_STATE::CanGet;
}
