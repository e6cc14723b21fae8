#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of battle records.
class VideoController : public Controller<VideoController> {
public:
    void openVideoView();
    /// Asks for the player's own battle records; the answer opens their list.
    void reqSelfList();
};
