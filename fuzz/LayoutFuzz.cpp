#include "FuzzContext.h"
#include "base/ContentCache.h"
#include "platform/qx/ListBase.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/Expander.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace {

void exercise(const Ref<Widget>& widget) {
    WidgetManager::get().getRootWidget()->addChild(widget);
    widget->restack(qx::Fit::Self);
    for (const Ref<Widget>& part : widget->collectTree())
        if (const auto list = part.as<qx::ListBase>(); list && list->getItemTemplate()) list->setItemCount(3);
    widget->clone()->destroy();
    WidgetManager::get().hitTest({10, 10});
    Director::get().frame(0.1);
}

}  // namespace

/// The input is a style sheet, a layout and the layout that any include names, with "|" between them. They are either
/// refused with an `Error`, or build and draw.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    static FuzzContext context;
    static WidgetManager& widgets = context.emplace<WidgetManager>();
    context.emplace<ContentCache>();  // or it would keep what each input brings
    std::string_view rest(reinterpret_cast<const char*>(data), size);
    const auto next = [&] {
        const std::string_view file = rest.substr(0, rest.find('|'));
        rest.remove_prefix(std::min(rest.size(), file.size() + 1));
        return file;
    };
    try {
        const qx::StyleSheet styles(next(), "styles");
        const qx::Element root = qx::parseElement(next(), "layout");
        const auto read = [&](const std::string&) { return std::string(rest); };
        exercise(qx::Layout(qx::expandLayout(root, styles, read)).instantiate());
    } catch (const Error&) {
    }
    widgets.getRootWidget()->destroyChildren();
    return 0;
}
