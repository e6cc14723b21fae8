#include "package/activity/wish/ActivityWishController.h"

#include "core/NotBuilt.h"

void ActivityWishController::openWishLikeView(const PlayerId&) {
    notBuiltOpener("activity/wish");
}
