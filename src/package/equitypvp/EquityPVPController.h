#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the fair-rule contest.
class EquityPVPController : public Controller<EquityPVPController> {};
