#pragma once

#include <array>
#include <optional>

namespace DupDefine {

/// The entries of the hub, and the rows of its table.
enum class DUP_TYPE { DAILY_DUP = 1, ENDLESS, HERO_EXPEDITION, STAR_TEMPLE };
inline constexpr std::array kDupTypes{DUP_TYPE::DAILY_DUP, DUP_TYPE::ENDLESS, DUP_TYPE::HERO_EXPEDITION,
                                      DUP_TYPE::STAR_TEMPLE};

/// The feature that unlocks an entry; the daily dungeons open with the hub.
std::optional<int> Dup_FuncId(DUP_TYPE type);
/// The player level that opens an entry, while the player is below it.
std::optional<int> getMissingOpenLevel(DUP_TYPE type);

enum class SupportPanelKind { Endless = 1, Expedition };
enum class SupportAction { Take = 1, GiveBack };
/// The pages of the two support dialogs.
enum class ShowType { mySupport = 1, FriendSupport };

}  // namespace DupDefine

using DupDefine::DUP_TYPE;
