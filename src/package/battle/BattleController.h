#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of battles and their playback.
class BattleController : public Controller<BattleController> {};
