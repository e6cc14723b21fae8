#pragma once

#include "base/Json.h"

namespace standin {

class Server;

// The keys that the stand-in shares with a client of `clientSettings`. They protect nothing.
inline constexpr std::string_view kWebKey = "stand-in-key";
inline constexpr std::string_view kLoginKey = "5f4a3c2b1d0e9f8a7b6c5d4e3f2a1b0c";
inline constexpr int kServerId = 10001;
/// Of that server and those after it. All of them lead here.
inline constexpr std::array kServerNames{"Peach Garden", "Hulao Gate", "Guandu",
                                         "Changban",     "Red Cliffs", "Wuzhang Plains"};
/// The update server, below the web address.
inline constexpr auto kUpdatePath = "/android/vantrelle_8001";

enum class Road {
    /// A local list of servers, and no update.
    Desktop,
    /// An Android phone with web services and the resource update.
    Phone,
};

/// The settings that point a client at this server.
Json clientSettings(const Server& server, Road road);
/// What the web login gives an account as its sign.
std::string webTokenOf(std::string_view account);

}  // namespace standin
