#pragma once

#include "core/base/EventDispatcher.h"

EVENT(Elf_Data_Init)
/// Every answer to a purchase, also a refusal.
EVENT(Elf_Buy_Succ)
EVENT(Elf_Data_List_Update)
EVENT(Elf_Info_Update)
