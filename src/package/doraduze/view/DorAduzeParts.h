#pragma once

#include "package/doraduze/DorAduzeRecords.h"
#include "platform/qx/Fwd.h"

// What several screens of the war show of its players and fights.

/// The head of a player of either server. A tap opens his card.
void showWarrior(const Ref<Widget>& place, const DorAduzePlayerInfoVo& player);

/// A fight as it stands: with the heroes' health before it, or as it has left them.
struct DorAduzeFight {
    const DorAduzeBattlePlayerInfoVo &left, &right;
    bool isOver = false;
    PlayerId winner;
};
/// Fills "ui/doraduzeFight.ui".
void showFight(const Widget& form, const DorAduzeFight& fight);

/// Its replay, if it has begun.
void watchFight(const BattleId& battle);

/// The winner's mark on one side and the loser's on the other.
void showResult(Widget& leftMark, Widget& rightMark, bool hasLeftWon);
