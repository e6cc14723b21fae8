#pragma once

#include "base/Ranges.h"
#include "package/hero/Roster.h"
#include "package/tips/TipsController.h"

/// What the controllers of the topics share, for their `.cpp` files.
namespace HeroControllerKit {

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
