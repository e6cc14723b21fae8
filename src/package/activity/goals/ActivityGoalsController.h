#pragma once

#include "core/mvc/BaseController.h"

/// The pages that only list goals, or packs that are announced as goals. The requests and answers of all activities are
/// enough for them.
class ActivityGoalsController : public Controller<ActivityGoalsController> {};
