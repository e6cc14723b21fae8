#pragma once

#include "package/props/ItemRecords.h"
#include "standin/Session.h"

namespace standin {

/// The runes that heroes wear; the others lie in the main bag.
ServerItems& wornRunes(Session& session);

}  // namespace standin
