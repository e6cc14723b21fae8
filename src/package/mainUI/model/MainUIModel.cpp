/*
 * Keeps the raised help tips and works out which buttons and daily plays can be listed. Changes to
 * the tips are announced with MainUI_UpdateHelpTip, while the other lists are computed afresh on
 * each call.
 */
#include "package/mainUI/model/MainUIModel.h"

#include "base/Ranges.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/mainUI/MainUIEvents.h"

using MainUIDefine::BottomButton;

namespace {

std::vector<BottomButton> openOnes(std::span<const BottomButton> buttons) {
    return filtered(buttons,
                    [](const BottomButton& each) { return FuncOpenController::get().isFuncOpen(each.function_id); });
}

}  // namespace

void MainUIModel::addHelpTips(int id) {
    if (insertUnique(_tipList, id)) fireGlobalEvent(Event::MainUI_UpdateHelpTip, {.id = id});
}

void MainUIModel::removeHelpTips(int id) {
    if (std::erase(_tipList, id)) fireGlobalEvent(Event::MainUI_UpdateHelpTip, {.delId = id});
}

// One event covers both changes, and it is fired even if neither changed the list. With tip 5
// already raised, a call with 5 and 3 reports id 0 and delId 3.
void MainUIModel::onRefreshHelpTip(int addId, int removeId) {
    const bool isAdded = addId != 0 && insertUnique(_tipList, addId);
    std::erase(_tipList, removeId);
    fireGlobalEvent(Event::MainUI_UpdateHelpTip, {isAdded ? addId : 0, removeId});
}

void MainUIModel::clearData() {
    _tipList.clear();
    fireGlobalEvent(Event::MainUI_UpdateHelpTip);
}

std::vector<BottomButton> MainUIModel::getLeftList() {
    return openOnes(MainUIDefine::BOTTOM_LEFT_DATA());
}

std::vector<BottomButton> MainUIModel::getTopList() {
    return openOnes(MainUIDefine::BOTTOM_TOP_DATA());
}

std::vector<MainUITaskEntry> MainUIModel::getTaskGuideList(std::span<const MainUIDefine::TaskGuideRow> rows) {
    std::vector<MainUITaskEntry> entries;
    for (int key = 0; const MainUIDefine::TaskGuideRow& row : rows) {
        // The key advances before any row can be skipped, so it keeps step with the row's place:
        // if the first row is hidden, the second is still looked up under 2.
        const auto cfg = ConfigManager::getTaskListCfg(++key);
        if (!cfg || !row.isShow()) continue;
        if (const std::optional<FeatureState> state = row.state()) entries.push_back({*state, cfg});
    }
    // Comparing pairs puts the state first; the rank from the config only orders entries whose
    // states are equal.
    sortBy(entries, [](const MainUITaskEntry& entry) { return std::pair(entry.state, entry.cfg->rank); });
    return entries;
}
