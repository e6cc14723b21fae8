#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the GM console.
class GMController : public Controller<GMController> {};
