#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of line-ups.
class FormationController : public Controller<FormationController> {};
