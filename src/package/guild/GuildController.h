#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the guild and its wars.
class GuildController : public Controller<GuildController> {};
