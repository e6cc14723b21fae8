#include "package/beauty/BeautyController.h"

#include "core/NotBuilt.h"

void BeautyController::openView() {
    notBuiltOpener("beauty");
}

void BeautyController::openVisitView() {
    notBuiltOpener("beauty");
}

void BeautyController::openMainView(const Ref<BeautyVo>&) {
    notBuiltOpener("beauty");
}

void BeautyController::openChangeView(int, const Callback<void(int)>&) {
    notBuiltOpener("beauty");
}

void BeautyController::openChangeView2(const TeamCompanionChoice&) {
    notBuiltOpener("beauty");
}
