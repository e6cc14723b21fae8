#pragma once

#include "standin/Session.h"

namespace standin {

/// What the use of a skin's item brings: the skin, or its worth. False for any other item.
bool useSkinItem(Session& session, int tid);

}  // namespace standin
