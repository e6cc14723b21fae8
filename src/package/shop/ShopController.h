#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the shops.
class ShopController : public Controller<ShopController> {};
