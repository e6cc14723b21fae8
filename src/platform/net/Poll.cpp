/*
 * Gives each service that exists its turn to call back, the socket first and the native bridge
 * last.
 */
#include "platform/net/Poll.h"

#include "platform/device/NativeBridge.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Http.h"

void pollNetwork() {
    if (auto* socket = CNetWork::tryGet()) socket->poll();
    if (auto* web = HttpClient::tryGet()) web->poll();
    if (auto* bridge = NativeBridge::tryGet()) bridge->poll();
}
