#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the team league.
class TeamArenaController : public Controller<TeamArenaController> {};
