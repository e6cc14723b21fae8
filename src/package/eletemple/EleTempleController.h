#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the element temple.
class EleTempleController : public Controller<EleTempleController> {};
