#pragma once

namespace EquityPVPDefine {

enum class FormatType { Atk = 1, Def };

enum class MatchType {
    New = 1,
    /// Another opponent for the same challenge.
    Again,
};

/// The seconds between finding an opponent and the attack, which then starts by itself.
inline constexpr int MatchTime = 180;

}  // namespace EquityPVPDefine
