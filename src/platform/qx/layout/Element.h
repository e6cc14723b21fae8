#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace qx {

/// An XML element as it was written. Elements and attributes remember where, as "file:line", since styles and includes
/// mix those of several files.
struct Element {
    struct Attribute {
        std::string name, value, where;
    };

    std::string tag, where;
    std::vector<Attribute> attributes;
    std::vector<Element> children;

    const Attribute* find(std::string_view name) const;
    /// Throws when it is absent.
    const std::string& required(std::string_view name) const;
    /// Removes the attribute and gives its value, or "".
    std::string take(std::string_view name);
    void set(Attribute attribute);
    /// Adds those of `defaults` that it lacks.
    void inherit(const std::vector<Attribute>& defaults);
};

inline constexpr int kMaxLayoutDepth = 64;

/// The root element of a file.
Element parseElement(std::string_view xml, std::string_view fileName);

}  // namespace qx
