/*
 * Rewrites a parsed element tree until only widgets are left. An Invocation fills one body, of a
 * style or an included layout, with the parameters and children of the element that uses it. The
 * Expander works from the root down: at each element it resolves includes, splices included
 * screens, applies styles and replaces constants, and only then goes on to the children, which by
 * now include those that styles and includes brought. One Expander serves one whole expansion,
 * since it counts the elements.
 */
#include "platform/qx/layout/Expander.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <utility>

#include "platform/qx/layout/StyleSheet.h"
#include "platform/qx/layout/WidgetKinds.h"

namespace qx {
namespace {

// The depth limit alone would not stop a layout whose includes each bring several more.
constexpr int kMaxElements = 10'000;

/// One use of a style or an included layout: the values of its parameters and the children for its slots.
class Invocation {
public:
    /// Takes the parameters' values and the children away from `user`.
    Invocation(const Element& body, Element& user) : _children(std::exchange(user.children, {})) {
        // Only direct children of the body declare parameters. One without a default is still
        // recorded, so that using it is not an error.
        for (const Element& child : body.children) {
            if (child.tag != "Param") continue;
            const Element::Attribute* fallback = child.find("default");
            _values[child.required("name")] = fallback ? std::optional(*fallback) : std::nullopt;
        }
        // A parameter is removed from the user, as the attributes that stay there end up on the
        // widget.
        for (auto& [name, value] : _values) {
            if (const Element::Attribute* given = user.find(name)) value = *given;
            user.take(name);
        }
    }

    /// Fills in the body. Children that found no slot follow the body's own.
    Element apply(Element body) {
        // Works once for each Invocation, because the children are moved out.
        std::erase_if(body.children, [](const Element& child) { return child.tag == "Param"; });
        substitute(body);
        std::ranges::move(_children, std::back_inserter(body.children));
        return body;
    }

private:
    // Only a whole value of "$" and a letter onwards is a parameter: "$title" is replaced, while
    // "$5" and "a $title" stay as they are. Nested includes in the body get their values here too,
    // before they are resolved themselves.
    void substitute(Element& element) {
        for (Element::Attribute& attribute : std::exchange(element.attributes, {})) {
            const std::string& text = attribute.value;
            if (text.size() > 1 && text[0] == '$' && std::isalpha(static_cast<unsigned char>(text[1]))) {
                const auto found = _values.find(text.substr(1));
                require(found != _values.end(), "{}: unknown parameter {}", attribute.where, text);
                // With neither a value nor a default the attribute disappears, which leaves room
                // for a style to supply it.
                if (!found->second) continue;
                // The place comes along with the value, so a later error points to where the value
                // was written.
                attribute = {attribute.name, found->second->value, found->second->where};
            }
            element.attributes.push_back(std::move(attribute));
        }
        // The user's children go in through fillSlot without being substituted: a "$" in them does
        // not refer to this body's parameters.
        for (Element& child : std::exchange(element.children, {})) {
            if (child.tag == "Slot") {
                fillSlot(child, element.children);
            } else {
                substitute(child);
                element.children.push_back(std::move(child));
            }
        }
    }

    // Moves the matching children to where the slot stood and keeps the others, in order, for
    // later slots. A child without a `slot` attribute matches the slot without a name. Of two
    // slots with the same name, the first gets everything.
    void fillSlot(Element& slot, std::vector<Element>& siblings) {
        const std::string name = slot.take("name");
        for (Element& child : std::exchange(_children, {})) {
            const Element::Attribute* wanted = child.find("slot");
            if ((wanted ? wanted->value : "") != name) {
                _children.push_back(std::move(child));
                continue;
            }
            // Must precede inherit, which would otherwise keep the old `slot` and ignore the one
            // passed on.
            child.take("slot");
            child.inherit(slot.attributes);  // a slot may pass its children on to another: <Slot slot="footer"/>
            siblings.push_back(std::move(child));
        }
    }

    // An empty optional is a declared parameter without a value; a missing key is an unknown
    // parameter.
    std::map<std::string, std::optional<Element::Attribute>> _values;
    std::vector<Element> _children;
};

class Expander {
public:
    Expander(const StyleSheet& styles, const LayoutReader& read) : _styles(styles), _read(read) {}

    // The order matters. Screens are spliced before styles, so that their attributes win over the
    // parent's styles and their children can fill the styles' slots. Constants come after styles,
    // so that values from styles are resolved too.
    Element expand(Element element, int depth, bool withDefaultStyle = true) {
        count(element, depth);
        resolveIncludes(element, depth);
        spliceScreens(element, depth);
        applyStyles(element, withDefaultStyle);
        for (Element::Attribute& attribute : element.attributes) _styles.resolveConstant(attribute);
        for (Element& child : element.children) child = expand(std::move(child), depth + 1);
        return element;
    }

private:
    void count(const Element& element, int depth) {
        require(depth < kMaxLayoutDepth, "{}: nested too deeply; does it include itself?", element.where);
        require(++_elements < kMaxElements, "{}: the layout has too many widgets", element.where);
    }

    void resolveIncludes(Element& element, int depth) {
        // Loops because the root of an included layout may itself be an Include. Each round raises
        // the local depth, so a layout that includes itself ends in an error.
        while (element.tag == "Include") {
            count(element, ++depth);
            // A copy, since `required` refers to the attribute that `take` erases next.
            const std::string layout = element.required("layout");
            element.take("layout");
            Element body = parseElement(readIncluded(layout, element.where), layout);
            body = Invocation(body, element).apply(body);
            // What is left after the parameters were taken overrides the attributes of the
            // included root.
            for (Element::Attribute& attribute : element.attributes) body.set(std::move(attribute));
            element = std::move(body);
        }
    }

    // Puts the place of the Include in front of the reader's error.
    std::string readIncluded(const std::string& layout, const std::string& where) const {
        try {
            return _read(layout);
        } catch (const Error& error) {
            fail("{}: {}", where, error.what());
        }
    }

    /// An included screen is not a screen inside a screen: it lends its children and attributes.
    void spliceScreens(Element& parent, int depth) {
        for (Element& child : std::exchange(parent.children, {})) {
            // Remembered now, because resolving replaces the tag. A UI element written in place is
            // not spliced and stays a child.
            const bool isInclude = child.tag == "Include";
            if (isInclude) resolveIncludes(child, depth + 1);
            if (!isInclude || child.tag != "UI") {
                parent.children.push_back(std::move(child));
                continue;
            }
            spliceScreens(child, depth + 1);
            // `expand` never sees this element, so the styles it names must be applied here,
            // before its attributes pass to the parent.
            applyStyles(child, false);
            parent.inherit(child.attributes);
            std::ranges::move(child.children, std::back_inserter(parent.children));
        }
    }

    void applyStyles(Element& element, bool withDefaultStyle) const {
        std::vector<std::string> names = splitWords(element.take("style"));
        if (withDefaultStyle && _styles.findStyle(element.tag)) names.insert(names.begin(), element.tag);
        // From last to first, as `inherit` keeps what is already there. With style="a b" the
        // element's own values win, then those of b, then a, then the default style. Children nest
        // the same way: the body of b goes into the slots of a.
        for (auto name = names.rbegin(); name != names.rend(); ++name) {
            const Element* style = _styles.findStyle(*name);
            require(style, "{}: unknown style \"{}\"", element.where, *name);
            Element body = Invocation(*style, element).apply(*style);
            element.inherit(body.attributes);
            element.children = std::move(body.children);
        }
    }

    const StyleSheet& _styles;
    const LayoutReader& _read;
    // Shared by all branches of the tree, so it limits the total and not one path.
    int _elements = 0;
};

}  // namespace

Element expandLayout(Element root, const StyleSheet& styles, const LayoutReader& read) {
    Element nobody;  // a layout that is loaded directly has its parameters' defaults and empty slots
    // This also removes the root's Param and Slot elements, which `expand` would leave as widgets.
    return Expander(styles, read).expand(Invocation(root, nobody).apply(root), 0);
}

// Only the element itself goes without its default style; children that the styles bring still get
// theirs.
Element expandStyles(Element element, const StyleSheet& styles, const LayoutReader& read) {
    return Expander(styles, read).expand(std::move(element), 0, false);
}

}  // namespace qx
