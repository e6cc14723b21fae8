#pragma once

#include "package/jzfight/JzFightScreens.h"
#include "platform/qx/Fwd.h"

struct JourneyBuffCfg;
struct JourneyCityCfg;

std::string getJourneyCityName(int floor, const JourneyCityCfg& city);

/// With the line-up that has just been saved.
void startJourneyFight(const JzFightCityArgs& city, bool skips);

/// The picture and the stars of a buff, and the name of its kind, in a panel with "img_icon", "sb_star" and "lab_name".
void showJourneyBuff(const Widget& panel, int buffId);
/// What the buff does: up to two lines, of which any may be empty.
std::vector<std::string> getJourneyBuffTexts(const JourneyBuffCfg& buff);
std::string getJourneyBuffPicture(int type);
