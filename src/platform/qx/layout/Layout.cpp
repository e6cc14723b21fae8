/*
 * Compiles an expanded element tree into items and makes widgets from them. Compiling looks up
 * each element's kind and turns each attribute into a setter with its value already parsed, so bad
 * names and values throw in the constructor. Building then walks the items: a widget gets its box,
 * its finished children, its setters and at last onLoaded. Boxes are shared through the
 * ContentCache under a key made from what shapes them.
 */
#include "platform/qx/layout/Layout.h"

#include <algorithm>

#include "base/ContentCache.h"
#include "platform/qx/UIRoot.h"

namespace qx {
namespace {

/// The parameter that an attribute sets, if it is one.
std::optional<std::string> parameterName(std::string_view attribute) {
    // "param.speed" sets the parameter "speed", whereas the names in kKnown are passed on
    // unchanged.
    constexpr std::string_view kPrefix = "param.";
    constexpr std::string_view kKnown[] = {"audio_id", "audio_disable", "scale_disabled", "scale_force"};
    if (attribute.starts_with(kPrefix)) return std::string(attribute.substr(kPrefix.size()));
    if (std::ranges::count(kKnown, attribute)) return std::string(attribute);
    return std::nullopt;
}

}  // namespace

// `_root` has to stay the last member: compile adds to `_textIds` and `_pictures`, which must be
// constructed by then.
Layout::Layout(const Element& root) : _root(compile(root)) {}

Layout::Item Layout::compile(const Element& element, std::size_t place) {
    Item item{.kind = WidgetKinds::all().find(element.tag)};
    require(item.kind, "{}: unknown element <{}>", element.where, element.tag);

    // One place for each attribute of the kind, so that setters run in the kind's order, however
    // the layout orders them.
    std::vector<Setter> settersByRank(item.kind->attributes.size());
    std::string boxKey = fmt::format("{} {}", place, element.tag);
    for (const Element::Attribute& attribute : element.attributes) {
        try {
            const std::size_t boxSetters = item.boxSetters.size();
            compileAttribute(attribute, item, settersByRank);
            // Only what shapes the box enters the key. The second child of its parent, a Row whose
            // one box attribute is width 10, gets "1 Row width=10".
            if (item.boxSetters.size() > boxSetters || attribute.name == "anchor")
                boxKey.append(" ").append(attribute.name).append("=").append(attribute.value);
        } catch (const Error& error) {
            fail("{}: <{} {}>: {}", attribute.where, element.tag, attribute.name, error.what());
        }
    }
    // Parameter setters are already in `item.setters`, so they run before these.
    item.setters.reserve(std::ranges::count_if(settersByRank, [](const Setter& setter) { return bool(setter); }));
    for (Setter& setter : settersByRank)
        if (setter) item.setters.push_back(std::move(setter));

    // Layouts have far more widgets than different boxes. But siblings never share one: a recycled row knows them apart
    // by it.
    item.box = ContentCache::get().load<Box>(boxKey, [&] {
        // Whatever this function reads must be in the key as well, or different elements would get
        // the same box.
        Box box = initialBox(element.tag);
        box.hasAnchor = element.find("anchor");
        for (const BoxSetter& set : item.boxSetters) set(box);
        return box;
    });

    item.children.reserve(element.children.size());
    for (const Element& child : element.children) {
        require(child.tag != UIRoot::kType, "{}: <UI> can only be the root", child.where);
        // The number of siblings compiled so far is the child's place: 0, 1, 2 and so on.
        item.children.push_back(compile(child, item.children.size()));
        item.children.back().boxSetters = {};  // only `restyle` uses them, for the root
    }
    return item;
}

void Layout::compileAttribute(const Element::Attribute& attribute, Item& item, std::vector<Setter>& settersByRank) {
    const std::vector<Attribute>& known = item.kind->attributes;
    // The kind's own attributes are looked up first, so they take precedence over a name,
    // parameter or box attribute spelled the same.
    if (const auto own = std::ranges::find(known, attribute.name, &Attribute::name); own != known.end()) {
        settersByRank[own - known.begin()] = own->parse(attribute.value);
        // Collects numbered texts such as "#12"; literal text has no id.
        if (const auto id = own->isText ? LayoutText(attribute.value).id() : std::nullopt) _textIds.push_back(*id);
        if (own->namesPictures)
            std::ranges::move(splitWords(attribute.value), std::inserter(_pictures, _pictures.end()));
    } else if (attribute.name == "name" || attribute.name == "template") {
        require(attribute.value.find('.') == std::string::npos, "a name cannot hold a dot");
        item.name = attribute.value;
        // Or-ed, so that a `name` after a `template` does not clear the flag.
        item.isTemplate |= attribute.name == "template";
    } else if (auto parameter = parameterName(attribute.name)) {
        item.setters.push_back(
            [name = *parameter, value = attribute.value](Widget& widget) { widget.setParameter(name, value); });
    } else {
        // An unknown name gives an empty function, which the next line turns into an error;
        // compile adds the place to it.
        item.boxSetters.push_back(parseBoxAttribute(attribute.name, attribute.value));
        require(bool(item.boxSetters.back()), "unknown attribute");
    }
}

Ref<Widget> Layout::make(const Item& item) {
    Ref<Widget> widget = item.kind->create();
    widget->setName(item.name);
    widget->_box = item.box;
    fill(*widget, item);
    widget->_isTemplate = item.isTemplate;
    // Done after fill, so that no setter can leave a template visible.
    if (item.isTemplate) widget->setVisible(false);
    return widget;
}

/// Children come first, since attributes such as a button's text go to them.
void Layout::fill(Widget& widget, const Item& item) {
    // Each child is complete, its own onLoaded included, before the parent's setters and onLoaded
    // run.
    for (const Item& child : item.children) widget.hostOfLayoutChild(child.isTemplate).addChild(make(child));
    for (const Setter& set : item.setters) set(widget);
    widget.onLoaded();
}

// The widget keeps its own name and visibility, as only `make` applies the item's name and
// template flag.
void Layout::buildInto(Widget& root) const {
    root._box = _root.box;
    fill(root, _root);
}

void Layout::restyle(Widget& widget) const {
    if (!_root.boxSetters.empty() || !_root.children.empty()) {
        Box& box = widget.editBox();
        // The setters are replayed on the widget's present box. Taking over `_root.box` would
        // reset everything that the style does not mention.
        box.hasAnchor |= _root.box->hasAnchor;
        for (const BoxSetter& set : _root.boxSetters) set(box);
    }
    // Adds the style's children to those present, so restyling twice adds them twice.
    fill(widget, _root);
}

}  // namespace qx
