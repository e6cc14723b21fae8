#pragma once

#include "core/mvc/BaseController.h"

class OrnamentModel;

/// The entry point of heads, frames, figures and titles.
class OrnamentController : public Controller<OrnamentController, OrnamentModel> {};
