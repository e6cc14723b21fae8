#pragma once

#include <string>
#include <vector>

#include "base/Callback.h"
#include "platform/qx/Fwd.h"

/// Shows a tab for each title in a `List` whose template is a `StateContainer` of the style "tab", and chooses the
/// first. `onChosen` gets the index of each newly chosen tab, the first included.
void showTabs(const Ref<List>& strip, const std::vector<std::string>& titles, const Callback<void(int)>& onChosen);
