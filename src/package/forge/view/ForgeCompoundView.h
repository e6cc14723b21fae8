#pragma once

#include "package/common/CostSlot.h"
#include "package/forge/model/ForgeCompounds.h"
#include "package/forge/view/ForgeSlotPage.h"
#include "platform/qx/List.h"

struct BagChange;

/// What tells the pages apart on which equal items become a better one.
struct CompoundKind {
    ITEM_TYPE items{};
    /// How many make one.
    int size = 3;
    UIName chooser;
    ForgeWork work;
    /// What a compound is paid with, beside props.
    std::array<int, 2> materials{};
    TextId tooFew, nothingToAdd;
    /// The cost beside what the player has of it.
    std::string (*costText)(Amount held, Amount needed) = nullptr;
    /// Where a press leads that the player cannot pay.
    void (*onShort)(const ItemCount&) = nullptr;
};

/// Puts equal items together into the next better one.
class ForgeCompoundView : public ForgeSlotPage {
public:
    void active() { redraw(); }

protected:
    ForgeCompoundView(const ViewInit& init, const CompoundKind& kind);

    void redraw() override;
    /// What the page shows beside the slots and the cost. Null while nothing is chosen.
    virtual void showDetails(const ForgeCompound* /*compound*/) {}
    /// Refuses, with a toast, what the player has not settled yet.
    virtual bool isReady(const ForgeCompound& /*compound*/) const { return true; }
    /// For what is chosen now.
    virtual Callback<> makeRequest() const = 0;
    /// Redraws when the material changes.
    void onBagUpdate(const BagChange& change);

    void bindFrameEvents() override;

private:
    void compound();

    const CompoundKind& _kind;
    Ref<CostSlot> _cost;
};

/// Holy equipment. The player chooses which of the random attributes of the old pieces the new one keeps.
class ForgeTreasureView : public ForgeCompoundView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_treasure.ui";
    explicit ForgeTreasureView(const ViewInit& init);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showDetails(const ForgeCompound* compound) override;
    bool isReady(const ForgeCompound& compound) const override;
    Callback<> makeRequest() const override;

    void fillAttr(Widget& row, int index);
    void toggleAttr(int index);
    AttrValues getKeptAttrs() const;

    /// The template of the old pieces, and all their random attributes.
    int _tid = 0;
    AttrValues _attrs;
    int _mostKept = 0;
    /// Places in `_attrs`.
    std::vector<int> _kept;
};

/// Magic stones. The new one rolls its attributes anew.
class ForgeStoneView : public ForgeCompoundView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_stone.ui";
    explicit ForgeStoneView(const ViewInit& init);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showDetails(const ForgeCompound* compound) override;
    Callback<> makeRequest() const override;
};

/// Gems of exclusive treasures.
class ForgeGemView : public ForgeCompoundView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_gem.ui";
    explicit ForgeGemView(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    Callback<> makeRequest() const override;
};
