/*
 * Handles the holies of the hero bag: it sends the requests to unlock, raise and reset them, and
 * takes in their state. Answers to the raising requests are not judged by a result code; instead
 * the handler of SC_UPDATE_HOLY compares the record from before the update with the new one and
 * shows the progress it finds. That is why the old record has to be fetched before the model is
 * updated.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/common/AttrTexts.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHolyLocked{13475};

/// Toasts the first `count` of the attributes.
void showGains(const AttrValues& attrs, int count) {
    const auto describe = [](const AttrValue& attr) { return getAttrName(attr.type) + attrGainText(attr); };
    TipsController::get().showTips(join(mapped(subTable(attrs, 1, count), describe), ", "));
}

template <class View>
void open(Screen<View, CAMP> screen, CAMP camp) {
    Game().UI.openUI(screen, camp);
}

/// Only the greatest kind of progress is shown.
void showProgress(const HeroHolyVo& before, const ServerHoly& now) {
    // The checks go from the greatest step to the least, and each one that matches ends the
    // search. If both step and level have risen, just the step is shown. If level goes from 4 to 5
    // while experience drops, the level screen still opens, as experience is looked at last.
    // Values that stay equal or fall, as after a reset, show nothing.
    if (before.getState() == 0 && now.state == 1) return open(UI::HeroHolyUnlockResultView, now.id);
    if (before.getStep() < now.step) {
        if (now.step % HeroHolyVo::kStageSteps == 0) return open(UI::HeroHolyUpStepResultView, now.id);
        // The list counts from 0 and steps from 1, so reaching step 3 reads entry 2. A step
        // without an entry shows no toast.
        if (const auto* step = tryAt(before.getCfg()->holy_step, now.step - 1LL)) showGains(step->holy_att, 1);
    } else if (before.getLv() < now.lv) {
        open(UI::HeroHolyUpLvResultView, now.id);
    } else if (before.getExp() < now.exp) {
        // Here the row is found by the level itself, without the shift by one that steps need.
        if (const auto* level = findValue(before.getCfg()->holy_lv, now.lv)) showGains(level->add_att, 2);
    }
}

HeroBagModel& bag() {
    return HeroBagController::get().getModel();
}

void onSCHolyInfo(const SC_HOLY_INFO& packet) {
    // The full list starts from initHolyInfo and lays the packet's rows over it, while
    // onSCUpdateHoly applies its rows to what is there.
    bag().getHolies().initHolyInfo();
    bag().getHolies().updateHolyInfo(packet.list);
    fireGlobalEvent(Event::UpdateMainUIHeroBtnRed);
}

void onSCUpdateHoly(const SC_UPDATE_HOLY& packet) {
    HeroHolies& holies = bag().getHolies();
    // The update replaces the record, so this one keeps the old values.
    const Ref<HeroHolyVo> before = packet.list.empty() ? nullptr : holies.getHolyVo(packet.list.front().id);
    holies.updateHolyInfo(packet.list);
    fireGlobalEvent(Event::HERO_HOLY_UPDATE);
    // Progress is shown for the first row of the packet, even if more were updated. `before` is
    // null for an empty packet or a camp without a record, and then nothing is shown.
    if (before) showProgress(*before, packet.list.front());
    fireGlobalEvent(Event::UpdateMainUIHeroBtnRed);
}

void onSCResetHolyStepPreview(const SC_RESET_HOLY_STEP_PREVIEW& packet) {
    // `isTotem` is left at false, so the listener in HeroBagController opens the dialog only while
    // the bag is open.
    fireGlobalEvent(Event::HERO_HOLY_RESET_PREVIEW, {packet.id, packet.awards});
}

}  // namespace

void HeroBagController::registerHolyHandlers() {
    handleWith(onSCHolyInfo, onSCUpdateHoly, onSCResetHolyStepPreview);
    // An unlock is shown from SC_UPDATE_HOLY, when the state goes from 0 to 1, so this answer has
    // nothing to add.
    ignore<SC_UNLOCK_HOLY>();
}

bool HeroBagController::isHolyOpen(bool tells) const {
    const bool isOpen = HeroHolies::isOpen();
    // The toast appears only when the holies are closed and the caller wants it; a mere query
    // stays silent.
    if (!isOpen && tells) TipsController::get().showTips(kHolyLocked);
    return isOpen;
}

void HeroBagController::CSUnlockHoly(CAMP camp, const std::vector<HeroId>& heroIds) {
    sendMsg(CS_UNLOCK_HOLY{camp, heroIds});
}

void HeroBagController::CSHolyUpLv(CAMP camp) {
    sendMsg(CS_HOLY_UP_LV{camp});
}

void HeroBagController::CSHolyUpStep(CAMP camp) {
    sendMsg(CS_HOLY_UP_STEP{camp});
}

void HeroBagController::reqResetHolyStepPreview(CAMP camp) {
    sendMsg(CS_RESET_HOLY_STEP_PREVIEW{camp});
}

void HeroBagController::reqResetHolyStep(CAMP camp) {
    sendMsg(CS_RESET_HOLY_STEP{camp});
}
