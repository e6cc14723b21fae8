/*
 * Keeps the timed and the permanent gifts in step with the server and turns new ones into
 * confirmation dialogs that lead to the gift view. Each packet is first written to the model, then
 * announced by an event, and only then may a dialog open, so listeners read the new list. A hero's
 * gift takes a detour: its star is stored in the model until offerStarGift is called. Permanent
 * gifts are offered by their own handler and never pass through offer.
 */
#include "package/activity/timegift/ActivityTimeGiftController.h"

#include "core/GameMode.h"
#include "package/activity/timegift/ActivityTimeGiftEvents.h"
#include "package/activity/timegift/ActivityTimeGiftProtocol.h"
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"
#include "package/common/CommonTexts.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"

using enum TimeLimitGiftType;

namespace {

/// Each asks whether to look. The first two are around the star or the level, the others around the gift's name.
constexpr TextId kForStar{32001}, kForLevel{32002}, kNamed{32003}, kForFeature{32030};

/// A gift for a hero's star waits until the player has seen the hero.
bool isOfferedAtOnce(const ActivityGiftInfoVo& gift) {
    // Relies on the order of the enum: this covers the values 2 to 9, from Level to ReqEquip3.
    // Hero, which is 1, and the lasting features from 10 on are left out.
    return gift.type >= Level && gift.type <= ReqEquip3;
}

TipsDialogOptions offerOptions(Callback<> onCancel = {}) {
    return {.okLabel = lang(CommonText::kGo),
            .cancelLabel = lang(CommonText::kCancel2),
            .cancelCallBack = std::move(onCancel)};
}

/// Either kind of record may bring a permanent gift to mind.
template <class Record>
void findForever(const std::vector<Record>& records, std::optional<TextId>& name) {
    // Each match overwrites the one before, so the last wins. The name is left alone when nothing
    // matches, which lets two calls in a row share one result.
    for (const Record& record : records)
        if (record.tab == 1 || isForeverGiftType(record.type)) name = record.name;
}

}  // namespace

void ActivityTimeGiftController::registerSocketHandler() {
    handle<SC_TIME_LIMIT_GIFT_INFO>([this](const SC_TIME_LIMIT_GIFT_INFO& packet) {
        getModel().timed().replace(packet.list);
        fireGlobalEvent(Event::TimeLimitGiftInfo);
    });
    handle<SC_FOREVER_GIFT_INFO>([this](const SC_FOREVER_GIFT_INFO& packet) {
        getModel().forever().replace(packet.list);
        fireGlobalEvent(Event::TimeLimitGiftInfo);
    });
    handle(&ActivityTimeGiftController::onSCUpdateTimeLimitGift);
    handle(&ActivityTimeGiftController::onSCUpdateForeverGift);
}

void ActivityTimeGiftController::onSCUpdateTimeLimitGift(const SC_UPDATE_TIME_LIMIT_GIFT& packet) {
    getModel().timed().update(packet.added, packet.changed, packet.removed);
    fireGlobalEvent(Event::TimeLimitGiftUpdate);

    // There is one confirmation, so the player sees the last offer only.
    const ActivityGiftInfoVo* offered = nullptr;
    for (const ActivityGiftInfoVo& gift : packet.added) {
        // The star is the first number of the key. An empty key gives 0, which the model takes as
        // no star.
        if (gift.type == Hero) getModel().setHeroStar(gift.getTargetKey());
        // With a Level and then an Equip gift added, the Equip gift is offered. The pointer refers
        // into the packet and is used only within this call.
        if (isOfferedAtOnce(gift)) offered = &gift;
    }
    if (offered) offer(*offered);
}

void ActivityTimeGiftController::offer(const ActivityGiftInfoVo& gift) {
    // Counts from Excursion, value 4, upwards; Level and Equip gifts leave the open screens alone.
    const bool closesOthers = gift.type >= Excursion;
    // The id is copied because the gift belongs to the packet, which may be gone when the player
    // answers.
    const auto onOk = whileAlive([this, id = gift.gift_id, closesOthers] {
        getModel().setHeroStar(0);
        // A lesson would wait for ever for a screen that is gone.
        if (closesOthers && !GuideController::get().isGuiding()) Game().UI.closeAllDialogOpenUI();
        openActivityTimeLimitGiftView({.giftId = id});
    });
    // Either answer clears the waiting star, so offerStarGift will not follow up with a second
    // offer afterwards.
    const TipsDialogOptions options = offerOptions(whileAlive([this] { getModel().setHeroStar(0); }));
    TipsController& tips = TipsController::get();
    // Only Level puts a number into its text; the others use the gift's translated name.
    switch (gift.type) {
        case Equip: return tips.openCustomTipsMessageView(lang(kNamed, lang(gift.name)), onOk, options);
        // The victory or what has just opened may be celebrated above these.
        case Level:
            return tips.openCustomTipsMessageLowHierarchyView(lang(kForLevel, gift.getTargetKey()), onOk, options);
        case Open: return tips.openCustomTipsMessageLowHierarchyView(lang(kForFeature, lang(gift.name)), onOk, options);
        default: return tips.openCustomTipsMessageView(lang(kForFeature, lang(gift.name)), onOk, options);
    }
}

void ActivityTimeGiftController::onSCUpdateForeverGift(const SC_UPDATE_FOREVER_GIFT& packet) {
    getModel().forever().update(packet.added, packet.changed, packet.removed);
    fireGlobalEvent(Event::TimeLimitGiftUpdate);
    // The list and the event are already dealt with, so a running guide suppresses the dialog
    // alone. Nothing is stored for later, so this offer is not repeated when the guide ends.
    if (GuideController::get().isGuiding()) return;

    std::optional<TextId> name;
    findForever(packet.added, name);
    // Runs second, so a changed permanent gift takes precedence over an added one.
    findForever(packet.changed, name);
    if (!name) return;
    TipsController::get().openCustomTipsMessageView(lang(kNamed, lang(*name)), whileAlive([this] {
                                                        // Asked again at the tap, since a guide may have
                                                        // begun while the dialog was open.
                                                        if (!GuideController::get().isGuiding())
                                                            Game().UI.closeAllDialogOpenUI();
                                                        // No id is passed on, so the view starts at the
                                                        // first permanent gift.
                                                        openActivityTimeLimitGiftView({.isForever = true});
                                                    }),
                                                    offerOptions());
}

void ActivityTimeGiftController::openActivityTimeLimitGiftView(const TimeLimitGiftChoice& choice) {
    Game().UI.openUI(UI::ActivityTimeLimitGiftView, choice);
}

void ActivityTimeGiftController::offerStarGift() {
    const int star = getModel().getHeroStar();
    if (star == 0) return;
    // The view opens without a choice and so starts at the first timed gift, which need not be the
    // hero's.
    TipsController::get().openCustomTipsMessageView(
        lang(kForStar, star), whileAlive([this] { openActivityTimeLimitGiftView(); }), offerOptions());
    // Cleared as soon as the dialog is requested, whatever the answer, so that the next closing
    // screen finds 0 and asks nothing.
    getModel().setHeroStar(0);
}
