/*
 * Connects the ornament pages, the server and `OrnamentModel`. A request goes out as one message
 * with an id and changes nothing locally. The packets that come back either feed the model, which
 * keeps the lists and fires its own events, or only show a tip. A packet reaches its handler
 * through the list in `registerSocketHandler`.
 */
#include "package/ornament/OrnamentController.h"

#include "core/GameMode.h"
#include "package/ornament/OrnamentProtocol.h"
#include "package/ornament/OrnamentScreens.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHeadChanged{12309}, kFigureChanged{12310};
constexpr TextId kTitleChanged{12319}, kTitleActive{12389}, kFrameChanged{12390}, kFrameActive{12391};

// Shared by titles and frames, whose answers carry a kind beside the result. A result of 0 shows
// nothing, and so does a kind other than the two tested. A title answer with kind Activate and
// result 1 shows text 12389.
void tellChange(OrnamentChange kind, int result, TextId changed, TextId active) {
    if (result == 0) return;
    if (kind == OrnamentChange::Wear) TipsController::get().showTips(changed);
    if (kind == OrnamentChange::Activate) TipsController::get().showTips(active);
}

}  // namespace

void OrnamentController::openOrnamentView(OrnamentTab tab) {
    Game().UI.openUI(UI::OrnamentView, {.tabIndex = tab});
}

void OrnamentController::openPlayerHeadFrameTipsView(int frameId) {
    Game().UI.openUI(UI::PlayerHeadFrameTipsView, frameId);
}

// Sent without a look at what the player owns. The server decides, and a refusal comes back to
// `onSCChangeHead` as result 0.
void OrnamentController::reqChangeHead(int id) {
    sendMsg(CS_CHANGE_HEAD{id});
}

void OrnamentController::reqChangeImage(int id) {
    sendMsg(CS_CHANGE_IMAGE{id});
}

void OrnamentController::reqChangeTitle(int id) {
    sendMsg(CS_CHANGE_TITLE{id});
}

// Has no answer packet of its own: the reply is an `SC_CHANGE_TITLE` whose kind is Activate.
void OrnamentController::reqActiveTitle(int id) {
    sendMsg(CS_ACTIVE_TITLE{id});
}

void OrnamentController::reqChangeFrame(int id) {
    sendMsg(CS_CHANGE_FRAME{id});
}

void OrnamentController::reqActiveFrame(int id) {
    sendMsg(CS_ACTIVE_FRAME{id});
}

void OrnamentController::registerSocketHandler() {
    // No packet number is named here; the parameter type of each handler ties it to its packet. A
    // new handler must be added to this list as well as to the class.
    handle(&OrnamentController::onSCHeadInfo, &OrnamentController::onSCUpdateHeadInfo,
           &OrnamentController::onSCChangeHead, &OrnamentController::onSCImageInfo,
           &OrnamentController::onSCUpdateImageInfo, &OrnamentController::onSCChangeImage,
           &OrnamentController::onSCTitleInfo, &OrnamentController::onSCUpdateTitleInfo,
           &OrnamentController::onSCChangeTitle, &OrnamentController::onSCFrameInfo,
           &OrnamentController::onSCUpdateFrameInfo, &OrnamentController::onSCChangeFrame,
           &OrnamentController::onSCActivityFrameList);
}

void OrnamentController::onSCHeadInfo(const SC_HEAD_INFO& packet) {
    getModel().initHeadList(packet.owned, packet.openedByActivities);
}

void OrnamentController::onSCUpdateHeadInfo(const SC_UPDATE_HEAD_INFO& packet) {
    getModel().updateHeadList(packet.gained, packet.lost);
}

// Only tells the player. The head in use is read from `KingData`, so there is nothing to store in
// the model.
void OrnamentController::onSCChangeHead(const SC_CHANGE_HEAD& packet) {
    if (packet.result != 0) TipsController::get().showTips(kHeadChanged);
}

void OrnamentController::onSCImageInfo(const SC_IMAGE_INFO& packet) {
    getModel().initHeadImageList(packet.owned);
}

void OrnamentController::onSCUpdateImageInfo(const SC_UPDATE_IMAGE_INFO& packet) {
    getModel().updateHeadImageList(packet.gained, packet.lost);
}

void OrnamentController::onSCChangeImage(const SC_CHANGE_IMAGE& packet) {
    if (packet.result != 0) TipsController::get().showTips(kFigureChanged);
}

void OrnamentController::onSCTitleInfo(const SC_TITLE_INFO& packet) {
    getModel().initTitleList(packet.list);
}

void OrnamentController::onSCUpdateTitleInfo(const SC_UPDATE_TITLE_INFO& packet) {
    getModel().updateTitleList(packet.list);
}

void OrnamentController::onSCChangeTitle(const SC_CHANGE_TITLE& packet) {
    tellChange(packet.kind, packet.result, kTitleChanged, kTitleActive);
}

void OrnamentController::onSCFrameInfo(const SC_FRAME_INFO& packet) {
    getModel().initFrameList(packet.list);
}

void OrnamentController::onSCUpdateFrameInfo(const SC_UPDATE_FRAME_INFO& packet) {
    getModel().updateFrameList(packet.list);
}

void OrnamentController::onSCChangeFrame(const SC_CHANGE_FRAME& packet) {
    tellChange(packet.kind, packet.result, kFrameChanged, kFrameActive);
}

// The model swaps its whole list and fires no event, so a page sees the new frames when it next
// asks for the list.
void OrnamentController::onSCActivityFrameList(const SC_ACTIVITY_FRAME_LIST& packet) {
    getModel().updateActivityFrameList(packet.frameIds);
}
