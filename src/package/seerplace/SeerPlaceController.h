#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the seer temple.
class SeerPlaceController : public Controller<SeerPlaceController> {};
