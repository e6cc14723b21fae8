#pragma once

namespace DragonDefine {

enum class UpgradeKind { Level = 1, Step };

enum class OperateType {
    /// Puts a ball into one slot, or takes it out.
    Inlay = 1,
    /// Sets all slots at once.
    ChangeSkill,
};

/// Where a ball is that the player develops.
enum class UpgradeType {
    /// In one of the dragon's slots: requests name it by its template.
    Slot = 1,
    Bag,
};

inline constexpr int kSlots = 4;
/// The compass has two places.
inline constexpr int kNormalCompass = 1, kSpecialCompass = 2;

}  // namespace DragonDefine
