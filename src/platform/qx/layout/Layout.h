#pragma once

#include <set>

#include "platform/qx/layout/Element.h"
#include "platform/qx/layout/WidgetKinds.h"

namespace qx {

/// A layout with every name and value checked and read, from which widgets are made without parsing.
class Layout {
public:
    /// From an expanded element. What is wrong with it is thrown, with file and line.
    explicit Layout(const Element& root);

    std::string_view rootType() const { return _root.kind->name; }
    const std::vector<int>& textIds() const { return _textIds; }
    /// The pictures that it names.
    const std::set<std::string>& pictures() const { return _pictures; }
    /// The widgets are not arranged yet.
    Ref<Widget> instantiate() const { return make(_root); }
    /// Makes an existing widget the root.
    void buildInto(Widget& root) const;
    /// Lays the root's attributes over those that the widget has.
    void restyle(Widget& widget) const;

private:
    using BoxSetter = std::function<void(Box&)>;

    struct Item {
        const WidgetKind* kind = nullptr;
        std::string name;
        bool isTemplate = false;
        std::shared_ptr<const Box> box;
        std::vector<BoxSetter> boxSetters;
        std::vector<Setter> setters;
        std::vector<Item> children;
    };

    /// `place` is the element's own among its siblings.
    Item compile(const Element& element, std::size_t place = 0);
    void compileAttribute(const Element::Attribute& attribute, Item& item, std::vector<Setter>& settersByRank);
    static Ref<Widget> make(const Item& item);
    static void fill(Widget& widget, const Item& item);

    std::vector<int> _textIds;
    std::set<std::string> _pictures;
    Item _root;
};

/// Reads an attribute that goes into the box; empty when the name is not one of those.
std::function<void(Box&)> parseBoxAttribute(std::string_view name, std::string_view text);
/// The box that an element starts from: `Row` stacks, `Spacer` grows.
Box initialBox(std::string_view tag);

}  // namespace qx
