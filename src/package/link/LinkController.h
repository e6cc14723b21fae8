#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of links to features.
class LinkController : public Controller<LinkController> {};
