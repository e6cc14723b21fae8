#pragma once

#include "package/common/ViewPart.h"

/// The page of the regular season: the player's dan, the reward for the next one, and the way to a match.
class SeasonPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show() const;
    void showCounts() const;

private:
    void bindLinks();
    void showProgress() const;
    void showReward() const;
};
