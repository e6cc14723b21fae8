#pragma once

#include "package/common/LineUp.h"
#include "package/common/ViewPart.h"
#include "package/dragon/DragonRecords.h"

/// A player and his team, as they stand in a match.
struct MatchSide {
    std::string name;
    int head = 0, level = 0;
    Amount power = 0;
    int formationId = 0;
    std::vector<TeamHero> heroes;
    int dragonLevel = 0;
    std::vector<DragonSlotInfoVo> dragonSlots;
    bool hasWon = false;
};

enum class MatchProgress {
    Awaited,
    /// There is a report and a replay.
    Fought,
    /// It can be watched.
    Running,
};

struct MatchContent {
    MatchSide left, right;
    MatchProgress progress = MatchProgress::Awaited;
};

/// A match: both sides with their line-ups and dragons, the winner's mark, and between them what can be seen of the
/// fight. The screen binds the buttons "btn_watch" and "btn_see".
///
///     Ref<MatchForm> _form = makePart<MatchForm>(find("wt_form"));   // "ui/matchForm.ui"
class MatchForm : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show(const MatchContent& match) const;
    /// The sides come in from the edges and clash.
    void playEntrance() const;
    /// For the closing of the screen.
    void stop() const;

private:
    /// Where the sides rest.
    Vec2 _left, _right;
};
