#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the player's own values and the server's time.
class GlobalController : public Controller<GlobalController> {};
