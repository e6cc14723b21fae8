#pragma once

#include "platform/qx/ListBase.h"

namespace qx {

/// A list whose rows all exist and differ in size. Rows are stacked after their fill, so one without a height of its
/// own is as tall as its texts.
class ListBox : public ListBase {
    WIDGET_KIND(ListBox)

public:
    Ref<Widget> getItem(int index) const override;
    void scrollToItem(int index, double seconds = 0) override;

    /// Appends a clone of the named template (or of the item template). Fill it, then call `restack`.
    Ref<Widget> addItem(std::string_view templateName = {});
    /// Call `restack` afterwards.
    void insertItem(int index, Ref<Widget> row);
    void removeItem(int index);
    void removeAllItems() { setItemCount(0); }

protected:
    void rebuild(ScrollPosition position) override;
    void arrangeChildren() override;
    void onDestroy() override;

private:
    std::vector<Ref<Widget>> _rows;
};

}  // namespace qx
