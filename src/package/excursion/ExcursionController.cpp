/*
 * Connects the excursion's packets, model and screens. Requests go out through the req methods;
 * answers are stored in the model, open a screen, or both change the state and set off a guide. A
 * siege's answer switches between the list of cities and the map, and a cell's details decide
 * which screen opens for it. Guides play as a chain of dialogs, each of which starts the next.
 */
#include "package/excursion/ExcursionController.h"

#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/tips/TipsController.h"

using namespace ExcursionDefine;

namespace {
constexpr TextId kSiegeEnded{542042};
}

void ExcursionController::registerSocketHandler() {
    handle(&ExcursionController::onSCExcursionSiege, &ExcursionController::onSCExcursionGridDetailInfo);
    handle<SC_EXCURSION_FLOOR_PROGRESS_INFO>(
        [this](const auto& packet) { getModel().parseExcursionFloorProgressInfo(packet); });
    handle<SC_EXCURSION_GRID_INFO>([this](const auto& packet) { getModel().parseExcursionGridInfo(packet.grids); });
    relay(Event::EXCURSION_GRID_OPERATE);
    // These are the trophies held, so no cell is given, unlike when a trophy is chosen from a
    // cell.
    handle<SC_EXCURSION_BUFF_DATA>([this](const auto& packet) { openTrophyView({{}, packet.buffIds}); });
    handle<SC_EXCURSION_PLAYER_GRID>([this](const auto& packet) {
        getModel().setPlayerGrid(packet.gridId, {packet.mapX, packet.mapY});
    });
    handle<SC_EXCURSION_GUIDE_INFO>([this](const auto& packet) {
        // The list must be stored first, as checkGuide does nothing while it is empty.
        getModel().parseExcursionGuideInfo(packet.gridIds);
        checkGuide();
    });
    handle<SC_EXCURSION_PORTAL_INFO>(
        [this](const auto& packet) { getModel().parseExcursionPortalInfo(packet.portalId); });
    handle<SC_EXCURSION_MONSTER_EXTRA_ATTR>(
        [this](const auto& packet) { getModel().parseExcursionMonsterExtraAttr(packet.attrs); });
}

void ExcursionController::openView() {
    Game().UI.openUI(UI::ExcursionView);
}

void ExcursionController::closeView() {
    Game().UI.closeUI(UI::ExcursionView);
}

void ExcursionController::openSceneView(std::optional<int> floor) {
    // A fight that can be resumed takes precedence, and the map is then not opened.
    if (BattleController::get().tryReBattle(BATTLE_TYPE::Excursion)) return;
    Game().UI.openUI(UI::ExcursionSceneView, {floor.value_or(getModel().getDoingFloor())});
}

void ExcursionController::closeSceneView() {
    Game().UI.closeUI(UI::ExcursionSceneView);
}

void ExcursionController::openSiegeView(int floor) {
    Game().UI.openUI(UI::ExcursionSiegeView, {floor});
}

void ExcursionController::openAwardView(int floor) {
    Game().UI.openUI(UI::ExcursionAwardView, {floor});
}

void ExcursionController::openTotemView() {
    Game().UI.openUI(UI::ExcursionTotemView);
}

void ExcursionController::openHeroView() {
    Game().UI.openUI(UI::ExcursionHeroView);
}

void ExcursionController::openEnemyView(const ExcursionEnemyArgs& args) {
    Game().UI.openUI(UI::ExcursionEnemyView, args);
}

void ExcursionController::openTrophyView(const ExcursionTrophyArgs& args) {
    Game().UI.openUI(UI::ExcursionTrophyView, args);
}

void ExcursionController::openMercenaryView(const ExcursionMercenaryArgs& args) {
    Game().UI.openUI(UI::ExcursionMercenaryView, args);
}

void ExcursionController::openHosptialView(const ExcursionBuildingArgs& args) {
    Game().UI.openUI(UI::ExcursionHosptialView, args);
}

void ExcursionController::openDialogView(const ExcursionDialogCfg& entry, Callback<> onDone) {
    // The screen gets a pointer to the entry, not a copy, so the entry must outlive the dialog.
    Game().UI.openUI(UI::ExcursionDialogView, {&entry, std::move(onDone)});
}

void ExcursionController::reqExcursionSiege(int floor, ExcursionSiege mode) {
    // Cleared before sending, so that the states arriving with the answer are not wiped. This
    // happens for ending a siege as well as for entering one.
    getModel().clearDicGrid();
    sendMsg(CS_EXCURSION_SIEGE{floor, mode});
}

void ExcursionController::reqExcursionGridDetailInfo(int gridId) {
    sendMsg(CS_EXCURSION_GRID_DETAIL_INFO{gridId});
}

void ExcursionController::reqExcursionGridOperate(int gridId, std::optional<Json> selectTarget) {
    CS_EXCURSION_GRID_OPERATE request{gridId};
    // Keys and values run in parallel. Without a target both stay empty and the cell alone is
    // sent.
    if (selectTarget) {
        request.keys = {GridOperateKey::SelectTarget};
        request.values.push_back(std::move(*selectTarget));
    }
    sendMsg(request);
}

void ExcursionController::reqExcursionBuffData() {
    sendMsg(CS_EXCURSION_BUFF_DATA{});
}

void ExcursionController::reqExcursionSyncPlayerGrid(int gridId, Vec2 map) {
    sendMsg(CS_EXCURSION_SYNC_PLAYER_GRID{gridId, map.x, map.y});
}

void ExcursionController::reqExcursionGuide(const std::vector<int>& gridIds) {
    sendMsg(CS_EXCURSION_GUIDE{gridIds});
}

void ExcursionController::onSCExcursionSiege(const SC_EXCURSION_SIEGE& packet) {
    if (packet.result == ExcursionSiege::Enter) {
        // The list closes before the map opens. The floor comes from the packet, so this does not
        // depend on the model's progress being up to date.
        closeView();
        openSceneView(packet.floor);
    } else if (packet.result == ExcursionSiege::End) {
        closeSceneView();
        TipsController::get().showTips(kSiegeEnded);
    }
}

void ExcursionController::onSCExcursionGridDetailInfo(const SC_EXCURSION_GRID_DETAIL_INFO& packet) {
    if (packet.elementType == ObjectType::Barracks)
        return openMercenaryView({packet.gridId, packet.heroes, SupportHeroType::Select});
    if (!isMonster(packet.elementType)) return;
    // A monster not yet beaten shows its line-up, and one in the Doing state offers its trophies.
    // A cell without a known state matches neither, so nothing opens.
    const std::optional<GridState> state = getModel().getGridState(packet.gridId);
    if (state == GridState::Uncomplete) openEnemyView({packet.gridId, packet.heroes, packet.elementType});
    if (state == GridState::Doing) openTrophyView({packet.gridId, packet.buffIds});
}

void ExcursionController::checkGuide(std::optional<int> gridId) {
    // The dialog must have closed by the time its callback runs, or the next guide of the chain is
    // stopped here.
    if (!Game().UI.getIsOpenUI(UI::ExcursionSceneView) || Game().UI.getIsOpenUI(UI::ExcursionDialogView)) return;
    const ExcursionModel& model = getModel();
    if (model.getGuideGridIdList().empty()) return;
    if (const auto* guide = gridId ? model.findGuide(*gridId) : model.findNextAutoGuide()) playGuide(*guide);
}

void ExcursionController::playGuide(const ExcursionGuideCfg& guide, int shown) {
    // With two dialogs, shown runs 0, 1, 2; at 2 there is no entry left and the guide is finished.
    // The guide is held by reference throughout, so it must outlive its dialogs.
    if (const ExcursionDialogCfg* entry = tryAt(guide.dialog_list, shown))
        return openDialogView(*entry, whileAlive([this, &guide, shown] { playGuide(guide, shown + 1); }));
    // Noted before the next check, so that the search for the next guide already knows this one as
    // played. That check names no cell, so even a cell's own guide is followed by those that start
    // by themselves.
    getModel().notePlayedGuide(guide.getGridId());
    reqExcursionGuide(ExcursionRules::getCompletedGridIds(guide));
    checkGuide();
}
