#pragma once

#include "core/mvc/BaseController.h"

class OnHookModel;

/// The entry point of story stages and idle income.
class OnHookController : public Controller<OnHookController, OnHookModel> {};
