#pragma once

#include "core/base/EventDispatcher.h"

EVENT(ArtifactRed)
EVENT(UpdateArtifact)
