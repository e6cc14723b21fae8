/*
 * Parses layout or style sheet XML into a tree of elements and implements the attribute operations
 * on them. parseElement lets pugixml read the text, then Reader copies the nodes recursively, so
 * the result does not depend on the pugixml document. Errors name the place they come from. As
 * long as changes go through set and inherit, an element has at most one attribute per name.
 */
#include "platform/qx/layout/Element.h"

#include <algorithm>

#include <pugixml.hpp>

#include "base/Error.h"

namespace qx {
namespace {

class Reader {
public:
    Reader(std::string_view xml, std::string_view fileName) : _fileName(fileName) {
        for (std::size_t at = xml.find('\n'); at != xml.npos; at = xml.find('\n', at + 1)) _lineEnds.push_back(at);
    }

    std::string where(std::ptrdiff_t offset) const {
        return fmt::format("{}:{}", _fileName, std::ranges::lower_bound(_lineEnds, offset) - _lineEnds.begin() + 1);
    }

    Element read(pugi::xml_node node, int depth) const {
        Element element{.tag = node.name(), .where = where(node.offset_debug())};
        require(node.type() == pugi::node_element, "{}: text outside an attribute", element.where);
        // The root has depth 0, so 64 levels pass and the 65th throws.
        require(depth < kMaxLayoutDepth, "{}: nested too deeply", element.where);
        for (const pugi::xml_attribute attribute : node.attributes()) {
            require(!element.find(attribute.name()), "{}: {} is given twice", element.where, attribute.name());
            addAttribute(element, attribute.name(), attribute.value());
        }
        for (const pugi::xml_node child : node.children()) element.children.push_back(read(child, depth + 1));
        return element;
    }

private:
    /// `size` is split at once, so that a `width` can override half of a style's size.
    static void addAttribute(Element& element, const std::string& name, const std::string& value) {
        if (name != "size") return element.set({name, value, element.where});
        // "10 20" gives width 10 and height 20; a lone "10" has no blank and gives 10 for both.
        const std::size_t blank = value.find(' ');
        element.set({"width", value.substr(0, blank), element.where});
        element.set({"height", blank == value.npos ? value : value.substr(blank + 1), element.where});
    }

    std::string_view _fileName;
    std::vector<std::ptrdiff_t> _lineEnds;
};

}  // namespace

// The pointer leads into `attributes`, so adding or removing an attribute invalidates it.
const Element::Attribute* Element::find(std::string_view name) const {
    const auto found = std::ranges::find(attributes, name, &Attribute::name);
    return found == attributes.end() ? nullptr : &*found;
}

const std::string& Element::required(std::string_view name) const {
    const Attribute* attribute = find(name);
    require(attribute, "{}: <{}> needs {}", where, tag, name);
    return attribute->value;
}

std::string Element::take(std::string_view name) {
    const auto found = std::ranges::find(attributes, name, &Attribute::name);
    if (found == attributes.end()) return {};
    std::string value = std::move(found->value);
    attributes.erase(found);
    return value;
}

// A replaced attribute moves to the end of the list, which matters where attributes are applied in
// order.
void Element::set(Attribute attribute) {
    take(attribute.name);
    attributes.push_back(std::move(attribute));
}

// Values already present win, so callers with several sources must start with the strongest.
void Element::inherit(const std::vector<Attribute>& defaults) {
    for (const Attribute& attribute : defaults)
        if (!find(attribute.name)) attributes.push_back(attribute);
}

Element parseElement(std::string_view xml, std::string_view fileName) {
    const Reader reader(xml, fileName);
    pugi::xml_document document;
    // The default flags drop comments and blank text, so any text node that read() meets is real
    // content.
    const auto result = document.load_buffer(xml.data(), xml.size(), pugi::parse_default, pugi::encoding_utf8);
    require(bool(result), "{}: {}", reader.where(result.offset), result.description());
    const pugi::xml_node root = document.document_element();
    require(!root.next_sibling(), "{}: a second root", reader.where(root.next_sibling().offset_debug()));
    return reader.read(root, 0);
}

}  // namespace qx
