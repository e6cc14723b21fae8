#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the Doraduze war.
class DorAduzeController : public Controller<DorAduzeController> {};
