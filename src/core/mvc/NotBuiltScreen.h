#pragma once

#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "core/mvc/ModuleDefine.h"

inline bool isBuilt(UIName screen) {
    return ModuleDefine::get().findScreen(screen.name) != nullptr;
}

/// The marker for a screen whose arguments are settled and whose view is still to come. Until that feature registers
/// the screen, it says that there is none.
template <class View, class Args>
void notBuiltScreen(std::string_view feature, Screen<View, Args> screen, const std::type_identity_t<Args>& args = {}) {
    if (!isBuilt(screen)) return notBuiltOpener(feature);
    Game().UI.openUI(screen, args);
}
