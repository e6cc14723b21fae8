#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the forge.
class ForgeController : public Controller<ForgeController> {};
