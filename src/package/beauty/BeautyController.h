#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of beauties.
class BeautyController : public Controller<BeautyController> {};
