/*
 * Sets the look of a feature's entrance and its condition label from whether the feature is open
 * at the moment of the call. Nothing is watched, so call it again when that may have changed.
 */
#include "package/common/FuncOpenState.h"

#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenTables.h"
#include "platform/qx/Label.h"

void updateFuncOpenState(Widget& entrance, const Ref<Label>& conditionLabel, int funcId, bool showCondition,
                         std::string_view text) {
    const FuncOpenController& funcs = FuncOpenController::get();
    const bool isOpen = funcs.isFuncOpen(funcId);
    const auto row = ConfigManager::getModuleOpenCfg(funcId);
    // A closed feature without a row is shown like an open one, neither hidden nor grey.
    const FuncOpenDisplay look = isOpen || !row ? FuncOpenDisplay::Unchanged : row->open_display;
    entrance.setVisible(look != FuncOpenDisplay::Hidden);
    entrance.setGray(look == FuncOpenDisplay::Grey);

    if (!conditionLabel) return;
    // A closed feature with `showCondition` off leaves the label as it stands, visible or not.
    if (isOpen) {
        conditionLabel->setVisible(false);
    } else if (showCondition) {
        conditionLabel->setVisible(true);
        conditionLabel->setText(text.empty() ? funcs.getFuncOpenCondition(funcId) : std::string(text));
    }
}

void updateFuncOpenState2(Widget& entrance, int funcId, bool showCondition, std::string_view text) {
    updateFuncOpenState(entrance, entrance.findOptional<Label>("lab_func"), funcId, showCondition, text);
}
