#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the player's profile.
class KingInfoController : public Controller<KingInfoController> {};
