#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the championship.
class ChampionController : public Controller<ChampionController> {};
