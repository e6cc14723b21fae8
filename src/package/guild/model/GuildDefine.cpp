/*
 * Turns guild positions and recruiting modes into text in the player's language.
 */
#include "package/guild/model/GuildDefine.h"

#include "base/Error.h"
#include "core/config/Lang.h"

namespace GuildDefine {

std::string GUILD_POSITION_STR(GUILD_POSITION position) {
    // Indexed by the enum's number, so the order must follow GUILD_POSITION; None, at 0, has an
    // empty id.
    constexpr std::array kNames{TextId{}, TextId{113}, TextId{114}, TextId{115}};
    return lang(atOr(kNames, static_cast<int>(position)));
}

std::string GUILD_OPEN_RECRUIT_STR(GUILD_RECRUIT mode) {
    constexpr TextId kFree{119}, kByApplication{120};
    return lang(mode == GUILD_RECRUIT::Free ? kFree : kByApplication);
}

}  // namespace GuildDefine
