/*
 * Answers a request to open the world boss with one fixed tip; openShopView arrives here too,
 * through openView.
 */
#include "package/worldboss/WorldBossController.h"

#include "package/tips/TipsController.h"

namespace {
constexpr TextId kClosed{905005};
}

void WorldBossController::openView() {
    TipsController::get().showTips(kClosed);
}
