/*
 * Holds what the lists need to produce rows: setRows stores the count and the fill, then calls the
 * virtual rebuild, where a derived list clones rows with makeRow and passes each to fillRow. The
 * fill runs before ItemAdd is fired, so a handler sees a filled row. A template that was set
 * explicitly wins over a template child.
 */
#include "platform/qx/ListBase.h"

#include <algorithm>

#include "base/Error.h"

namespace qx {

void ListBase::setRows(int count, std::function<void(Widget&, int)> fill, ScrollPosition position) {
    if (isDestroyed()) return;
    if (count > 0 && !getItemTemplate()) fail("{} has no item template", describe());
    _count = std::max(count, 0);
    _fill = fill ? std::make_shared<const std::function<void(Widget&, int)>>(std::move(fill)) : nullptr;
    rebuild(position);
}

void ListBase::setItemTemplate(Ref<Widget> widget) {
    widget->setVisible(false);
    if (widget == getItemTemplate()) return;
    _template = std::move(widget);
    onTemplateChanged();
}

Ref<Widget> ListBase::getItemTemplate() const {
    if (_template) return _template;
    for (const Ref<Node>& child : getChildren())
        if (Widget* widget = asWidget(child.get()); widget && widget->_isTemplate) return refOf(*widget);
    return nullptr;
}

Ref<Widget> ListBase::makeRow() {
    Ref<Widget> row = getItemTemplate()->clone();
    row->setVisible(true);
    return row;
}

void ListBase::fillRow(const Ref<Widget>& row, int index) {
    // The local pointer keeps the function alive if it calls setRows and so replaces _fill while
    // it runs.
    if (const auto fill = _fill) guard([&] { (*fill)(*row, index); });
    fireEvent(WidgetEvent::ItemAdd, {.item = row, .index = index});
}

void ListBase::releaseRow(const Ref<Widget>& row, int index) {
    fireEvent(WidgetEvent::ItemRemove, {.item = row, .index = index});
    row->recycle(getItemTemplate().get());
}

void ListBase::onRecycled() {
    if (_count > 0 || _fill) setItemCount(0, ScrollPosition::Reset);
}

void ListBase::onDestroy() {
    // Stops a loop over rows that is still running when a handler destroys the list.
    ++_generation;
    _count = 0;
    _fill = nullptr;
    _template = nullptr;
    ScrollView::onDestroy();
}

/// A copy has the templates but no rows.
void ListBase::copyChildrenFrom(const Widget& source) {
    _template = static_cast<const ListBase&>(source)._template;
    for (const Ref<Widget>& child : source.getChildWidgets()) {
        if (!child->_isTemplate) continue;
        const Ref<Widget> copy = child->cloneTree();
        addChild(copy);
        // A template that is a child of the source is replaced by its copy; one from elsewhere
        // stays shared by both lists.
        if (child == _template) _template = copy;
    }
    resizeContainer({});
}

}  // namespace qx
