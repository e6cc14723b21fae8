#pragma once

#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Color.h"
#include "base/Error.h"
#include "platform/qx/Widget.h"

namespace qx {

/// Reads an attribute's text as a `T`, or throws.
template <class T>
T parseValue(std::string_view text);
template <>
double parseValue(std::string_view text);
template <>
int parseValue(std::string_view text);
template <>
bool parseValue(std::string_view text);
template <>
Color parseValue(std::string_view text);
template <>
Vec2 parseValue(std::string_view text);
template <>
Size parseValue(std::string_view text);
template <>
std::string parseValue(std::string_view text);

std::vector<std::string> splitWords(std::string_view text);

template <class T>
using Choices = std::vector<std::pair<std::string_view, T>>;

template <class T>
T parseChoice(std::string_view text, const Choices<T>& choices) {
    for (const auto& [name, value] : choices)
        if (name == text) return value;
    fail("\"{}\" is not one of its values", text);
}

/// A caption in a layout: literal, or "#140" for a language text, which is looked up each time it is used.
class LayoutText {
public:
    explicit LayoutText(std::string_view text);
    std::string resolve() const;
    std::optional<int> id() const { return _id; }

private:
    std::string _literal;
    std::optional<int> _id;
};

/// An attribute with its value already read.
using Setter = std::function<void(Widget&)>;

struct Attribute {
    std::string_view name;
    std::function<Setter(std::string_view)> parse;
    bool isText = false, namesPictures = false;
};

/// An element of the layout format. Attributes are applied in the order of their declaration, the base's first.
struct WidgetKind {
    std::string_view name;
    Ref<Widget> (*create)();
    std::vector<Attribute> attributes;
};

/// Declares the attributes of kind `W`.
template <class W>
class KindBuilder {
public:
    explicit KindBuilder(WidgetKind& kind) : _kind(kind) {}

    /// `attribute("fontSize", &Label::setFontSize)`.
    template <class Owner, class Value>
    KindBuilder& attribute(std::string_view name, void (Owner::*set)(Value)) {
        using Plain = std::remove_cvref_t<Value>;
        using Stored = std::conditional_t<std::is_same_v<Plain, std::string_view>, std::string, Plain>;
        return custom(name, parseValue<Stored>, set);
    }

    /// A caption, which may be a language text.
    template <class Set>
    KindBuilder& text(std::string_view name, Set set) {
        custom(
            name, [](std::string_view text) { return LayoutText(text); },
            [set](W& widget, const LayoutText& text) { std::invoke(set, widget, text.resolve()); });
        _kind.attributes.back().isText = true;
        return *this;
    }

    /// The path of a picture; with a `set` that takes a list, of several.
    template <class Owner, class Value>
    KindBuilder& picture(std::string_view name, void (Owner::*set)(Value)) {
        if constexpr (std::is_same_v<Value, std::vector<std::string>>)
            custom(name, splitWords, set);
        else
            attribute(name, set);
        _kind.attributes.back().namesPictures = true;
        return *this;
    }

    /// `choice("fit", &Picturebox::setFit, {{"cover", PictureFit::Cover}, ...})`.
    template <class Owner, class Value>
    KindBuilder& choice(std::string_view name, void (Owner::*set)(Value),
                        std::type_identity_t<Choices<Value>> choices) {
        return custom(
            name, [choices](std::string_view text) { return parseChoice(text, choices); }, set);
    }

    /// `parse(text)` runs once for the layout, `set(widget, value)` for each widget.
    template <class Parse, class Set>
    KindBuilder& custom(std::string_view name, Parse parse, Set set) {
        _kind.attributes.push_back({name, [parse, set](std::string_view text) -> Setter {
                                        return [set, value = parse(text)](Widget& widget) {
                                            std::invoke(set, static_cast<W&>(widget), value);
                                        };
                                    }});
        return *this;
    }

private:
    WidgetKind& _kind;
};

/// The elements that layouts may use. A new kind is added in `describeKinds` (BuiltInKinds.cpp).
class WidgetKinds {
public:
    static const WidgetKinds& all();

    /// Adds the element `W::kType`, with the attributes of `Base`.
    template <class W, class Base = Widget>
    KindBuilder<W> add(std::string_view name = W::kType) {
        static_assert(std::derived_from<W, Base>);
        return KindBuilder<W>(addKind(name, Base::kType, []() -> Ref<Widget> { return make<W>(); }));
    }
    const WidgetKind* find(std::string_view name) const;

private:
    WidgetKind& addKind(std::string_view name, std::string_view base, Ref<Widget> (*create)());

    std::deque<WidgetKind> _kinds;
};

}  // namespace qx
