#pragma once

#include "package/common/GameTypes.h"

namespace standin {

class Session;

/// The player hears no more of him.
bool isBlocked(Session& session, const PlayerId& id);

}  // namespace standin
