/*
 * Holds three small screens of the war: the season's opening picture, a passing banner and the
 * log. The banner closes itself and then fires an event that tells the rest of the game it is
 * done. The log asks for its entries when a tab is chosen and fills its list when the reply
 * arrives.
 */
#include "package/nationalwar/view/NationalWarNotices.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "platform/qx/ListBox.h"

void NationalWarStartView::active() {
    const auto season = NationalWarController::get().getModel().getSeasonCfg();
    // Without a season the screen keeps what its layout holds.
    if (!season) return;
    find("img_bg")->setPicture(PathUtil::getPngPath(fmt::format("nationalwar/startBg{}", season->Illustration_id)));
    find<RichLabel>("rlab1")->setText(lang(season->des2));
    find("wt_content")->restack(Fit::Self);
}

void NationalWarNoteView::active(const std::string& note) {
    constexpr double kShown = 2, kFade = 1, kGap = 0.3;
    find<RichLabel>("rlab1")->setText(UIUtil::getCenterText(note));
    const Ref<Widget> banner = find("wt1");
    // A note that comes while another is showing takes over the banner. The old sequence must
    // stop, or its fade and close would cut the new note short, and the alpha may be partly faded
    // by then.
    banner->stopAllActions();
    banner->setAlpha(1);
    banner->runAction(act::sequence(act::delay(kShown), act::fadeTo(kFade, 0), act::call(whileAlive([this] {
                                        close();
                                        // The event follows 3.3 seconds after the note appeared: 2
                                        // shown, 1 fading and 0.3 of pause. The delay runs on the
                                        // game's timer because this screen has closed by then.
                                        Game().Timer.delayCallback(
                                            kGap, detached([] { fireGlobalEvent(Event::NatioinalWar_Note); }));
                                    }))));
}

void NationalWarLogView::bindAllEvents() {
    onClick("btn_ok", &NationalWarLogView::close);
}

void NationalWarLogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_Log, &NationalWarLogView::onLog);
}

void NationalWarLogView::active() {
    _tabs->show({.onChosen = detached([](int tab) {
                     NationalWarController::get().reqNationalLogs(tab == 0 ? NationalLogType::War
                                                                           : NationalLogType::Own);
                 })});
}

/// Until the log of a newly chosen tab has come, that of the other stays.
void NationalWarLogView::onLog(const SC_NATIONAL_LOGS& log) {
    constexpr TextId kNothingYet{600414};
    // A reply can arrive after the player has changed tabs. It is dropped, so it cannot fill the
    // list under the wrong tab.
    if (log.type != (_tabs->getChosen() == 0 ? NationalLogType::War : NationalLogType::Own)) return;
    // The list is turned round, so the last entry received stands at the top.
    const std::vector<NationalLogEntry> newestFirst(log.list.rbegin(), log.list.rend());
    setItemsOrNotice(
        *find<qx::ListBox>("pgv_log"), newestFirst,
        [](Widget& row, const NationalLogEntry& entry) {
            row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHMS(entry.time));
            row.find<RichLabel>("rlab_content")->setText(entry.content);
        },
        kNothingYet, ScrollPosition::Reset);
}
