/*
 * Undoes a tap that has just unticked the last box of a group.
 */
#include "package/common/LastTick.h"

#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

bool restoreLastTick(qx::Checkbox& box, std::size_t ticked, TextId toast) {
    // The box already carries its new state here.
    if (box.isChecked() || ticked > 1) return false;
    box.setChecked(true);
    TipsController::get().showTips(toast);
    return true;
}
