#pragma once

#include "platform/qx/Fwd.h"

/// Gives the loading or login screen its picture, and keeps its progress area clear of an iPhone's bottom edge. True
/// when the package brings a picture of its own.
bool dressStartUpScreen(Widget& background, Widget& progressArea);
