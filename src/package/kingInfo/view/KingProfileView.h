#pragma once

#include "core/mvc/BaseView.h"
#include "package/kingInfo/KingInfoScreens.h"

class KingDisplayHeroes;

/// Draws the card that the player's own profile and another player's share.
class KingProfileView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Head, name, level, title and the dragon-destiny line.
    void showPerson(const KingProfile& player);
    /// Guild and dan.
    void showStanding(const KingProfile& player);
    /// Ids without a row read as not chosen.
    void showHome(int provinceId, int cityId);
    /// A tap on a hero shows its details.
    void showHeroes(const PlayerId& owner, const KingDisplayHeroes& heroes, const Callback<>& onEmptySlot = {});
};
