#include "platform/net/Poll.h"

#include "platform/net/CNetWork.h"

void pollNetwork() {
    if (auto* socket = CNetWork::tryGet()) socket->poll();
}
