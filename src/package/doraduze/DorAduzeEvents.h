#pragma once

#include "core/base/EventDispatcher.h"

EVENT(Update_DorAduze_Camp)
EVENT(Update_DorAduze_Join_Team)
EVENT(Update_DorAduze_Info)
EVENT(Update_DorAduze_Red)
