#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the dungeons.
class DupController : public Controller<DupController> {};
