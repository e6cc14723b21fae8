#pragma once

#include "package/battle/view/scene/BattleCompanionHud.h"
#include "package/battle/view/scene/BattleSkillBanner.h"

class AttackVo;

/// What the battle scene tells beside the field, for one opening: round, players, damage done, skill names and tips.
class BattleHud : public Object {
public:
    BattleHud(const Ref<Widget>& root, Ref<OneBattleDataVo> battle);

    /// At the opening, and for each new wave.
    void refreshView();
    /// An attack begins: its round, its skill's name, and the companion that makes it.
    void announce(const AttackVo& attack);
    void refreshCurDamage();
    int getShownRound() const { return _shownRound.value_or(0); }
    BattleCompanionHud& companions() const { return *_companions; }

private:
    void onDestroy() override;
    void refreshSide(BattleSide side);
    void refreshRoundNum(int round);
    void refreshSpecialTipsView();
    void showSkillNameTips(const AttackVo& attack);

    Ref<Widget> _root, _damage;
    Ref<OneBattleDataVo> _battle;
    Ref<BattleCompanionHud> _companions;
    BattleSkillBanner _skillBanner, _stoneSkillBanner;
    std::optional<int> _shownRound;
};
