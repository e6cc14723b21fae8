/*
 * Keeps the roster in step with the server and passes the changes on as global events. A list
 * packet replaces, extends or updates the heroes according to its type. An update also compares
 * the totals before and after, so that a change of fight can be shown. The request methods only
 * send: the model changes when an answer comes in through the handlers bound in
 * registerSocketHandler.
 */
#include "package/hero/HeroController.h"

#include "base/Ranges.h"
#include "core/timer/TimerManager.h"
#include "package/common/DiamondQuestion.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"

namespace {

constexpr TextId kAskToBuyPlaces{12770};
constexpr std::string_view kDiamondIcon =
    "<image valign=center width = 39 height = 39 color = '#ffffff' src=icons/item/3.png></image>";

// The hero button's dot is costly, so it waits for the packets that follow.
constexpr double kRedDotAfterFullList = 0.5;
constexpr double kRedDotAfterUpdate = 0.8;

// Hands back the timer's id, which the full list keeps so that it can cancel a delay still
// running.
TimerManager::Id announceRedDotIn(double delay) {
    return TimerManager::get().delayToTime(detached([] { fireGlobalEvent(Event::UpdateMainUIHeroBtnRed); }), delay);
}

/// The totals of the first listed hero that is in the roster.
std::optional<AttrMap> firstTotals(const std::vector<HeroId>& ids) {
    // Ids that are not in the roster are passed over. An empty list, or one with no known hero,
    // gives nullopt, and updateHeroes then shows no change of fight.
    for (const HeroId& id : ids)
        if (const Ref<HeroVo> hero = findHero(id)) return HeroCalculate::calHeroAttrList(*hero);
    return std::nullopt;
}

// Each gain is after minus before: attack going from 500 to 620 gives 120, and a drop gives a
// negative number. The four listed attributes are itemised, while the fight is rated from the
// whole maps.
void showFightChange(const AttrMap& before, const AttrMap& after) {
    AttrMap gains;
    for (const int attr : {ATTR::ATK, ATTR::DEF, ATTR::HP, ATTR::SPEED}) gains.set(attr, after[attr] - before[attr]);
    const Amount oldFight = AttributeRules::getFight(before);
    HeroController::get().showHeroUpFightEffectView(oldFight, AttributeRules::getFight(after) - oldFight, gains);
}

void updateHeroes(const std::vector<ServerHero>& entries) {
    const std::vector<HeroId> ids = mapped(entries, &ServerHero::id);
    // A hero whose totals cannot be computed must still take the update that may mend it.
    std::optional<AttrMap> before;
    // Must run before the roster takes the update, or both readings would be the new totals. If
    // the calculation throws, `before` stays empty and the comparison at the end is skipped.
    guard([&] { before = firstTotals(ids); });
    roster().updateHeroes(entries);

    fireGlobalEvent(Event::HERO_HOLY_MANAGE_UPDATE);
    // When this returns true, neither the general update event nor the delayed dot is sent.
    if (!HeroDetailController::get().updateOpenHeroView(ids)) {
        fireGlobalEvent(Event::HERO_INFO_UPDATE, {ids});
        announceRedDotIn(kRedDotAfterUpdate);
    }
    if (const std::optional<AttrMap> after = firstTotals(ids); before && after) showFightChange(*before, *after);
}

// The roster is changed before the event, so listeners get ids and should not expect to look the
// heroes up.
void onSCRemoveHero(const SC_REMOVE_HERO& packet) {
    roster().removeHeroes(packet.ids);
    fireGlobalEvent(Event::HERO_INFO_DEL, {packet.ids});
}

void onSCUpdateMaxPos(const SC_UPDATE_MAX_POS& packet) {
    roster().setHeroCap(packet.capacity);
    fireGlobalEvent(Event::HERO_CAP_UPDATE);
}

// The middle step of buying places: CSUpdateMaxPosPreview asks for the offer, this puts its price
// and places to the player, and the callback sends CSUpdateMaxPos. The new cap is stored when
// onSCUpdateMaxPos arrives.
void onSCUpdateMaxPosPreview(const SC_UPDATE_MAX_POS_PREVIEW& offer) {
    askForDiamonds(offer.price, detached([] { HeroController::get().CSUpdateMaxPos(); }),
                   {.question = lang(kAskToBuyPlaces, kDiamondIcon, offer.price, offer.places)});
}

}  // namespace

void HeroController::registerSocketHandler() {
    // A member, unlike the handlers bound next, because it keeps the timer id in the controller.
    handle(&HeroController::onSCRequestHeroList);
    handleWith(onSCRemoveHero, onSCUpdateMaxPos, onSCUpdateMaxPosPreview);
    relay(Event::HERO_GRADE_INFO);
}

void HeroController::onDestroy() {
    // The timer manager may already be gone here, hence tryGet. The exchange clears the id, so it
    // is not used again.
    if (TimerManager* timers = TimerManager::tryGet()) timers->removeTimer(std::exchange(_updateMainUIReddotTimer, 0));
    BaseController::onDestroy();
}

void HeroController::onSCRequestHeroList(const SC_REQUEST_HERO_LIST& packet) {
    switch (packet.type) {
        case HeroListType::Full:
            getModel().replaceHeroes(packet.heroes);
            // Heroes and cap are both in place before the event, so a listener never sees a new
            // list with an old cap.
            getModel().setHeroCap(packet.capacity);
            fireGlobalEvent(Event::HERO_INFO_ALL);
            // A second full list within the half second cancels the first announcement, so the
            // delay starts again.
            TimerManager::get().removeTimer(_updateMainUIReddotTimer);
            _updateMainUIReddotTimer = announceRedDotIn(kRedDotAfterFullList);
            break;
        case HeroListType::Added:
            // The event carries what addHeroes returns, not the packet's entries. The dot is
            // announced at once here, without a delay.
            fireGlobalEvent(Event::HERO_INFO_ADD, {getModel().addHeroes(packet.heroes)});
            fireGlobalEvent(Event::UpdateMainUIHeroBtnRed);
            break;
        case HeroListType::Updated: updateHeroes(packet.heroes); break;
    }
}

void HeroController::CSRequestHeroList() {
    sendMsg(CS_REQUEST_HERO_LIST{});
}

void HeroController::CSUpdateMaxPosPreview() {
    sendMsg(CS_UPDATE_MAX_POS_PREVIEW{});
}

void HeroController::CSUpdateMaxPos() {
    sendMsg(CS_UPDATE_MAX_POS{});
}

void HeroController::CSHeroLock(const HeroId& heroId, bool lock) {
    sendMsg(CS_HERO_LOCK{heroId, lock});
}

void HeroController::CSShareHero(const HeroId& heroId, ChatDefine::channelID channel) {
    sendMsg(CS_SHARE_HERO{heroId, channel});
}

void HeroController::reqHereGrade(const HeroId& heroId) {
    sendMsg(CS_HERO_GRADE{heroId});
}
