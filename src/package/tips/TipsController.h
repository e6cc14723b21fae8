#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of toasts, confirmations and tips.
class TipsController : public Controller<TipsController> {};
