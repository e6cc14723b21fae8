#include "package/rune/RuneController.h"

#include "core/NotBuilt.h"

void RuneController::openRuneTips(const RuneTipsArgs&) {
    notBuiltOpener("rune");
}

void RuneController::openRuneFuseItemTipsView(const Ref<ItemVo>&, bool) {
    notBuiltOpener("rune");
}
