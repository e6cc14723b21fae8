/*
 * Runs the dialogs that found a team, rename it, change its terms or remove a member. The first
 * three share a cycle: confirm checks the input, beginRequest marks the request as running, the
 * controller sends it, and the matching result event ends the mark and closes the dialog on
 * success. Removing a member stands outside this cycle and closes without waiting.
 */
#include "package/teamarena/view/TeamArenaDialogs.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/EnteredText.h"
#include "package/guild/model/GuildDefine.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHasTeam{54039}, kSameName{54074}, kTooShort{54080};
const TeamArenaModel& arena() {
    return TeamArenaController::get().getModel();
}

/// Toasts what is wrong with it.
std::optional<std::string> takeTeamName(const EditBox& box) {
    // White space is left out of the count, so blanks cannot fill up a short name. The remaining
    // checks, such as the one for forbidden words, are left to takeEnteredText, which reads the
    // box itself.
    if (utf8::length(removeWhiteSpace(box.getText())) >= GuildDefine::GUILD_NAME_MIN_STR_LEN)
        return takeEnteredText(box, kTooShort, CommonText::kForbiddenWords);
    TipsController::get().showTips(kTooShort);
    return std::nullopt;
}

}  // namespace

void TeamChangeDialog::bindFrameEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", [this] { confirm(); });
}

void TeamChangeDialog::onResult(int result) {
    // Ends the request for failures as well, so that the player can correct the input and confirm
    // again in the same dialog.
    _request.end();
    if (result == kSuccess) close();
}

void TeamArenaCreateView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TeamArena_Create_Result, &TeamArenaCreateView::onResult);
}

void TeamArenaCreateView::confirm() {
    if (arena().getHasTeam()) return TipsController::get().showTips(kHasTeam);
    const std::optional<std::string> name = takeTeamName(*_name);
    // The name is tested first on purpose: a request begun without a valid name would send
    // nothing, and no result would come to end it.
    if (name && beginRequest()) TeamArenaController::get().reqCreateTeam(*name, _terms->get());
}

void TeamArenaChangeNameView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TeamArena_ChangeName, &TeamArenaChangeNameView::onResult);
}

void TeamArenaChangeNameView::confirm() {
    const std::optional<std::string> name = takeTeamName(*_name);
    if (!name) return;
    // An unchanged name is turned down here, before the request begins, so the button stays
    // usable.
    if (*name == arena().getMyTeamVo().getTeamName()) return TipsController::get().showTips(kSameName);
    if (beginRequest()) TeamArenaController::get().reqModifyTeamName(*name);
}

void TeamArenaChangeConditionView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TeamArena_ChangeCondition, &TeamArenaChangeConditionView::onResult);
}

void TeamArenaChangeConditionView::active() {
    const TeamArenaVo& team = arena().getMyTeamVo();
    // Starts from the team's present terms, so confirming without a change sends the same values
    // back.
    _terms->show({team.getLimitFightIndex(), team.getLimitLevelIndex(), team.getVerify()});
}

void TeamArenaChangeConditionView::confirm() {
    if (beginRequest()) TeamArenaController::get().reqModifyTeamCondition(_terms->get());
}

void TeamArenaKickView::bindAllEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", [this] {
        TeamArenaController::get().reqKickOffTeam(_member);
        close();
    });
}

// Keeps only the id for the request; the rest of the member is needed just for display.
void TeamArenaKickView::active(const TeamArenaPlayerInfoVo& member) {
    _member = member.player_id;
    showTeamPlayer(*find("wt_player"), member);
}
