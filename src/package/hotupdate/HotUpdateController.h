#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the resource update.
class HotUpdateController : public Controller<HotUpdateController> {};
