#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the tutorial.
class GuideController : public Controller<GuideController> {};
