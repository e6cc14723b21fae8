#pragma once

#include <functional>

#include "platform/qx/layout/Element.h"

namespace qx {

class StyleSheet;

/// Gives the text of the layout "ui/<name>.ui", or throws.
using LayoutReader = std::function<std::string(const std::string& layout)>;

/// Replaces styles, includes, slots, parameters and constants, leaving only widgets with their final attributes.
Element expandLayout(Element root, const StyleSheet& styles, const LayoutReader& read);
/// The same for one element that code has made: the default style of its kind is left out.
Element expandStyles(Element element, const StyleSheet& styles, const LayoutReader& read);

}  // namespace qx
