#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of feature unlocks.
class FuncOpenController : public Controller<FuncOpenController> {};
