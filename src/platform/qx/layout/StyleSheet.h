#pragma once

#include <map>

#include "platform/qx/layout/Element.h"

namespace qx {

/// The constants and styles that all layouts share.
class StyleSheet {
public:
    StyleSheet() = default;
    StyleSheet(std::string_view xml, std::string_view fileName);

    /// The style, with the attributes and children of its bases; null when there is none.
    const Element* findStyle(std::string_view name) const;
    /// Replaces a value of the form "@name".
    void resolveConstant(Element::Attribute& attribute) const;

private:
    using Styles = std::map<std::string, Element, std::less<>>;

    const Element& flatten(const std::string& name, const Styles& written, const std::string& usedAt, int depth);

    Styles _styles;
    std::map<std::string, std::string, std::less<>> _constants;
};

}  // namespace qx
