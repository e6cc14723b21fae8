#pragma once

#include "platform/qx/Fwd.h"

struct GuildRedPacketCfg;

namespace RedPacketParts {

/// The title and the icon of a kind, in "img_title" and "img_icon".
void showPictures(const Widget& card, const GuildRedPacketCfg& kind);

}  // namespace RedPacketParts
