/*
 * Refuses native calls and delivers queued answers to registered callbacks by handle.
 */
#include "platform/device/NativeBridge.h"

#include "base/Error.h"

NativeBridge::Result NativeBridge::callStaticMethod(std::string_view classPath, std::string_view method,
                                                    const Json::Array&, std::string_view) {
    return {false, fmt::format("no native method {}.{}", classPath, method)};
}

NativeBridge::Result NativeBridge::callClassMethod(std::string_view className, std::string_view method, const Json&) {
    return {false, fmt::format("no native method {}.{}", className, method)};
}

int NativeBridge::registerCallback(Answer callback) {
    // Handles count up from 1, and a callback stays registered after an answer.
    _callbacks[++_lastHandle] = std::move(callback);
    return _lastHandle;
}

void NativeBridge::poll() {
    // Taking the queue first leaves answers that arrive during a callback for the next `poll`, and
    // keeps the loop's list unchanged.
    for (const auto& pending : std::exchange(_answers, {}))
        if (const auto found = _callbacks.find(pending.first); found != _callbacks.end())
            guard([&] { found->second(pending.second); });
}
