#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the team dragon and dragon balls.
class DragonController : public Controller<DragonController> {};
