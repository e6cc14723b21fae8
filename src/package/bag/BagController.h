#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the player's items.
class BagController : public Controller<BagController> {};
