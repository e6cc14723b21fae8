#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

/// The entry point of the wish wall.
class ActivityWishController : public Controller<ActivityWishController> {
public:
    /// The wish of that player, and who likes it.
    void openWishLikeView(const PlayerId& playerId);
};
