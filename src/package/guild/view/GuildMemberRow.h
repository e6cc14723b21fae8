#pragma once

#include "base/Color.h"
#include "package/guild/model/vo/GuildMemberVo.h"
#include "platform/qx/Fwd.h"

/// How a list of "ui/guildMemberList.ui" paints its rows.
struct GuildMemberLook {
    Color member, officer, online, offline;
    /// The heads have frames, and a tap on one opens the player's card.
    bool opensCard = false;
};

/// Fills a row; its button manages the member, for those who may.
void fillGuildMember(Widget& row, const Ref<GuildMemberVo>& member, const GuildMemberLook& look);
