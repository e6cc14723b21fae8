#pragma once

#include <functional>

#include "platform/qx/ScrollView.h"

namespace qx {

enum class ScrollPosition { Keep, Reset };

/// What the two lists share: rows cloned from a template, filled by `setItems` or by an ItemAdd handler.
class ListBase : public ScrollView {
public:
    /// Shows a row for each item, keeping a copy of them: `fill(Widget& row, const T& item)`, or with a third argument,
    /// the index from 0. It is called now and whenever a row comes into view, and may capture the view that owns the
    /// list. Rows are reused: it must set everything that differs between them.
    template <class Item, class Fill>
    void setItems(std::vector<Item> items, Fill fill, ScrollPosition position = ScrollPosition::Keep) {
        const int count = static_cast<int>(items.size());
        setRows(
            count,
            [items = std::move(items), fill = std::move(fill)](Widget& row, int index) {
                if constexpr (std::is_invocable_v<const Fill&, Widget&, const Item&, int>)
                    fill(row, items[index], index);
                else
                    fill(row, items[index]);
            },
            position);
    }
    /// The same for rows that are known by their index alone.
    void setRows(int count, std::function<void(Widget& row, int index)> fill,
                 ScrollPosition position = ScrollPosition::Keep);
    /// For rows that an ItemAdd handler fills. Those in view are built before it returns, in index order.
    void setItemCount(int count, ScrollPosition position = ScrollPosition::Keep) { setRows(count, nullptr, position); }
    int getItemCount() const { return _count; }
    /// Fills the existing rows again.
    void refreshItems() { rebuild(ScrollPosition::Keep); }

    /// Any widget; it is hidden, and the rows are its clones. By default, the list's first `template` child.
    void setItemTemplate(Ref<Widget> widget);
    void setItemTemplate(std::string_view name) { setItemTemplate(find(name)); }
    Ref<Widget> getItemTemplate() const;

    /// Null for a row that does not exist now.
    virtual Ref<Widget> getItem(int index) const = 0;
    /// Brings the row to the start of the view, as far as the content allows.
    virtual void scrollToItem(int index, double seconds = 0) = 0;

protected:
    void copyChildrenFrom(const Widget& source) override;
    Widget& hostOfLayoutChild(bool isTemplate) override { return isTemplate ? *this : childHost(); }
    void onRecycled() override;
    void onDestroy() override;
    virtual void rebuild(ScrollPosition position) = 0;
    virtual void onTemplateChanged() {}

    Ref<Widget> makeRow();
    void fillRow(const Ref<Widget>& row, int index);
    /// Reports ItemRemove and drops the handlers, actions and effects of the last fill.
    void releaseRow(const Ref<Widget>& row, int index);

    /// For lists that build every row: a count beyond this is a mistake.
    static constexpr int kMaxBuiltRows = 5000;

    int _count = 0;
    /// Changes with each rebuild, so that a loop over rows can tell that a handler has started another.
    unsigned _generation = 0;

private:
    std::shared_ptr<const std::function<void(Widget&, int)>> _fill;
    Ref<Widget> _template;
};

}  // namespace qx

using qx::ScrollPosition;
