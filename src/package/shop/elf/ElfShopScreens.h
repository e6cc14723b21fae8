/*
 * Declares the screen id by which the elf shop is opened.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ElfShopView)
