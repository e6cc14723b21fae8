#pragma once

#include <string>

#include "platform/qx/Fwd.h"

class AdventureGridInfoVo;

// Pictures that several screens of the adventure show.

std::string getEventUrl(int picture);
/// The guard of a cell, before the frame of his rank, in a widget with "img_head_bg" and "img_head".
void showMonsterHead(const Widget& head, const AdventureGridInfoVo& grid);
