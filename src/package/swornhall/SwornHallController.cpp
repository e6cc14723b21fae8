/*
 * Links the sworn hall's screens with the server and the model. The request methods only send a
 * packet and change nothing locally; the model changes when the answer reaches one of the onSC
 * handlers. Those handlers update the model first and then, where the player should notice, fire
 * an event or open a result screen. The fight preview and the skill reset preview bypass the model
 * and go to listeners as events. The checks for red dots and locks are computed afresh from the
 * model on each call.
 */
#include "package/swornhall/SwornHallController.h"

#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/guide/GuideController.h"
#include "package/hero/Roster.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/SwornPreviewHeroVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kScienceLocked{608318};
/// As the player sees the hall's level.
constexpr ParamId<int> kScienceOpenLevel{425};

}  // namespace

void SwornHallController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SwornStageChange,
                          [] { GuideController::get().doGuide(GuideId::SowrnBreakTalkGuide); });
}

void SwornHallController::registerSocketHandler() {
    handle(&SwornHallController::onSCSwornInfo, &SwornHallController::onSCPeachSwornInfo,
           &SwornHallController::onSCUpdateSwornInfo, &SwornHallController::onSCUpdateSwornLv,
           &SwornHallController::onSCUpdatePeachSwronInfo, &SwornHallController::onSCGetSwornHeroFight,
           &SwornHallController::onSCScienceSkillPanel, &SwornHallController::onSCUpdateScienceSkill);
    // The event's payload is the packet SC_RESET_GATHERING_SCIENCE_PANEL itself, so it needs no
    // handler of its own here.
    relay(Event::UpdateResetSkill);
}

void SwornHallController::openSwornView(SwornHallPage page, const PeachSeat& seat) {
    if (FuncOpenController::get().isFuncOpen(Func_ID_SwronHall, true))
        Game().UI.openUI(UI::SwornHallView, {page, seat});
}

Ref<HeroVo> SwornHallController::createSwornPreviewHero(const PeachSeat& seat) const {
    const Ref<HeroVo> hero = findHero(seat.heroId), leader = findHero(seat.leaderId);
    return hero && leader ? make<SwornPreviewHeroVo>(*hero, *leader, seat.pos) : nullptr;
}

bool SwornHallController::isScienceOpen() const {
    // The bound is compared with getDisplayLv, the level as the player sees it, and not with
    // getSwornHallLv, by which checkRedDot looks up the table.
    return getModel().getDisplayLv() >= ConfigManager::getSystemParam(kScienceOpenLevel) &&
           FuncOpenController::get().isFuncOpen(Func_ID_JZArena);
}

void SwornHallController::openSwornSkillUpgrade() {
    if (isScienceOpen())
        Game().UI.openUI(UI::SwornSkillView);
    else
        TipsController::get().showTips(kScienceLocked, ConfigManager::getSystemParam(kScienceOpenLevel));
}

bool SwornHallController::checkRedDot() const {
    const SwornHallModel& hall = getModel();
    if (!FuncOpenController::get().isFuncOpen(Func_ID_SwronHall) || !hall.isComplete() || !hall.hasBrokenThrough())
        return false;
    const auto level = ConfigManager::getGatheringHallUpCfg(hall.getSwornHallLv());
    // The row is tested first, since a level without one has no cost to read. getCost depends on
    // the experience so far: with total_exp at 100, an experience of 40 gives the price of one
    // more step, and 100 gives the price of the level itself. At the highest level the answer is
    // false whatever the player holds.
    return level && hall.getSwornHallLv() != hall.getMaxLv() &&
           isCostHeld(level->getCost(hall.getUpgradeExp()), Holdings::count);
}

bool SwornHallController::checkScienceUpgrade() const {
    return isScienceOpen() && getModel().isShowSkillRed();
}

// Placing and removing share one packet and differ only in its action.
void SwornHallController::reqSetSwornHero(int seat, const HeroId& heroId) {
    sendMsg(CS_SET_SWORN_HERO{SwornSeatAction::Place, seat, heroId});
}

void SwornHallController::reqRemoveSwornHero(int seat, const HeroId& heroId) {
    sendMsg(CS_SET_SWORN_HERO{SwornSeatAction::Remove, seat, heroId});
}

void SwornHallController::reqCleanSwornCD(int seat) {
    sendMsg(CS_CLEAN_SWORN_CD{seat});
}

void SwornHallController::reqUnlockSeat(int seat) {
    sendMsg(CS_UNLOCK_SEAT{seat});
}

void SwornHallController::reqUpgradeSwornlv() {
    sendMsg(CS_UPGRADE_SWORN_LV{});
}

void SwornHallController::reqBreakSwornLv() {
    sendMsg(CS_BREAK_SWORN_LV{});
}

void SwornHallController::reqBreakMaxLv() {
    sendMsg(CS_GET_BREAK_MAX_LV{});
}

void SwornHallController::reqPeachSwron(PeachSwornType type, const PeachSeat& seat) {
    // The packet wants leader, position and hero, while PeachSeat holds leader, hero and position.
    // Both ids are of the same type, so a swap of the two would still compile.
    sendMsg(CS_PEACH_SWORN{type, seat.leaderId, seat.pos, seat.heroId});
}

void SwornHallController::reqSwornHeroFight(const PeachSeat& seat) {
    sendMsg(CS_GET_SWORN_HERO_FIGHT{seat.leaderId, seat.pos, seat.heroId});
}

// A recast gives a result that waits in recast_gems until reqSaveGem is sent for the same hero and
// slot. Runes take the same two steps with recast_runes.
void SwornHallController::reqRefreshGem(const HeroId& heroId, int slot) {
    sendMsg(CS_REFRESH_GEM{heroId, slot});
}

void SwornHallController::reqSaveGem(const HeroId& heroId, int slot) {
    sendMsg(CS_REFRESH_GEM_SAVE{heroId, slot});
}

void SwornHallController::reqRefreshRune(const HeroId& heroId, int slot) {
    sendMsg(CS_REFRESH_RUNE{heroId, slot});
}

void SwornHallController::reqSaveRune(const HeroId& heroId, int slot) {
    sendMsg(CS_REFRESH_RUNE_SAVE{heroId, slot});
}

// Talents have neither a save packet nor a column for waiting results, so this one request is the
// whole exchange from the player's side.
void SwornHallController::refreshTalent(const HeroId& heroId, int slot, int talentId) {
    sendMsg(CS_REFRESH_TALENT{heroId, slot, talentId});
}

void SwornHallController::reqUpdateSkill(JOB type) {
    sendMsg(CS_UPGRADE_GATHERING_SCIENCE{type});
}

void SwornHallController::reqResetSkillPreview(JOB type) {
    sendMsg(CS_RESET_GATHERING_SCIENCE_PANEL{type});
}

void SwornHallController::reqResetSkill(JOB type) {
    sendMsg(CS_RESET_GATHERING_SCIENCE{type});
}

void SwornHallController::onSCSwornInfo(const SC_SWORN_INFO& packet) {
    getModel().parseSwornInfo(packet);
    // Fired after the parse, so that a listener which calls checkRedDot gets its answer from the
    // new data.
    fireGlobalEvent(Event::SwornHallRedDot);
}

void SwornHallController::onSCPeachSwornInfo(const SC_PEACH_SWORN_INFO& packet) {
    getModel().parsePeachSwornInfo(packet.list);
}

void SwornHallController::onSCUpdateSwornInfo(const SC_UPDATE_SWORN_INFO& packet) {
    getModel().updateSwornList(packet);
    // The seat shown is read back from the model, so updateSwornList has to run first. A packet
    // without a hero opens nothing.
    if (packet.heroId) Game().UI.openUI(UI::SwornResultView, *getModel().getSwornInfoBySeat(packet.seat));
}

void SwornHallController::onSCUpdateSwornLv(const SC_UPDATE_SWORN_LV& packet) {
    SwornHallModel& hall = getModel();
    // Both former values have to be read before updateSwornHallLv overwrites them, or no change
    // could be found below.
    const int formerLevel = hall.getSwornHallLv();
    const Amount formerExp = hall.getUpgradeExp();
    hall.updateSwornHallLv(packet);
    // A change of level takes precedence: going from level 4 with 100 experience to level 5 with 0
    // fires only level_change. A packet that alters just the stage or the highest level fires
    // neither event here.
    if (packet.lv != formerLevel)
        fireGlobalEvent(Event::UpdateSwornHallLv, SwornHallUpdateType::level_change);
    else if (packet.exp != formerExp)
        fireGlobalEvent(Event::UpdateSwornHallLv, SwornHallUpdateType::exp_change);
}

void SwornHallController::onSCUpdatePeachSwronInfo(const SC_UPDATE_PEACH_SWRON_INFO& packet) {
    // On a release the packet's seat carries no hero id, so the hero is taken from what the model
    // returns. Without one no result is shown.
    const HeroId heroId = getModel().udpatePeachInfo(packet.leaderId, packet.seat);
    // No seat id means a release, whatever leaderId holds. A seat id without leaderId means a
    // binding, and with both set no result screen opens.
    const bool isRelease = !packet.seat.id;
    // Any other change is a recast, which the open screens show.
    const bool isBinding = !isRelease && !packet.leaderId;
    if (heroId && (isRelease || isBinding))
        Game().UI.openUI(UI::PeachSwornResultView, {heroId, packet.fight, packet.attrs, isBinding});
}

void SwornHallController::onSCGetSwornHeroFight(const SC_GET_SWORN_HERO_FIGHT& packet) {
    // Leader, position and hero are sent along with the fight power, so that a listener can tell
    // which seat the answer belongs to. The event calls the leader heroId and the hero sworn_id,
    // so the order of these values matters.
    fireGlobalEvent(Event::PeachSwornPreviewInfo, {packet.leaderId, packet.pos, packet.heroId, packet.fight});
}

void SwornHallController::onSCScienceSkillPanel(const SC_SCIENCE_SKILL_PANEL& packet) {
    getModel().updateSkillData(packet.skills);
}

void SwornHallController::onSCUpdateScienceSkill(const SC_UPDATE_SCIENCE_SKILL& packet) {
    // A single skill takes the same path as the whole panel, as a list of one, so updateSkillData
    // has to cope with a list that names only some of the skills.
    getModel().updateSkillData({{packet.type, packet.lv}});
}
