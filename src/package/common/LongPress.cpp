#include "package/common/LongPress.h"

#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

namespace {
constexpr int kActionTag = 7302;
}

void bindPress(const Ref<Widget>& widget, const PressHandlers& handlers) {
    const auto isLong = std::make_shared<bool>();
    const auto on = [&widget](WidgetEvent event, auto handler) {
        widget->setEventHandler(event, widget->whileAlive(handler));
    };
    const Callback<> onHeld = detached([isLong, onLongPress = handlers.onLongPress] {
        *isLong = true;
        onLongPress();
    });

    on(WidgetEvent::TouchBegan, [&self = *widget, isLong, onHeld, seconds = handlers.seconds] {
        *isLong = false;
        self.runAction(act::sequence(act::delay(seconds), act::call(onHeld)), kActionTag);
    });
    for (const WidgetEvent end : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        on(end, [&self = *widget] { self.stopActionByTag(kActionTag); });
    on(WidgetEvent::Clicked, [isLong, onTap = handlers.onTap] {
        if (!*isLong) onTap();
    });
}
