/*
 * Stores what the server reports of a trial and works out from it which waves still pay. Panel
 * data and fight data arrive by separate calls that share only the best wave. Wave lookups go
 * through the virtual findWave and getWaveCount, so a subclass can bring its own table.
 */
#include "package/dup/endless/model/vo/EndlessVo.h"

#include "base/Ranges.h"
#include "package/common/KnownRows.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kSupportGivenBack{12037};
constexpr int kFirstPassStep = 5;
}  // namespace

void EndlessVo::parseServerData(const SC_TRIAL_PANEL& panel) {
    _maxId = panel.maxId;
    _todayPass = panel.todayPass;
    _startId = panel.startId;
    _fetchId = panel.fetchId;
    _isDispatch = panel.isDispatch == 1;
}

void EndlessVo::updateFight(int curId, int buffId, const ItemCounts& awards, int maxId) {
    _curId = curId;
    _selectBuffId = buffId;
    _maxId = maxId;
    // Amounts replace the stored ones: 5 and then 8 of an item leaves 8. Items not named keep
    // theirs.
    for (const ItemCount& award : knownItems(awards)) _awardList[award.tid] = award.num;
}

void EndlessVo::changeSupports(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed) {
    for (const ServerLentHero& entry : changed) {
        // The old state must be read before updateSupportInfo changes it. A hero not known before
        // gives no tip.
        const SupportFriendVo* known = findValue(_supportInfo, entry.id);
        if (known && known->isChoose() != (entry.is_choose == 1))
            TipsController::get().showTips(known->isChoose() ? kSupportGivenBack : DupText::kChosen);
    }
    updateSupportInfo(changed, removed);
}

const TrialCfg* EndlessVo::findWave(int id) const {
    return ConfigManager::getTrialCfg(id).get();
}

int EndlessVo::getWaveCount() const {
    return static_cast<int>(ConfigManager::getTrialCfg().size());
}

int EndlessVo::getNextAwardDupId() const {
    // Stops at the first id without a row, so wave ids must have no gaps.
    for (int id = _maxId + 1; const TrialCfg* wave = findWave(id); ++id)
        if (!wave->first_award.empty()) return id;
    return 0;
}

int EndlessVo::getLastPaidWave() const {
    return std::min(_startId + DupDefine::kEndlessPaidWaves - 1, getWaveCount());
}

int EndlessVo::getFirstPassTarget() const {
    // With no award waiting, a best of 7 gives (7 / 5 + 1) * 5 = 10, and a best of 10 gives 15.
    return _fetchId != 0 ? _fetchId : (_maxId / kFirstPassStep + 1) * kFirstPassStep;
}

bool EndlessVo::isOutOfFirstPassAwards() const {
    if (_maxId == 0 || _fetchId != 0 || getNextAwardDupId() != 0) return false;
    const TrialCfg* best = findWave(_maxId);
    return !best || best->next_id == 0;
}

std::optional<SupportFriendVo> EndlessVo::getSupportInfo() const {
    for (const auto& [id, support] : _supportInfo)
        if (support.isChoose()) return support;
    return std::nullopt;
}
