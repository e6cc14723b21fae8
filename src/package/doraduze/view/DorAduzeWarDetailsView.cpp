/*
 * Shows one fight with both its players and leads on to watching it or to its report. active()
 * keeps a copy of the fight, from which the click handlers take the battle's id.
 */
#include "package/doraduze/view/DorAduzeWarDetailsView.h"

#include "core/mvc/ViewKit.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/view/DorAduzeParts.h"
#include "platform/qx/StateContainer.h"

namespace {

// The values are the state numbers given to sc_state: 0 for a finished fight, 1 for one that is
// not.
enum WatchButton { kFought, kAwaited };

}  // namespace

void DorAduzeWarDetailsView::bindAllEvents() {
    onClick("btn_watch", &DorAduzeWarDetailsView::watch);
    onClick("btn_see", &DorAduzeWarDetailsView::watch);
    onClick("btn_data", [this] { DorAduzeController::get().reqReport(_fight.battle_id); });
}

void DorAduzeWarDetailsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_GuessStage, [this] {
        DorAduzeController::get().reqBattleInfoByNum(_fight.battle_num, _fight.player1.player_info.player_id);
    });
}

void DorAduzeWarDetailsView::active(const DorAduzeBattleInfoVo& fight) {
    _fight = fight;
    showFight(*find("wt_all"), {_fight.player1, _fight.player2, _fight.getIsEnd(), _fight.win_player});
    find("btn_data")->setVisible(_fight.getIsEnd());
    find<StateContainer>("sc_state")->setState(_fight.getIsEnd() ? kFought : kAwaited);
    // Comes last, since btn_data takes part only when the fight has ended.
    find("wt_actions")->restack();
}

void DorAduzeWarDetailsView::watch() const {
    watchFight(_fight.battle_id);
}
