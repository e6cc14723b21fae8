#pragma once

#include <string>

#include "package/common/LineUp.h"

class AdventureGridInfoVo;
struct AdventureHeroInfoVo;

// Pictures that several screens of the adventure show.

std::string getEventUrl(int picture);
/// The guard of a cell, before the frame of his rank, in a widget with "img_head_bg" and "img_head".
void showMonsterHead(const Widget& head, const AdventureGridInfoVo& grid);
/// For `showTeamHero`: a hero or a monster with the health that he has left.
TeamHero toTeamHero(const AdventureHeroInfoVo& hero, bool isChosen = false);
