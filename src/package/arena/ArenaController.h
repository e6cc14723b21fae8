#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the score arena and the dan arena.
class ArenaController : public Controller<ArenaController> {};
