/*
 * Shows the child whose place among the widgets of order zero equals the state; children of
 * another order neither count nor change.
 */
#include "platform/qx/StateContainer.h"

namespace qx {

void StateContainer::setState(int state) {
    _state = state;
    int index = 0;
    for (const Ref<Node>& child : getChildren())
        if (child->getZOrder() == 0 && asWidget(child.get())) child->setVisible(index++ == state);
}

void StateContainer::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    _state = static_cast<const StateContainer&>(source)._state;
}

}  // namespace qx
