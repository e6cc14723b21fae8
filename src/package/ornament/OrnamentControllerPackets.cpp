/*
 * Lists the ornament packet handlers for registration and gives each a body that calls `notBuilt`
 * with the feature's name and does nothing else. No packet field is read, so neither the model nor
 * the tips are reached from these bodies.
 */
#include "core/NotBuilt.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentProtocol.h"

// The pointers carry the packet types in their signatures, so a handler's parameter and its entry
// here belong together.
void OrnamentController::registerSocketHandler() {
    handle(&OrnamentController::onSCHeadInfo, &OrnamentController::onSCUpdateHeadInfo,
           &OrnamentController::onSCChangeHead, &OrnamentController::onSCImageInfo,
           &OrnamentController::onSCUpdateImageInfo, &OrnamentController::onSCChangeImage,
           &OrnamentController::onSCTitleInfo, &OrnamentController::onSCUpdateTitleInfo,
           &OrnamentController::onSCChangeTitle, &OrnamentController::onSCFrameInfo,
           &OrnamentController::onSCUpdateFrameInfo, &OrnamentController::onSCChangeFrame,
           &OrnamentController::onSCActivityFrameList);
}

// The parameter has no name because the body takes nothing from it; the type must stay, as it
// selects the packet.
void OrnamentController::onSCHeadInfo(const SC_HEAD_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCUpdateHeadInfo(const SC_UPDATE_HEAD_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCChangeHead(const SC_CHANGE_HEAD&) {
    notBuilt("ornament");
}

void OrnamentController::onSCImageInfo(const SC_IMAGE_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCUpdateImageInfo(const SC_UPDATE_IMAGE_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCChangeImage(const SC_CHANGE_IMAGE&) {
    notBuilt("ornament");
}

void OrnamentController::onSCTitleInfo(const SC_TITLE_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCUpdateTitleInfo(const SC_UPDATE_TITLE_INFO&) {
    notBuilt("ornament");
}

// Kind and result are not looked at, so wearing and activating end alike.
void OrnamentController::onSCChangeTitle(const SC_CHANGE_TITLE&) {
    notBuilt("ornament");
}

void OrnamentController::onSCFrameInfo(const SC_FRAME_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCUpdateFrameInfo(const SC_UPDATE_FRAME_INFO&) {
    notBuilt("ornament");
}

void OrnamentController::onSCChangeFrame(const SC_CHANGE_FRAME&) {
    notBuilt("ornament");
}

// The frame ids go no further than this call.
void OrnamentController::onSCActivityFrameList(const SC_ACTIVITY_FRAME_LIST&) {
    notBuilt("ornament");
}
