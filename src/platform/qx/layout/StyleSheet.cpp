/*
 * Reads the styles and constants of a style sheet. The constructor first collects all entries and
 * then flattens each style, so a style may name a base that is defined further down. Flattened
 * styles hold everything from their bases, which makes a later lookup a plain search.
 */
#include "platform/qx/layout/StyleSheet.h"

#include "platform/qx/layout/WidgetKinds.h"

namespace qx {
namespace {

// Limits growth through bases: naming a base with 4 children twice already brings 8.
constexpr std::size_t kMaxStyleChildren = 256;

}  // namespace

StyleSheet::StyleSheet(std::string_view xml, std::string_view fileName) {
    Element root = parseElement(xml, fileName);
    require(root.tag == "Styles", "{}: the root must be <Styles>", root.where);
    Styles written;
    for (Element& entry : root.children) {
        require(entry.tag == "Style" || entry.tag == "Constant", "{}: unknown element <{}>", entry.where, entry.tag);
        const std::string name = entry.required("name");
        // Removed so that elements with this style do not inherit its name as their own.
        entry.take("name");
        // Styles and constants are kept apart, so one of each may share a name.
        const bool isNew = entry.tag == "Style" ? written.emplace(name, entry).second
                                                : _constants.emplace(name, entry.required("value")).second;
        require(isNew, "{}: \"{}\" is defined twice", entry.where, name);
    }
    for (const auto& [name, style] : written) flatten(name, written, style.where, 0);
}

const Element& StyleSheet::flatten(const std::string& name, const Styles& written, const std::string& usedAt,
                                   int depth) {
    // A style is stored only once it is finished. A circle of bases is thus never found here and
    // runs into the depth limit.
    if (const Element* done = findStyle(name)) return *done;
    const auto found = written.find(name);
    require(found != written.end(), "{}: unknown style \"{}\"", usedAt, name);
    require(depth < kMaxLayoutDepth, "{}: style \"{}\" is its own base", usedAt, name);

    Element style = found->second;
    const std::vector<std::string> bases = splitWords(style.take("base"));
    // Runs backwards so that later bases win, while children keep the written order: base="a b"
    // gives those of a, then b, then the style's own.
    for (auto baseName = bases.rbegin(); baseName != bases.rend(); ++baseName) {
        const Element& base = flatten(*baseName, written, style.where, depth + 1);
        style.inherit(base.attributes);
        style.children.insert(style.children.begin(), base.children.begin(), base.children.end());
        require(style.children.size() <= kMaxStyleChildren, "{}: the style brings too many widgets", style.where);
    }
    return _styles[name] = std::move(style);
}

const Element* StyleSheet::findStyle(std::string_view name) const {
    const auto found = _styles.find(name);
    return found == _styles.end() ? nullptr : &found->second;
}

void StyleSheet::resolveConstant(Element::Attribute& attribute) const {
    // Only a whole value counts, and a lone "@" stays as it is. The replacement is not looked up
    // again, even if it starts with "@".
    if (attribute.value.size() < 2 || attribute.value[0] != '@') return;
    const auto found = _constants.find(std::string_view(attribute.value).substr(1));
    require(found != _constants.end(), "{}: unknown constant {}", attribute.where, attribute.value);
    attribute.value = found->second;
}

}  // namespace qx
