#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of battle records.
class VideoController : public Controller<VideoController> {};
