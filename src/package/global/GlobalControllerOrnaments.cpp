/*
 * Routes the ornament packets that arrive at GlobalController on to OrnamentController, which does
 * all the work on them.
 */
#include "package/global/GlobalController.h"
#include "package/global/PlayerOrnamentProtocol.h"
#include "package/ornament/OrnamentController.h"

void GlobalController::registerOrnamentHandlers() {
    // The packet type T is deduced from the handler's parameter, so a new packet needs just one
    // more line below.
    const auto passOn = [this]<Packet T>(void (OrnamentController::*handler)(const T&)) {
        // The controller is fetched when a packet arrives, not at registration.
        handle<T>([handler](const T& packet) { (OrnamentController::get().*handler)(packet); });
    };
    passOn(&OrnamentController::onSCHeadInfo);
    passOn(&OrnamentController::onSCUpdateHeadInfo);
    passOn(&OrnamentController::onSCChangeHead);
    passOn(&OrnamentController::onSCImageInfo);
    passOn(&OrnamentController::onSCUpdateImageInfo);
    passOn(&OrnamentController::onSCChangeImage);
    passOn(&OrnamentController::onSCTitleInfo);
    passOn(&OrnamentController::onSCUpdateTitleInfo);
    passOn(&OrnamentController::onSCChangeTitle);
    passOn(&OrnamentController::onSCFrameInfo);
    passOn(&OrnamentController::onSCUpdateFrameInfo);
    passOn(&OrnamentController::onSCChangeFrame);
    passOn(&OrnamentController::onSCActivityFrameList);
}
