#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of logging in, reconnecting and going back to login.
class LoginController : public Controller<LoginController> {};
