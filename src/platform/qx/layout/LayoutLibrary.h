#pragma once

#include <map>

#include "platform/qx/layout/Layout.h"
#include "platform/qx/layout/StyleSheet.h"

namespace qx {

/// Finds layouts by their address and the style sheet, and keeps them parsed in the `ContentCache`.
class LayoutLibrary {
public:
    void setStyleSheet(std::string_view path);
    std::shared_ptr<const Layout> load(std::string_view layout);
    /// Styles as a layout of one widget of that type.
    std::shared_ptr<const Layout> loadStyle(std::string_view type, std::string_view styles);
    /// A layout that is not a file; nothing is cached.
    Layout parse(std::string_view xml, std::string_view name);
    std::vector<std::string> list();

private:
    /// From a layout's address to its resource name.
    using Index = std::map<std::string, std::string, std::less<>>;

    const StyleSheet& styles();
    const Index& index();
    const std::string& fileOf(std::string_view layout);
    std::string read(std::string_view layout);

    std::shared_ptr<const StyleSheet> _styles;
    std::string _stylesFile;
    std::optional<Index> _index;
    /// Spares the file system a question for each opening.
    std::map<std::string, std::shared_ptr<const Layout>, std::less<>> _loaded;
};

}  // namespace qx
