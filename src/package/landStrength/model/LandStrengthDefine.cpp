/*
 * Gives the translated name of the land of each of five camps, and an empty string for any other
 * camp value.
 */
#include "package/landStrength/model/LandStrengthDefine.h"

#include "core/config/Lang.h"

std::string LandStrengthDefine::LAND_CAMP_NAME(CAMP camp) {
    switch (camp) {
        case CAMP::WEI: return lang(TextId{607902});
        case CAMP::SHU: return lang(TextId{607903});
        case CAMP::WU: return lang(TextId{607904});
        case CAMP::GOD: return lang(TextId{607905});
        case CAMP::DEVIL: return lang(TextId{607906});
        default: return "";
    }
}
