#include "package/dup/endless/model/vo/EndlessVo.h"

#include "package/dup/endless/DupEndlessTables.h"

namespace {
constexpr int kFirstPassStep = 5;
}

int EndlessVo::getNextAwardDupId() const {
    for (const auto wave : ConfigManager::getTrialCfg())
        if (wave.key() > _maxId && !wave->first_award.empty()) return wave.key();
    return 0;
}

int EndlessVo::getFirstPassTarget() const {
    return _fetchId != 0 ? _fetchId : (_maxId / kFirstPassStep + 1) * kFirstPassStep;
}

bool EndlessVo::isOutOfFirstPassAwards() const {
    if (_maxId == 0 || _fetchId != 0 || getNextAwardDupId() != 0) return false;
    const auto best = ConfigManager::getTrialCfg(_maxId);
    return !best || best->next_id == 0;
}

std::optional<SupportFriendVo> EndlessVo::getSupportInfo() const {
    for (const auto& [id, support] : _supportInfo)
        if (support.isChoose()) return support;
    return std::nullopt;
}
