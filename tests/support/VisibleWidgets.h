#pragma once

#include "platform/qx/Widget.h"

/// The widget and all below it that are not hidden, level by level.
inline std::vector<Ref<Widget>> visibleWidgets(const Ref<Widget>& root) {
    std::vector<Ref<Widget>> widgets = root->collectTree();
    std::erase_if(widgets, [](const Ref<Widget>& widget) { return !widget->isVisibleInTree(); });
    return widgets;
}
