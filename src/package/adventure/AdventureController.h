#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of adventure floors.
class AdventureController : public Controller<AdventureController> {};
