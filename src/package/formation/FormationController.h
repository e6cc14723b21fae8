#pragma once

#include "core/mvc/BaseController.h"

class FormationModel;

/// The entry point of line-ups.
class FormationController : public Controller<FormationController, FormationModel> {};
