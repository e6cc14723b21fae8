#pragma once

// What the .cpp file of a view nearly always needs. A view's header includes its base class and the kinds
// of widget that its members find.

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/PathUtil.h"
#include "platform/qx/Button.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/RichLabel.h"
