#pragma once

#include <functional>

#include "core/base/EventBus.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "platform/qx/Fwd.h"

// Where an entry of a cost can lead.
void openSourcesOf(const ItemCount& entry);
void openTipsOf(const ItemCount& entry);

/// Which entry counts when the player is short of several.
enum class ShortEntry { First, Last };

struct CostSlotOptions {
    ShortEntry shortEntry = ShortEntry::First;
    /// Where a press leads that the player cannot pay. It gets the entry that counts.
    Callback<void(const ItemCount&)> onShort = detached(&openSourcesOf);
    /// Where a tap on an entry leads; `{}` for an entry that takes no taps.
    Callback<void(const ItemCount&)> onTap = detached(&openSourcesOf);
    /// For a cost of which the player has to choose a part first. Call `refresh` after each choice.
    HeldCount held = Holdings::count;
    /// An entry reads "held/needed", both in money units with that many decimals.
    int decimals = 0;
    /// In place of that.
    std::function<std::string(Amount held, Amount needed)> text;
    /// By default the red that suits the ground: a light text stands on a dark one.
    std::optional<Color> shortColor;
    /// Off for a cost that belongs to other values on the screen, and changes only together with them.
    bool isLive = true;
};

/// For a cost whose entries lead to their tips: a press without the material says so in a toast, and leads to the
/// sources of the last entry that is short.
CostSlotOptions growthCostOptions(TextId shortToast);

/// Shows what something costs, one item or several, and stands between the button and the request:
///
///     Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));                        // a member of the view
///     _cost->show(next->cost);                                                        // on each redraw
///     onClick("btn_up", [this] { if (_cost->pay()) HeroController::get().reqUp(_id); });
///
/// An entry is red while the player is short of it, and follows what he holds. With "ui/namedCost.ui" it also names its
/// item.
class CostSlot : public GlobalEventListener {
public:
    /// `row` includes "ui/costSlot.ui", or has a template "wt_entry" of its own; each entry gets a copy. Keep the slot
    /// in the view or, in a list row, in the handler of the button.
    [[nodiscard]] static Ref<CostSlot> create(const Ref<Widget>& row, CostSlotOptions options = {});
    /// For a layout with a fixed widget for each entry, such as `findNumbered("wt_cost")`; spare ones are hidden.
    [[nodiscard]] static Ref<CostSlot> create(const std::vector<Ref<Widget>>& entries, CostSlotOptions options = {});
    explicit CostSlot(CostSlotOptions options) : _options(std::move(options)) {}

    void show(ItemCounts cost);
    void show(const ItemCount& cost) { show(ItemCounts{cost}); }
    void refresh();

    /// The entry that counts, if the player is short of any.
    std::optional<ItemCount> getShort() const;
    bool isHeld() const { return !getShort(); }
    /// For the press of the button: true when the cost is held now. Otherwise it leads to the sources.
    [[nodiscard]] bool pay() const;

private:
    /// The picture and the item's name may be missing.
    struct Entry {
        Ref<Widget> widget;
        Ref<Picturebox> icon;
        Ref<Label> name, label;
        Color heldColor, shortColor;
    };

    void listen();
    void addEntry(const Ref<Widget>& widget);
    void showEntry(const Entry& entry, const ItemCount& cost) const;

    CostSlotOptions _options;
    ItemCounts _cost;
    Ref<Widget> _row, _template;
    std::vector<Entry> _entries;
};
