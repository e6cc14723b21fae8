#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the Nine Provinces arena.
class JZArenaController : public Controller<JZArenaController> {
public:
    void openJZArenaView();
};
