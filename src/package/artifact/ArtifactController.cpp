/*
 * Connects the artifact screens, the server and the artifact model. Screens call the request
 * methods, which only send a message; the server's packets come back through the onSC handlers,
 * which update the model, fire an event or open a view. Changes to the bag or the coins fire
 * ArtifactRed, which carries no state, so listeners have to ask isShowArtifactRed. The open
 * methods pass their arguments on to the UI manager and keep nothing.
 */
#include "package/artifact/ArtifactController.h"

#include "core/GameMode.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/bag/BagEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GlobalEvents.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSkillRaised{15054};

/// The props on which red dots depend: materials of levels, materials of skills, and magic forms.
constexpr std::array kWatchedProps{5, 6, ITEM_SUB_TYPE::ArtifactMagic};

// The spirit is recognised by its id, even without an item configuration. For other items the type
// is checked before the sub type, so a 5 on something that is not a prop does not count. An
// unknown id is not watched.
bool isWatched(int tid) {
    const auto item = ConfigManager::getItemConfig(tid);
    return tid == ITEM_TID::ArtifactSpirit ||
           (item && item->type == ITEM_TYPE::PROP && contains(kWatchedProps, item->sub_type));
}

}  // namespace

void ArtifactController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &ArtifactController::onBagUpdate);
    // Coins are not filtered as the bag is: each update fires the event.
    addGlobalEventHandler(Event::UPDATE_COIN, [] { fireGlobalEvent(Event::ArtifactRed); });
}

// A packet reaches its handler only if the handler is listed here, so a new onSC method must be
// added as well.
void ArtifactController::registerSocketHandler() {
    handle(&ArtifactController::onSCArtifactInfo, &ArtifactController::onSCUpdateArtifact,
           &ArtifactController::onSCUpdateTask, &ArtifactController::onSCActiveArtifact, &ArtifactController::onSCUpLv);
    handle(&ArtifactController::onSCUpdateMagic, &ArtifactController::onSCUpdateMagicTask,
           &ArtifactController::onSCArtifactFusion, &ArtifactController::onSCArtifactMagicActive);
}

// The model is emptied so that nothing of this session remains for the next one, which begins with
// data from the server.
void ArtifactController::disconnect() {
    getModel().resetData();
}

// Asks whether the function is open before showing the view. The other open methods do not ask, so
// their callers must know that the view may be shown. Without an id the empty optional is passed
// on.
void ArtifactController::openArtifactView(std::optional<int> artifactId) {
    if (FuncOpenController::get().isFuncOpen(FUNC_ID_ARTIFACT, true)) Game().UI.openUI(UI::ArtifactView, artifactId);
}

void ArtifactController::clsoeArtifactView() {
    Game().UI.closeUI(UI::ArtifactView);
}

void ArtifactController::openArtifactListView() {
    Game().UI.openUI(UI::ArtifactListView);
}

void ArtifactController::openArtifactTipsView(int artifactId) {
    Game().UI.openUI(UI::ArtifactTipsView, artifactId);
}

void ArtifactController::openArtifactTraceView(int artifactId) {
    Game().UI.openUI(UI::ArtifactTraceView, artifactId);
}

void ArtifactController::openArtifactMagicView(std::optional<int> artifactId) {
    Game().UI.openUI(UI::ArtifactMagicView, {artifactId});
}

// The callback travels with the view's arguments; the controller neither calls nor keeps it.
void ArtifactController::onOpenArtifactMagicTipsView(int magicId, bool isShowBtn, const Callback<>& onUse) {
    Game().UI.openUI(UI::ArtifactMagicTipsView, {magicId, isShowBtn, onUse});
}

void ArtifactController::onOpenArtifactMagicAwardView(int magicId) {
    Game().UI.openUI(UI::ArtifactMagicAwardView, magicId);
}

void ArtifactController::onOpenSmeltView() {
    Game().UI.openUI(UI::ArtifactSmeltView);
}

// Wraps a single current id and its callback as a choice for one team. openArtifactWearsView2
// takes a ready choice and opens a different view.
void ArtifactController::openArtifactWearsView(int currentId, const Callback<void(int)>& onChosen) {
    Game().UI.openUI(UI::ArtifactWearsView, TeamCompanionChoice::forOneTeam(currentId, onChosen));
}

void ArtifactController::openArtifactWearsView2(const TeamCompanionChoice& choice) {
    Game().UI.openUI(UI::ArtifactWearsView2, choice);
}

// Computed by the model at each call and not cached here, so it may be asked right after
// ArtifactRed.
bool ArtifactController::isShowArtifactRed() const {
    return getModel().checkArtifactIsShowRed();
}

// Like the requests below, this changes nothing locally. What the player sees changes only when
// packets arrive, so callers must not count on the result after the call.
void ArtifactController::reqGetAward(int artifactId, int taskId) {
    sendMsg(CS_GET_AWARD{artifactId, taskId});
}

// The message names no artifact, unlike the one for skills, which carries the id.
void ArtifactController::reqUpLv() {
    sendMsg(CS_UP_LV{});
}

void ArtifactController::reqUpSKill(int artifactId) {
    sendMsg(CS_UP_SKILL{artifactId});
}

void ArtifactController::reqRefine() {
    sendMsg(CS_REFINE{});
}

void ArtifactController::reqRecast(int value) {
    sendMsg(CS_RECAST{value});
}

void ArtifactController::reqInlaySeal(Amount count) {
    sendMsg(CS_INLAY_SEAL{count});
}

void ArtifactController::reqGetMagicAward(int magicId, int taskId) {
    sendMsg(CS_GET_MAGIC_AWARD{magicId, taskId});
}

void ArtifactController::reqActivityMagic(int magicId) {
    sendMsg(CS_ACTIVITY_MAGIC{magicId});
}

void ArtifactController::reqArtifactMagic(int artifactId, int magicId) {
    sendMsg(CS_ARTIFACT_MAGIC{artifactId, magicId});
}

void ArtifactController::reqArtifactMagicUpLv(int magicId) {
    sendMsg(CS_ARTIFACT_MAGIC_UP_LV{magicId});
}

// The products come back in SC_ARTIFACT_FUSION and are handed on by onSCArtifactFusion.
void ArtifactController::reqArtifactMagicSmelt(int materialTid, Amount count) {
    sendMsg(CS_ARTIFACT_FUSION{materialTid, count});
}

// The search stops at the first watched item, so a change with three of them fires one event and a
// change with none fires nothing.
void ArtifactController::onBagUpdate(const BagChange& change) {
    if (std::ranges::any_of(change.updateList, [](const auto& entry) { return isWatched(entry.second.tid); }))
        fireGlobalEvent(Event::ArtifactRed);
}

// The model gets the whole packet here, while onSCUpdateArtifact passes only the list of
// artifacts.
void ArtifactController::onSCArtifactInfo(const SC_ARTIFACT_INFO& packet) {
    getModel().initArtifactListData(packet);
}

void ArtifactController::onSCUpdateArtifact(const SC_UPDATE_ARTIFACT& packet) {
    getModel().updateArtifactListData(packet.artifacts);
}

void ArtifactController::onSCUpdateTask(const SC_UPDATE_TASK& packet) {
    getModel().updateTaskList(packet.artifactId, packet.tasks);
}

// Announces the activation and leaves the model alone. Listeners get only the id and must take the
// artifact's data from the model.
void ArtifactController::onSCActiveArtifact(const SC_ACTIVE_ARTIFACT& packet) {
    fireGlobalEvent(Event::ArtifactActiveSucc, packet.artifactId);
}

// One packet answers for two kinds of growth, told apart by its kind. A result other than success
// ends here without event or message, and another kind does nothing. For a level the event is
// fired before the view opens, so listeners are told first.
void ArtifactController::onSCUpLv(const SC_UP_LV& packet) {
    if (packet.result != kSuccess) return;
    if (packet.kind == ArtifactGrowth::Level) {
        fireGlobalEvent(Event::ArtifactUpLvlSucc, packet.artifactId);
        Game().UI.openUI(UI::ArtifactUpLvlSuccView);
    } else if (packet.kind == ArtifactGrowth::Skill) {
        TipsController::get().showTips(kSkillRaised);
        fireGlobalEvent(Event::ArtifactSkillUpLvlSucc, packet.artifactId);
    }
}

void ArtifactController::onSCUpdateMagic(const SC_UPDATE_MAGIC& packet) {
    getModel().updateArtifactMagicListData(packet.magics);
}

void ArtifactController::onSCUpdateMagicTask(const SC_UPDATE_MAGIC_TASK& packet) {
    getModel().updateArtifactMagicTaskList(packet.magicId, packet.tasks);
}

// The products are not stored. They exist only in the event, so a screen that wants to show them
// must be listening when it is fired.
void ArtifactController::onSCArtifactFusion(const SC_ARTIFACT_FUSION& packet) {
    fireGlobalEvent(Event::ArtifactMagicSmelt, packet.products);
}

// The award view opens on the server's word and not on the request, so a refused activation shows
// no award.
void ArtifactController::onSCArtifactMagicActive(const SC_ARTIFACT_MAGIC_ACTIVE& packet) {
    onOpenArtifactMagicAwardView(packet.magicId);
}
