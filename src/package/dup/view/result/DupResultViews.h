#pragma once

#include "package/common/ResultPopup.h"

/// The end of a boss fight that is scored by its damage.
class DamageBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_blackdragon_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void onHarmClickHandler() override;
};

/// The victory on a floor of the journey, with its first-pass awards in front.
class JzFightBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_endless_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void deactive() override;
};

/// The title that a victory in the star-river temple gives.
class TempleBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_temple_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
};
