#pragma once

#include "core/base/EventDispatcher.h"

/// A red dot of the hub may have changed.
EVENT(UPDATE_DUP_RED_DOC)
