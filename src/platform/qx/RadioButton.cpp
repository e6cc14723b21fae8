/*
 * Ticking a button unticks the others of its group, looked for among its siblings or, if the group
 * has a name, in the tree below the nearest UIRoot or else the topmost parent.
 */
#include "platform/qx/RadioButton.h"

#include "platform/qx/UIRoot.h"

namespace qx {

void RadioButton::setChecked(bool checked) {
    Checkbox::setChecked(checked);
    Ref<Widget> scope = getParentWidget();
    if (!checked || !scope) return;
    while (!_group.empty() && !scope.as<UIRoot>() && scope->getParentWidget()) scope = scope->getParentWidget();
    // Unticking another button calls this method with false, which returns before the search, so
    // the calls go no deeper.
    for (const Ref<Widget>& widget : _group.empty() ? scope->getChildWidgets() : scope->collectTree())
        if (const auto other = widget.as<RadioButton>(); other && other.get() != this && other->_group == _group)
            other->setChecked(false);
}

void RadioButton::copyFrom(const Widget& source) {
    Checkbox::copyFrom(source);
    _group = static_cast<const RadioButton&>(source)._group;
}

}  // namespace qx
