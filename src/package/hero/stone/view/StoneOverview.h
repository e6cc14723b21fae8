#pragma once

#include "package/common/TipCard.h"
#include "package/common/ViewPart.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"

class TabStrip;

/// What the stones of a hero add up to, and the bonuses of the array. Each page is built again only when the stones
/// have changed since.
class StoneOverview : public ViewPart {
public:
    explicit StoneOverview(const Ref<Widget>& root);

    void setUp() override;
    /// The page chosen last stays chosen.
    void show(const Ref<HeroVo>& hero);

private:
    enum Page { kTotals, kBonuses };
    struct Source {
        int heroTid = 0, levelSum = 0;
        AttrValues attrs;
        bool operator==(const Source&) const = default;
    };

    void showPage(int page);
    void showTotals() const;
    void showBonuses();

    Ref<TabStrip> _tabs;
    Ref<StateContainer> _pages;
    TipCard _bonuses{find<ScrollView>("lv_bonuses")};
    Ref<HeroVo> _hero;
    /// What each page was built from.
    std::array<std::optional<Source>, 2> _builtFrom;
};
