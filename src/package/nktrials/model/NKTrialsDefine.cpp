#include "package/nktrials/model/NKTrialsDefine.h"

#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"

namespace NKTrialsDefine {
namespace {

constexpr int kFirstLevelName = 613535;
/// The flags are numbered from the last camp to the first.
constexpr int kFlagOfNoCamp = 6;

}  // namespace

std::string getFlagPicture(CAMP camp) {
    return PathUtil::getNKTrials(kFlagOfNoCamp - static_cast<int>(camp));
}

std::string getLevelName(int level) {
    return lang(TextId{kFirstLevelName + level - 1});
}

RankType getRankType(CAMP camp) {
    return RankType{static_cast<int>(RankType::NKTrials_1) + static_cast<int>(camp) - 1};
}

}  // namespace NKTrialsDefine
