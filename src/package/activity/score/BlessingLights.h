#pragma once

/// The items that wishes cost: those of the blessing, and those of the tree.
inline constexpr int kBlessingLight = 38120, kTreeLight = 38164;
