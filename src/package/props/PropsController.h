#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of items, their cells and the reward display.
class PropsController : public Controller<PropsController> {};
