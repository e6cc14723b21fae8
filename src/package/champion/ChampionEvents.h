#pragma once

#include "core/base/EventDispatcher.h"

EVENT(Champion_Update_Info)
