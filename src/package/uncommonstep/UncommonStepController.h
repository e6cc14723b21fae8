#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of ranked seasons.
class UncommonStepController : public Controller<UncommonStepController> {};
