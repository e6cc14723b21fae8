#include "package/nationalwar/model/NationalWarDefine.h"

#include <fmt/format.h>

std::string NationalWarDefine::FlagName(int serverIndex) {
    return fmt::format("national_flag{}.png", serverIndex);
}
