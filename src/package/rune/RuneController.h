#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of runes.
class RuneController : public Controller<RuneController> {};
