#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the loading screen.
class LoadingController : public Controller<LoadingController> {};
