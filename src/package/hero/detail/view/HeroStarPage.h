#pragma once

#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/detail/model/HeroNeed.h"
#include "package/hero/detail/view/HeroViewPart.h"

/// The next star: what it gives, and the heroes and items that it consumes. The page chooses the fixed heroes by
/// itself; a tap on a slot lets the player change the choice, or make it. Slots count from 1: the fixed heroes' come
/// first.
class HeroStarPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;

    /// A redraw of the whole screen forgets what the player has chosen.
    void clearChoices() { _upStarResList.clear(); }
    /// The server has raised the hero, or refused to.
    void onAnswer() { _raising.end(); }

private:
    using HeroIds = std::vector<HeroId>;

    void redraw() override;
    void refreshStars();
    void refreshSkill();
    void refreshCosts();

    void chooseFixedHeroes();
    void refreshSlots();
    bool canFill(int slot) const;
    void chooseHeroes(int slot);
    int getChooseResListNum(int slot) const;
    HeroIds getChosenElsewhere(int slot) const;
    HeroIds getChosen(bool fixed) const;

    void onUpStar(const Ref<Widget>& button);

    ConfigRow<HeroStarCfg> _recipe;
    std::vector<HeroNeed> _needs;
    std::map<int, HeroIds> _upStarResList;
    Ref<CostSlot> _cost;
    RequestMark _raising;
};
