#include <algorithm>

#include "FuzzContext.h"
#include "platform/engine/DrawList.h"
#include "platform/qx/RichTextLayout.h"

/// Any bytes parse and can be set in lines and drawn, and once escaped they show as they are.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    static FuzzContext context;
    std::string markup(reinterpret_cast<const char*>(data), size);

    const auto text = qx::RichText::parse(markup);
    qx::RichTextLayout layout;
    for (const double width : {0.0, 1.0, 200.0}) {
        layout.set(text, {}, width, qx::RichAlign::Center);
        if (!std::isfinite(layout.size().width + layout.size().height)) std::abort();
        if (layout.elementNear({10, -10}, 50) >= text.elements.size()) std::abort();
    }
    DrawList list;
    list.reset({720, 1280}, false);
    layout.draw(list, {}, {0, 1280});

    std::erase(markup, '\r');
    if (qx::RichText::parse(escapeRichText(markup)).plainText() != markup) std::abort();
    return 0;
}
