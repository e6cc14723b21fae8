/*
 * Carries the requests that make a hero stronger (levels, steps, stars, talents, equipment and
 * runes) and reacts to their answers. A request is sent as it stands, with no check of cost or
 * level, and the server's result code decides what follows. On success an answer leads to a result
 * screen, a tip or a global event; the roster itself is not written here. Ids that may be missing
 * go through orZero before they are sent.
 */
#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroGrowthProtocol.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kSwornHallTooLow{51152};
constexpr TextId kRecastDone{12740};
constexpr TextId kRuneRefined{58058};

// A result code in the answer to an exclusive upgrade, not a level.
constexpr int kAtLevelLimit = 5;

// Another result passes silently, as in most of the handlers below.
void onSCHeroStepUpgrade(const SC_HERO_STEP_UPGRADE& packet) {
    if (packet.result == kSuccess) notBuiltScreen("herodetail", UI::HeroUpStepResultView, packet.heroId);
}

void onSCHeroStarUpgrade(const SC_HERO_STAR_UPGRADE& packet) {
    if (packet.result == kSuccess) notBuiltScreen("herodetail", UI::HeroUpStarResultView, packet.heroId);
}

// One body for the answers to activating and to upgrading a talent. It fits a packet that has
// `result` and `talentId`.
template <class Answer>
void showTalent(const Answer& packet) {
    if (packet.result == kSuccess) notBuiltScreen("herodetail", UI::HeroUnlockSkillTipsView, packet.talentId);
}

void onSCHeroDestinyUpgrade(const SC_HERO_DESTINY_UPGRADE& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::Destiny_Upgrade_Result, packet.heroId);
}

// The state is a template argument so that each instance is a plain function that handleWith can
// bind. Worn is the default and serves both putting on and taking off; exclusive equipment names
// its own state.
template <class Answer, HeroEquipChange::State state = HeroEquipChange::State::Worn>
void announceEquipChange(const Answer& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::HERO_EQUIP_CHANGE, {packet.heroId, state});
}

void onSCUpgradeExclusiveEquips(const SC_UPGRADE_EXCLUSIVE_EQUIPS& packet) {
    // Only this failure is explained to the player. The call after it checks for success itself,
    // so code 5 shows the tip and, as long as kSuccess is another number, fires no event.
    if (packet.result == kAtLevelLimit) TipsController::get().showTips(kSwornHallTooLow);
    announceEquipChange<SC_UPGRADE_EXCLUSIVE_EQUIPS, HeroEquipChange::State::ExclusiveUpgrade>(packet);
}

// There is no result to check: the whole packet becomes the screen's argument.
void onSCGetRuneRecastInfo(const SC_GET_RUNE_RECAST_INFO& packet) {
    notBuiltScreen("heroaddons", UI::RuneResetView, packet);
}

void onSCRuneRecast(const SC_RUNE_RECAST& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kRecastDone);
}

// A rune that no hero wears comes back without a hero id, and then there is no hero to refresh.
// The inner braces make a list of one id, the form that the update event takes.
void onSCSaveRuneRecastInfo(const SC_SAVE_RUNE_RECAST_INFO& packet) {
    if (packet.result == kSuccess && packet.heroId) fireGlobalEvent(Event::HERO_INFO_UPDATE, {{packet.heroId}});
}

void onSCRunePlus(const SC_RUNE_PLUS& packet) {
    if (packet.result != kSuccess) return;
    TipsController::get().showTips(kRuneRefined);
    // Bag type, item and hero together let a listener find the refined rune whether it is worn or
    // not.
    fireGlobalEvent(Event::Rune_Refine_Succ, {packet.bagType, packet.itemId, packet.heroId});
}

// Fires for each answer, without looking at a result.
void onSCRuneSkillFusion(const SC_RUNE_SKILL_FUSION& packet) {
    fireGlobalEvent(Event::Rune_Fuse_Succ, {packet.heroId, packet.itemId});
}

}  // namespace

// Binds the answers by topic: growth, equipment, runes. The templates are instantiated by hand,
// one per packet type, so a new answer of the same shape needs just another entry here.
void HeroController::registerGrowthHandlers() {
    handleWith(onSCHeroStepUpgrade, onSCHeroStarUpgrade, showTalent<SC_HERO_TALENT_ACTIVE>,
               showTalent<SC_HERO_TALENT_UPGRADE>, onSCHeroDestinyUpgrade);
    handleWith(announceEquipChange<SC_SET_HERO_EQUIP>, announceEquipChange<SC_UNSET_HERO_EQUIP>,
               onSCUpgradeExclusiveEquips,
               announceEquipChange<SC_RESET_EXCLUSIVE_EQUIPS, HeroEquipChange::State::ExclusiveReset>);
    handleWith(onSCGetRuneRecastInfo, onSCRuneRecast, onSCSaveRuneRecastInfo, onSCRunePlus, onSCRuneSkillFusion);
    // Names the answers that call for no reaction. A packet that gets a handler must be taken off
    // this list.
    ignore<SC_HERO_LVL_UPGRADE, SC_HERO_TALENT_FORGET, SC_SET_HERO_RUNE, SC_UNSET_HERO_RUNE, SC_RUNE_DECOMPOSE>();
}

// The number of levels is not checked here, so the caller must pass a sensible one.
void HeroController::CSHeroLvlUpgrade(const HeroId& heroId, int levels) {
    sendMsg(CS_HERO_LVL_UPGRADE{heroId, levels});
}

void HeroController::CSHeroStepUpgrade(const HeroId& heroId) {
    sendMsg(CS_HERO_STEP_UPGRADE{heroId});
}

// Both material lists have the same type, so swapping them would compile and send the wrong sets.
void HeroController::CSHeroStarUpgrade(const HeroId& heroId, const HeroIds& fixed, const HeroIds& other) {
    sendMsg(CS_HERO_STAR_UPGRADE{heroId, fixed, other});
}

// Position and talent id are both ints; their order here must match the packet's fields, as in the
// two talent requests below.
void HeroController::CSHeroTalentActive(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_ACTIVE{heroId, pos, talentId});
}

void HeroController::CSHeroTalentUpgrade(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_UPGRADE{heroId, pos, talentId});
}

void HeroController::CSHeroTalentForget(const HeroId& heroId, int pos, int talentId) {
    sendMsg(CS_HERO_TALENT_FORGET{heroId, pos, talentId});
}

void HeroController::reqChooseHeroGift(const HeroId& heroId, int giftLevel, int skillId) {
    sendMsg(CS_CHANGE_TALENT_SKILL{heroId, giftLevel, skillId});
}

void HeroController::reqHeroDestinyUpgrade(const HeroId& heroId) {
    sendMsg(CS_HERO_DESTINY_UPGRADE{heroId});
}

// With no entries nothing is sent, so no answer and no HERO_EQUIP_CHANGE follow. A caller that
// waits for the event must allow for that.
void HeroController::CSSetHeroEquip(const HeroId& heroId, const std::vector<HeroEquipChoice>& entries) {
    if (!entries.empty()) sendMsg(CS_SET_HERO_EQUIP{heroId, entries});
}

// An empty list is dropped here too, so "take off everything" needs no check by the caller when
// nothing is worn.
void HeroController::CSUnsetHeroEquip(const HeroId& heroId, const std::vector<int>& positions) {
    if (!positions.empty()) sendMsg(CS_UNSET_HERO_EQUIP{heroId, positions});
}

// The material may be left empty; it is then sent in the form that orZero gives it.
void HeroController::reqUpdgradeExclusiveEquip(const HeroId& heroId, int pos, const HeroId& material) {
    sendMsg(CS_UPGRADE_EXCLUSIVE_EQUIPS{heroId, pos, orZero(material)});
}

void HeroController::reqResetExclusiveEquips(const HeroId& heroId, int pos) {
    sendMsg(CS_RESET_EXCLUSIVE_EQUIPS{heroId, pos});
}

void HeroController::CSSetHeroRune(const HeroId& heroId, int pos, const ItemId& itemId) {
    sendMsg(CS_SET_HERO_RUNE{heroId, pos, itemId});
}

void HeroController::CSUnsetHeroRune(const HeroId& heroId, int pos) {
    sendMsg(CS_UNSET_HERO_RUNE{heroId, pos});
}

// First of the three recast requests: this one brings the data for the reset screen, CSRuneRecast
// rolls, and CSSaveRuneRecastInfo keeps the outcome. The same bag type, item and hero should be
// given to all three; the hero may be empty for a rune that is not worn.
void HeroController::CSGetRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_GET_RUNE_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void HeroController::CSRuneRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_RUNE_RECAST{bagType, itemId, orZero(heroId)});
}

// On success the answer refreshes the hero, if one was named; the recast itself only shows a tip.
void HeroController::CSSaveRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_SAVE_RUNE_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void HeroController::CSRuneDecompose(const ItemId& itemId) {
    sendMsg(CS_RUNE_DECOMPOSE{itemId});
}

void HeroController::reqRunePlus(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_RUNE_PLUS{bagType, itemId, orZero(heroId)});
}

// Hero and rune may each be empty, but the fusion item is sent as given and has to be a real id.
void HeroController::reqRuneFuse(const HeroId& heroId, const ItemId& runeId, const ItemId& fusionItemId) {
    sendMsg(CS_RUNE_SKILL_FUSION{orZero(heroId), orZero(runeId), fusionItemId});
}
