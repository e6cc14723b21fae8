#pragma once

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/tips/TipsController.h"

/// What the files of `HeroController` share. Nothing else includes this.
namespace HeroControllerKit {

inline constexpr int kSuccess = 1;

inline HeroModel& roster() {
    return HeroController::get().getModel();
}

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

/// The handler of an answer that only announces its success.
template <class Answer, const auto& event>
void fireOnSuccess(const Answer& answer) {
    if (answer.result == kSuccess) fireGlobalEvent(event);
}

/// Whether the preview of a bulk sale has anything to show.
template <class Preview>
bool sellsAnything(const Preview& preview) {
    return preview.num > 0 || !preview.awards.empty();
}

}  // namespace HeroControllerKit
