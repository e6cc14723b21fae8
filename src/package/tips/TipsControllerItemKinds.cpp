#include "package/tips/TipsController.h"

void TipsController::openItemTips(int tid, const ItemTipsOptions& options) {
    openPlainItemTips(tid, options);
}
