#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the main city.
class MainCityController : public Controller<MainCityController> {};
