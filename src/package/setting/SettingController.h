#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the settings.
class SettingController : public Controller<SettingController> {};
