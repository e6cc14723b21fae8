#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of super gift packs.
class SuperGiftController : public Controller<SuperGiftController> {};
