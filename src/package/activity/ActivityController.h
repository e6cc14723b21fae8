#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of timed activities.
class ActivityController : public Controller<ActivityController> {};
