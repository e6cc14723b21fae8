/*
 * Sends the player's wishes about one hero to the server and turns the answers into screens and
 * events. A screen calls one of the request methods, which packs its arguments into a packet and
 * returns at once. The answer reaches a free function of the anonymous namespace, which checks
 * `result` where there is one, then opens a popup or fires a global event for the views. Nothing
 * about the hero is stored on that path. The remaining methods open screens or pass news to a hero
 * screen that is already open.
 */
#include "package/hero/detail/HeroDetailController.h"

#include "package/fashion/FashionScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/detail/view/HeroView.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kSwornHallTooLow{51152};

// A result code of SC_UPGRADE_EXCLUSIVE_EQUIPS alone; other failures of that request pass without
// a tip.
constexpr int kAtLevelLimit = 5;

// The answer carries no new step, so the result screen is given just the hero's id. A failure
// shows nothing here.
void onSCHeroStepUpgrade(const SC_HERO_STEP_UPGRADE& packet) {
    if (packet.result == kSuccess) Game().UI.openUI(UI::HeroUpStepResultView, packet.heroId);
}

// Unlike the step-up, this reports failure too: listeners get `isRaised` false and can stop
// waiting. The event goes out before the result screen opens.
void onSCHeroStarUpgrade(const SC_HERO_STAR_UPGRADE& packet) {
    fireGlobalEvent(Event::HERO_STAR_UPGRADE_RESULT, {packet.result == kSuccess});
    if (packet.result == kSuccess) Game().UI.openUI(UI::HeroUpStarResultView, packet.heroId);
}

// One body for activation and upgrade, whose answers both have `talentId` and `result`. The popup
// takes the talent's id as its skill.
template <class Answer>
void showTalent(const Answer& packet) {
    if (packet.result == kSuccess) Game().UI.openUI(UI::HeroUnlockSkillTipsView, packet.talentId);
}

void onSCHeroDestinyUpgrade(const SC_HERO_DESTINY_UPGRADE& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::Destiny_Upgrade_Result, packet.heroId);
}

// The state is a template argument, so each instance is a plain function of one packet and can be
// registered without a wrapper. Putting on and taking off both use the default, Worn.
template <class Answer, HeroEquipChange::State state = HeroEquipChange::State::Worn>
void announceEquipChange(const Answer& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::HERO_EQUIP_CHANGE, {packet.heroId, state});
}

// Result 5 brings the tip. The event depends on kSuccess, which `announceEquipChange` checks for
// itself.
void onSCUpgradeExclusiveEquips(const SC_UPGRADE_EXCLUSIVE_EQUIPS& packet) {
    if (packet.result == kAtLevelLimit) TipsController::get().showTips(kSwornHallTooLow);
    announceEquipChange<SC_UPGRADE_EXCLUSIVE_EQUIPS, HeroEquipChange::State::ExclusiveUpgrade>(packet);
}

// This packet has no result, so each answer opens the tip. `tid` and `star` stay 0, as the id
// already names an owned hero.
void onSCGetHeroAttr(const SC_GET_HERO_ATTR& packet) {
    Game().UI.openUI(UI::HeroAttrTipsView, {.id = packet.heroId, .attr_list = packet.attrs});
}

// The packet type is also the screen's argument type, so it is handed over whole.
void onSCGetHeroComment(const SC_GET_HERO_COMMENT& packet) {
    Game().UI.openUI(UI::HeroCommentView, packet);
}

// Only the template is filled in; the comment id stays 0 and the vote None, since a like concerns
// the hero and no single comment.
void onSCLikeHero(const SC_LIKE_HERO& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::HERO_COMMENT_UPDATE_LIKE, {packet.hero_tid});
}

// The values are matched by position to `hero_tid`, `comment_id` and `type` of HeroCommentChange,
// so reordering that struct would break this call.
void onSCSupportComment(const SC_SUPPORT_COMMENT& packet) {
    if (packet.result == kSuccess)
        fireGlobalEvent(Event::HERO_COMMENT_UPDATE_SUPPORT, {packet.hero_tid, packet.comment_id, packet.vote});
}

// The comment's id is first known from this answer, and a listener needs it for later votes.
// `type` stays None.
void onSCHeroComment(const SC_HERO_COMMENT& packet) {
    if (packet.result != kSuccess) return;
    fireGlobalEvent(Event::HERO_COMMENT_UPDATE_MSG,
                    {.hero_tid = packet.hero_tid, .comment_id = packet.comment_id, .content = packet.content});
}

}  // namespace

// The model is emptied whenever the roster starts afresh. The second event lets other code open
// the talent list without knowing this controller.
void HeroDetailController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_ROSTER_RESET, [this] { getModel().reset(); });
    addGlobalEventHandler(Event::HERO_OPEN_TALENT_LIST_VIEW, &HeroDetailController::openTalentListView);
}

// Each SC packet of HeroDetailProtocol.h is either handled or explicitly ignored here; a new
// answer needs a place in one of these lists.
void HeroDetailController::registerSocketHandler() {
    handleWith(onSCHeroStepUpgrade, onSCHeroStarUpgrade, showTalent<SC_HERO_TALENT_ACTIVE>,
               showTalent<SC_HERO_TALENT_UPGRADE>, onSCHeroDestinyUpgrade);
    handleWith(announceEquipChange<SC_SET_HERO_EQUIP>, announceEquipChange<SC_UNSET_HERO_EQUIP>,
               onSCUpgradeExclusiveEquips,
               announceEquipChange<SC_RESET_EXCLUSIVE_EQUIPS, HeroEquipChange::State::ExclusiveReset>);
    handleWith(onSCGetHeroAttr, onSCGetHeroComment, onSCLikeHero, onSCSupportComment, onSCHeroComment);
    ignore<SC_HERO_LVL_UPGRADE, SC_HERO_TALENT_FORGET>();
}

// The view is fetched only after the check that it is open; with the screen closed the call does
// nothing.
void HeroDetailController::chooseGiftInHeroView() {
    if (Game().UI.getIsOpenUI(UI::HeroView)) getView(UI::HeroView)->onChooseGift();
}

// True means that the ids were handed over, not that the hero on show was among them.
bool HeroDetailController::updateOpenHeroView(const std::vector<HeroId>& changedIds) {
    if (!Game().UI.getIsOpenUI(UI::HeroView)) return false;
    getView(UI::HeroView)->onUpdateHero({changedIds});
    return true;
}

bool HeroDetailController::isHeroViewShowingFight() const {
    return Game().UI.getIsOpenUI(UI::HeroView) && !Game().UI.getIsOpenUI(UI::SkillFashionView);
}

void HeroDetailController::openTalentListView() {
    Game().UI.openUI(UI::HeroTalentListView);
}

void HeroDetailController::openSelectHeroView(const HeroSelectViewArgs& args) {
    Game().UI.openUI(UI::HeroSelectView, args);
}

void HeroDetailController::openExclusiviePreview(const Ref<HeroVo>& hero, int pos) {
    Game().UI.openUI(UI::ExclusivePreview, {hero, pos});
}

void HeroDetailController::CSHeroLvlUpgrade(const HeroId& heroId, int levels) {
    sendMsg(CS_HERO_LVL_UPGRADE{heroId, levels});
}

void HeroDetailController::CSHeroStepUpgrade(const HeroId& heroId) {
    sendMsg(CS_HERO_STEP_UPGRADE{heroId});
}

// Both lists have the same type, so swapping them would still compile but send the materials in
// the wrong roles.
void HeroDetailController::CSHeroStarUpgrade(const HeroId& heroId, const std::vector<HeroId>& fixed,
                                             const std::vector<HeroId>& other) {
    sendMsg(CS_HERO_STAR_UPGRADE{heroId, fixed, other});
}

void HeroDetailController::CSHeroTalentActive(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_ACTIVE{heroId, pos, talentId});
}

void HeroDetailController::CSHeroTalentUpgrade(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_UPGRADE{heroId, pos, talentId});
}

void HeroDetailController::CSHeroTalentForget(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_FORGET{heroId, pos, talentId});
}

void HeroDetailController::reqChooseHeroGift(const HeroId& heroId, int giftLevel, int skillId) {
    sendMsg(CS_CHANGE_TALENT_SKILL{heroId, giftLevel, skillId});
}

void HeroDetailController::reqHeroDestinyUpgrade(const HeroId& heroId) {
    sendMsg(CS_HERO_DESTINY_UPGRADE{heroId});
}

// With nothing to wear no packet goes out, so no answer and no HERO_EQUIP_CHANGE will follow.
void HeroDetailController::CSSetHeroEquip(const HeroId& heroId, const std::vector<HeroEquipChoice>& entries) {
    if (!entries.empty()) sendMsg(CS_SET_HERO_EQUIP{heroId, entries});
}

void HeroDetailController::CSUnsetHeroEquip(const HeroId& heroId, const std::vector<int>& positions) {
    if (!positions.empty()) sendMsg(CS_UNSET_HERO_EQUIP{heroId, positions});
}

// Without a material the default empty id goes through `orZero` to suit the packet's IdOrZero
// field.
void HeroDetailController::reqUpdgradeExclusiveEquip(const HeroId& heroId, int pos, const HeroId& material) {
    sendMsg(CS_UPGRADE_EXCLUSIVE_EQUIPS{heroId, pos, orZero(material)});
}

void HeroDetailController::reqResetExclusiveEquips(const HeroId& heroId, int pos) {
    sendMsg(CS_RESET_EXCLUSIVE_EQUIPS{heroId, pos});
}

// The tip opens when the answer arrives, not on this call.
void HeroDetailController::CSGetHeroAttr(const HeroId& heroId) {
    sendMsg(CS_GET_HERO_ATTR{heroId});
}

void HeroDetailController::CSGetHeroComment(int tid, int star, int level) {
    sendMsg(CS_GET_HERO_COMMENT{tid, star, level});
}

void HeroDetailController::CSLikeHero(int tid) {
    sendMsg(CS_LIKE_HERO{tid});
}

void HeroDetailController::CSSupportComment(int tid, std::int64_t commentId, CommentVote vote) {
    sendMsg(CS_SUPPORT_COMMENT{tid, commentId, vote});
}

void HeroDetailController::CSHeroComment(int tid, const std::string& content) {
    sendMsg(CS_HERO_COMMENT{tid, content});
}
