/*
 * Holds one catalogue id, the table row of its level and the heroes picked for it. The three
 * belong together: select() replaces them as a set, and the drawing methods, the check and the
 * request read them.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroCatalogue.h"
#include "platform/qx/Button.h"
#include "platform/qx/List.h"

class SwipeTurn;
struct StuffHeroChoice;

/// One catalogue: the heroes and items that its next level asks for, and what the levels give.
class HeroCatalogueUpgradeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_catalogue_upgrade.ui";
    using BaseView::BaseView;
    void active(int catalogueId);

private:
    using HeroNeed = HeroCatalogueCfg::HeroNeed;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void select(int catalogueId);
    void turn(int by);
    void refreshPanel();
    void chooseAutomatically();
    void showNeeds();
    // The row may be null; the values of the present level are shown then.
    void showAttrs(HeroCatalogue::Row next);
    void showButton();

    int countChosen(const HeroNeed& need, bool ofAnyStar = false) const;
    bool canUpgrade() const;
    void openChooser(const HeroNeed& need);
    void onChosen(const StuffHeroChoice& choice);
    void upgrade();

    int _id = 0;
    /// Of the present level.
    HeroCatalogue::Row _row;
    // Heroes of all entries in one list; countChosen() tells them apart by template and star.
    std::vector<HeroId> _chosen;
    Ref<CostSlot> _cost;
    Ref<Button> _upgrade = find<Button>("btn_up");
    Ref<SwipeTurn> _swipe;
};
