#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of artifacts.
class ArtifactController : public Controller<ArtifactController> {};
