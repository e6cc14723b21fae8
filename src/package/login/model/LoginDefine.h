#pragma once

#include <string_view>

namespace LoginDefine {

inline constexpr std::string_view DB_KEY_ACCOUNT = "TRNVHistoryAccount";
/// A server record stored here is taken in place of the recommended server, until a role has entered.
inline constexpr std::string_view DB_CHOOSE_SERVER_FORCE = "TRNVChooseServerForce";

// The two groups that the client adds to the service's.
inline constexpr int SERVER_GID_RECOMMOND = -1;
inline constexpr int SERVER_GID_MYPLAYER = -2;

}  // namespace LoginDefine
