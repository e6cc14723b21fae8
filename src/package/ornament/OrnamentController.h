#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of heads, frames, figures and titles.
class OrnamentController : public Controller<OrnamentController> {};
