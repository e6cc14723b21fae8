#pragma once

#include "standin/Session.h"

namespace standin {

/// Raises the VIP level as far as it reaches, and has the client ask for its record again.
void addVipExp(Session& session, Amount exp);

/// Whether the player has bought all that there is of those goods of the privilege shop.
bool hasPrivilege(Session& session, int goodsId);

}  // namespace standin
