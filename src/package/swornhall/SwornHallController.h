#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the sworn hall.
class SwornHallController : public Controller<SwornHallController> {};
