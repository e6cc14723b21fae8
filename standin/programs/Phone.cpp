/*
 * Starts the client with `standin::PhoneSdk` as its `NativeBridge`, for the platform that the
 * bridge reports.
 */
#include "Client.h"
#include "standin/PhoneSdk.h"

int main(int count, char** arguments) {
    return runClient(count, arguments, [](Client& client) {
        client.emplace<NativeBridge, standin::PhoneSdk>(NativeBridge::get().getTargetPlatform());
    });
}
