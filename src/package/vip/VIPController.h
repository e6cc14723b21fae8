#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of VIP levels and payment.
class VIPController : public Controller<VIPController> {};
