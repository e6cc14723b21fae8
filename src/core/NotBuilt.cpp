/*
 * Logs which feature was asked for, then shows the player one fixed localized message.
 */
#include "core/NotBuilt.h"

#include "base/Log.h"
#include "core/GameHooks.h"
#include "core/config/Lang.h"

namespace {
constexpr TextId kNotAvailable{999001};
}

void notBuiltOpener(std::string_view feature) {
    logInfo("not built: {}", feature);
    GameHooks::get().showToast(lang(kNotAvailable));
}
