#pragma once

#include "package/battle/BattleProtocol.h"

class OneBattleDataVo;
struct SkillDisplay;

/// The made-up battle on which the skill editor shows its work: units 1 to 5 on the left, 6 to 10 on the right.
namespace SkillPreview {

struct Aim {
    int attackerId = 1;
    int targetCount = 1;
    /// From 1 to 5 on the other side; 0 draws the targets.
    int fixedTarget = 0;
};

/// A record that never plays, finishes or claims an award. Model 0 is the default one.
Ref<OneBattleDataVo> makeBattle(int leftModel, int rightModel);
/// A critical hit on each target for each of the display's hit times.
BattleLogEntry makeAttack(const SkillDisplay& display, const Aim& aim);

}  // namespace SkillPreview
