#pragma once

#include "package/common/ViewPart.h"
#include "package/uncommonstep/KingUncommonProtocol.h"

/// A group of the knockout: its matches from round to round, and who has won it. Each match that was fought can be
/// opened from the place to which it has led its winner.
class KnockoutBracket : public ViewPart {
public:
    using ViewPart::ViewPart;

    /// `onWatch` gets the number of a match.
    void show(std::vector<BracketMatch> matches, TextId withoutWinner, Callback<void(int)> onWatch);

private:
    void showMatch(int slot, const BracketMatch* match) const;
    void showWinner(const BracketMatch* final, TextId withoutWinner) const;
    /// The match of the round before by which a player has come here; null after a bye.
    const BracketMatch* findWayHere(const BracketMatch& match, const BracketPlayer& player) const;
    void showButton(int number, const BracketMatch* match) const;
    /// With that of the winner at the end.
    int countSlots() const { return static_cast<int>(getRoot()->findNumbered("btn_watch").size()); }

    std::vector<BracketMatch> _matches;
    Callback<void(int)> _onWatch;
};
