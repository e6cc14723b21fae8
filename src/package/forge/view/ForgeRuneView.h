#pragma once

#include "package/common/CostSlot.h"
#include "package/forge/ForgeTables.h"
#include "package/forge/view/ForgeSlotPage.h"

struct BagChange;

/// Forges several runes of one quality into another one, with some luck. Each attempt also fills the smelt value, which
/// pays an award when it is full.
class ForgeRuneView : public ForgeSlotPage {
public:
    static constexpr auto UI_FILENAME = "ui/forge_rune.ui";
    explicit ForgeRuneView(const ViewInit& init) : ForgeSlotPage(init, UI::ForgeRuneChooseView) {}
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onBagUpdate(const BagChange& change);

    void redraw() override;
    /// None while nothing is chosen, or the first rune has left the bag.
    ConfigRow<ForgeRuneCfg> getRule() const;
    void refreshSmelt();
    void updateRefineBtnState();
    void forgeRunes();

    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = {}});
};
