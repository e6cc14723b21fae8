#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the cross-server menu.
class CrosswarController : public Controller<CrosswarController> {};
