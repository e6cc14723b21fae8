#pragma once

#include "core/base/EventDispatcher.h"

/// A file of an extension pack has arrived.
EVENT(ExtDownloadUpdate)
/// An extension pack is complete.
EVENT(ExtDownloadFinish)
