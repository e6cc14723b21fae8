#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of hero skins and skill skins.
class FashionController : public Controller<FashionController> {};
