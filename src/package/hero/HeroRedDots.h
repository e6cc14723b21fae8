#pragma once

class HeroVo;

/// What the player can do for a hero now, as the dots tell it. Each answer is worked out from the present bag, roster
/// and player.
namespace HeroRedDots {

/// The dot on the hero's card. Outside the main line-up only skins and destiny count.
bool checkIsShowHeroBagRed(const HeroVo& hero);

bool checkHolyEquipRedDoc(const HeroVo& hero);
/// Any exclusive level, and that of one equipment slot.
bool checkExclusiveRedDoc(const HeroVo& hero);
bool checkEquipExclusiveByPos(const HeroVo& hero, int position);
bool checkViceRedDoc(const HeroVo& hero);
/// Any magic stone, and that of one slot. A dot that the player dismissed stays off.
bool checkStoneRedDoc(const HeroVo& hero);
bool getStoneRedById2(const HeroVo& hero, int slotId);
bool getCanEquipFlag(const HeroVo& hero);
bool getEquipFlagCanLvup(const HeroVo& hero);
bool checkDestinyRedDoc(const HeroVo& hero);

// The exclusive treasure. The last three are off once the player has seen them.
bool getExclusiveEquipRedDoc(const HeroVo& hero);
bool isExclusiveEquipUnLockRedDoc(const HeroVo& hero);
bool isExclusiveEquipUpgradeRedDoc(const HeroVo& hero);
bool checkGemRedDocByIndex(const HeroVo& hero, int gemSlot);

}  // namespace HeroRedDots
