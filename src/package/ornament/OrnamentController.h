/*
 * Declares the way into the ornament feature: callers open screens and send requests through the
 * public methods, while private handlers pass the server's answers to the model or show tips.
 */
#pragma once

#include "core/mvc/BaseController.h"

class OrnamentModel;

// Declared by name only, which is enough for reference parameters; a source that reads their
// fields must include `OrnamentProtocol.h`.
struct SC_ACTIVITY_FRAME_LIST;
struct SC_CHANGE_FRAME;
struct SC_CHANGE_HEAD;
struct SC_CHANGE_IMAGE;
struct SC_CHANGE_TITLE;
struct SC_FRAME_INFO;
struct SC_HEAD_INFO;
struct SC_IMAGE_INFO;
struct SC_TITLE_INFO;
struct SC_UPDATE_FRAME_INFO;
struct SC_UPDATE_HEAD_INFO;
struct SC_UPDATE_IMAGE_INFO;
struct SC_UPDATE_TITLE_INFO;

// The value is passed on as the tab index. Counting starts at 1, so Title is 5, and a tab inserted
// in the middle shifts those after it.
enum class OrnamentTab { Head = 1, NewHead, HeadFrame, Figure, Title };

/// The entry point of heads, frames, figures and titles.
class OrnamentController : public Controller<OrnamentController, OrnamentModel> {
public:
    void openOrnamentView(OrnamentTab tab = OrnamentTab::Head);
    void openPlayerHeadFrameTipsView(int frameId);

    // The server answers an accepted choice by changing the player record.
    void reqChangeHead(int id);
    void reqChangeImage(int id);
    void reqChangeTitle(int id);
    // Meant for a title in state Won; the answer arrives in `onSCChangeTitle`.
    void reqActiveTitle(int id);
    void reqChangeFrame(int id);
    void reqActiveFrame(int id);

private:
    void registerSocketHandler() override;
    void onSCHeadInfo(const SC_HEAD_INFO& packet);
    void onSCUpdateHeadInfo(const SC_UPDATE_HEAD_INFO& packet);
    void onSCChangeHead(const SC_CHANGE_HEAD& packet);
    void onSCImageInfo(const SC_IMAGE_INFO& packet);
    void onSCUpdateImageInfo(const SC_UPDATE_IMAGE_INFO& packet);
    void onSCChangeImage(const SC_CHANGE_IMAGE& packet);
    void onSCTitleInfo(const SC_TITLE_INFO& packet);
    void onSCUpdateTitleInfo(const SC_UPDATE_TITLE_INFO& packet);
    void onSCChangeTitle(const SC_CHANGE_TITLE& packet);
    void onSCFrameInfo(const SC_FRAME_INFO& packet);
    void onSCUpdateFrameInfo(const SC_UPDATE_FRAME_INFO& packet);
    void onSCChangeFrame(const SC_CHANGE_FRAME& packet);
    void onSCActivityFrameList(const SC_ACTIVITY_FRAME_LIST& packet);
};
