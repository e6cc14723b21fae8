#pragma once

#include <array>

#include "package/battle/model/BattleDefine.h"
#include "platform/qx/Widget.h"

class HeroBattleVo;
class OneBattleDataVo;
class SpineAnimationSetRo;

/// The companions of both sides, which stand on no cell: artifacts with their bars, the dragons' rings of skills, and
/// the beauties.
class BattleCompanionHud : public Object {
public:
    BattleCompanionHud(const Widget& root, Ref<OneBattleDataVo> battle);

    /// At the opening, after the first round has been shown.
    void setUp();
    void initBeautyUI();
    void showRound(int round);
    /// In a drama the left artifact comes late.
    void refreshFaqiVisible();

    /// A companion begins its attack, and so spends what it has stored up.
    void announce(const HeroBattleVo& attacker);
    void playFaqiAtk(BattleSide side, double seconds);
    /// While a dragon is on the field, its ring and its side's artifact make room.
    void setDragonAway(BattleSide side, bool isAway);

private:
    struct Side {
        Side(const Widget& root, BattleSide side);

        BattleSide side;
        Ref<Widget> faqi, dragonRing, beautyBg, beautyIcon;
        Ref<ProgressBar> faqiBar, beautyBar;
        /// Null for a side without an artifact.
        Ref<SpineAnimationSetRo> faqiFigure;
    };

    void onDestroy() override;
    Side& sideOf(BattleSide side) { return _sides[side == BATTLE_LEFT ? 0 : 1]; }
    void createFaqi(Side& side);
    void refreshDragonUI(Side& side, int round);
    void playBeautyAtk(const HeroBattleVo& beauty);

    Ref<OneBattleDataVo> _battle;
    Ref<Widget> _bottomInfo;
    std::array<Side, 2> _sides;
    int _round = 0;
};
