#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the roster and all that develops a hero.
class HeroController : public Controller<HeroController> {};
