/*
 * Runs a boss fight for two, from the boss page to the search for a partner. The page keeps the
 * partners from the latest boss packet and hands them to the matching screen when a fight begins.
 * That screen listens to the same packet while it is open, so a partner found later reaches it
 * without the page. It closes itself once data for a battle of this kind arrives, and the page
 * closes it when left.
 */
#include "package/activity/boss/view/TeamBossViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/formation/FormationController.h"
#include "package/guide/GuideController.h"
#include "package/props/PropsTables.h"

namespace {

constexpr TextId kLineUp{603154}, kMatch{603155}, kSearching{603156}, kPointsOf{603153};

constexpr BossLook kOthers{.effect = "E10123_QM", .offset = {0, 40}, .scale = 1.05};

constexpr MatchingLook kMatching{.match = kMatch,
                                 .searching = kSearching,
                                 .lineUp = kLineUp,
                                 .team = Formation_Type::ActivityBlackDragonTrial,
                                 .editor = Formation_Tab_Type::ActivityBlackDragonTrial,
                                 .showsZones = false,
                                 .clashes = false};

/// By activity.
struct FirstTalk {
    int activityId = 0, talkId = 0;
};
// An activity that is not listed here opens no talk.
constexpr FirstTalk kFirstTalks[] = {{645, 9}, {660, 11}};

const char* titleOf(int activityId) {
    return activityId == 645   ? "txt_cn_eltematch_10.png"
           : activityId == 660 ? "txt_cn_eltematch_11.png"
                               : "txt_cn_eltematch_07.png";
}

ActivityBossController& controller() {
    return ActivityBossController::get();
}

// Designated initializers must follow the order in which MatchedPlayer declares its fields, so
// reordering that struct breaks this.
MatchedPlayer playerOf(const TeamBossPartner& partner) {
    return {.player_name = partner.player_name,
            .player_server_id = partner.player_server_id,
            .player_sex = partner.player_sex,
            .player_fight = partner.player_fight,
            .formation = partner.formation,
            .player_image = partner.player_image,
            .deploy = partner.deploy};
}

}  // namespace

ActivityBlackDragonTrialChallengeView::ActivityBlackDragonTrialChallengeView(const ViewInit& init)
    : BossPage(init, kOthers) {}

void ActivityBlackDragonTrialChallengeView::bindAllEvents() {
    onClick("btnCredits", [] {
        FormationController::get().openFormationView({.type = Formation_Tab_Type::ActivityBlackDragonTrial});
    });
}

void ActivityBlackDragonTrialChallengeView::addAllGlobalEventHandler() {
    hear(Event::EventBlackDragon, &ActivityBlackDragonTrialChallengeView::onBoss);
}

void ActivityBlackDragonTrialChallengeView::active() {
    BossPage::active();
    // Activity 645 finds talk 9 and 660 finds talk 11; for others the search gives null and the
    // page just opens.
    if (const FirstTalk* talk = findBy(kFirstTalks, &FirstTalk::activityId, getActivityId()))
        GuideController::get().openFirstVisitTalk(talk->talkId);
}

void ActivityBlackDragonTrialChallengeView::deactive() {
    // The search belongs to this page and does not outlive it.
    Game().UI.closeUI(UI::ActivityBlackDragonTrialMatchingView);
}

void ActivityBlackDragonTrialChallengeView::onBoss(const SC_YUNYING_TEAM_BOSS& boss) {
    // The day has begun anew, and nobody waits for the player any more.
    if (boss.cfdwsVsInfo.empty() && boss.times == 0) Game().UI.closeUI(UI::ActivityBlackDragonTrialMatchingView);
    // Kept for beginFight, so that a partner who is already known is there as soon as the matching
    // screen opens.
    _cfdwsVsInfo = boss.cfdwsVsInfo;
    showBoss(boss);
}

void ActivityBlackDragonTrialChallengeView::beginFight() {
    Game().UI.openUI(UI::ActivityBlackDragonTrialMatchingView, {getActivityId(), _cfdwsVsInfo});
}

void ActivityBlackDragonTrialChallengeView::claimTarget(int targetId) const {
    controller().reqYunyingTeamBossTargetAward(getActivityId(), targetId);
}

std::string ActivityBlackDragonTrialChallengeView::getPointsHeader() const {
    // The item that counts as points names them. Without a config the header is empty, and the
    // caption is built around that empty name.
    const auto item = ConfigManager::getItemConfig(getBossLook().pointsItem);
    return item ? item->name : "";
}

std::string ActivityBlackDragonTrialChallengeView::getPointsCaption() const {
    return lang(kPointsOf, getPointsHeader());
}

// The search for a partner.

ActivityBlackDragonTrialMatchingView::ActivityBlackDragonTrialMatchingView(const ViewInit& init)
    : MatchingView(init, kMatching) {}

void ActivityBlackDragonTrialMatchingView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBlackDragon, [this](const SC_YUNYING_TEAM_BOSS& boss) {
        // The event is global and may concern another activity, whose partners must not replace
        // those of this one.
        if (boss.activityId != _activityId) return;
        takePartners(boss.cfdwsVsInfo);
        // During a search he shows at its end.
        if (_partner && getState() == State::Idle) showState(State::Matched);
    });
    addGlobalEventHandler(Event::BATTLE_SERVER_DATA, [this](const BattleTypeNotice& battle) {
        // Battles of other types leave the search open.
        if (battle.battleType == BATTLE_TYPE::ActivityBlackDragonTrial) close();
    });
}

void ActivityBlackDragonTrialMatchingView::setUp() {
    find("wt_times")->setVisible(false);
    // The title is a picture, chosen in active once the activity is known, so its label carries no
    // text.
    find<Label>("img_title")->setText("");
    find<Label>("img_matching")->setText(lang(kSearching));
}

void ActivityBlackDragonTrialMatchingView::active(const TeamBossMatchingArgs& args) {
    _activityId = args.activityId;
    find("img_title")->setPicture(titleOf(_activityId));
    // Comes before open(), so that findPlayer can already answer with the partner when the screen
    // starts.
    takePartners(args.cfdwsVsInfo);
    open();
}

// Only the first partner counts. findPlayer gives out a pointer into _partner, so a pointer from
// before this call must not be used after it.
void ActivityBlackDragonTrialMatchingView::takePartners(const std::vector<TeamBossPartner>& partners) {
    // Cleared first, so that an empty list also removes the partner of an earlier packet.
    _partner.reset();
    if (!partners.empty()) _partner = playerOf(partners.front());
}

void ActivityBlackDragonTrialMatchingView::onMatch() {
    // The search begins before the request goes out. The handler above shows a partner at once
    // only in the Idle state, and an answer should fall within the search instead.
    search();
    controller().reqYunyingTeamBossMatch(_activityId);
}

void ActivityBlackDragonTrialMatchingView::startFight() {
    BattleController::get().reqStartBattle(BATTLE_TYPE::ActivityBlackDragonTrial, {.id = _activityId});
}
