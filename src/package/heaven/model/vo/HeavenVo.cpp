/*
 * Turns the server's reports on a chapter into stages, stars and awards. The stage objects come
 * from the config table when setDups or getDupVo first needs them, and the server's met conditions
 * are then laid over them. From those follow the stars, which stages are passed and which one is
 * next.
 */
#include "package/heaven/model/vo/HeavenVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"

namespace {

constexpr int kAlwaysListed = 5;
/// Around the chapter before it and, in the second text, the levels that it takes.
constexpr TextId kPassFirst{33045}, kPassAndReach{33046};

}  // namespace

std::array<StarCondition, 3> HeavenDupVo::getConditionList() const {
    return atOr(_cfg.cond_list, 0).list();
}

// Matches by kind alone, as the server sends just the kinds that were met.
bool HeavenDupVo::getConditionFinished(const StarCondition& condition) const {
    return contains(_finishedCondition, condition.type);
}

void HeavenVo::setState(const ServerHeavenChapter& entry) {
    _state = entry.state;
    _awardCanGet = entry.award_state == 1;
}

// Awards are filed by place: index 20 divided by 10 gives place 2. Places that the packet leaves
// out keep their old entry.
void HeavenVo::setStarAwards(const std::vector<ServerHeavenStarAward>& awards) {
    for (const ServerHeavenStarAward& award : awards)
        _progressAwardList[award.index / HeavenDefine::kStarsPerAward] = {award.state, award.award_list};
    // Replaces the flag from setState with one worked out from the awards themselves.
    _awardCanGet = false;
    // Awards after a gap do not count.
    for (int place = 1; const StarAward* award = findValue(_progressAwardList, place); ++place)
        _awardCanGet |= award->state == ITEM_AWARD_STATE::CanGet;
}

void HeavenVo::setDups(const std::vector<ServerHeavenDup>& stages) {
    makeDups();  // of a chapter that has just opened, the list names none
    for (const ServerHeavenDup& entry : stages)
        if (const Ref<HeavenDupVo> stage = getDupVo(entry.dup_id)) stage->setFinishedConditions(entry.cond_list);
    // The first stage not passed is the one to fight: with 1 and 2 passed, 3 is marked and 4
    // onwards are not. With all passed, none is. The conditions must be set before this.
    bool isNext = true;
    for (const Ref<HeavenDupVo>& stage : _dupList) {
        stage->setIsFighting(isNext && !stage->getPassed());
        isNext &= stage->getPassed();
    }
}

void HeavenVo::makeDups() {
    const auto cfg = ConfigManager::getHeavenDupCfg(_chapter);
    // Makes the stages once, so their progress is not lost; without a table row the list stays
    // empty and the next call tries again.
    if (!_dupList.empty() || !cfg) return;
    for (const auto& [dupId, stage] : cfg->dup_list)
        _dupList.push_back(make<HeavenDupVo>(_chapter, static_cast<int>(_dupList.size()) + 1, dupId, stage));
}

bool HeavenVo::getShow() const {
    return _chapter <= kAlwaysListed || getIsOpen();
}

std::string HeavenVo::getLockTips() const {
    const auto cfg = ConfigManager::getHeavenDupCfg(_chapter);
    // Chapter 3 names chapter 2 here. Of several opening rules, the text uses the first.
    if (!cfg || cfg->open.empty()) return lang(kPassFirst, _chapter - 1);
    return lang(kPassAndReach, _chapter - 1, cfg->open.front().level, cfg->open.front().worldLevel);
}

Ref<HeavenDupVo> HeavenVo::getDupVo(int dupId) {
    makeDups();
    const auto* stage = findBy(_dupList, &HeavenDupVo::getDupId, dupId);
    return stage ? *stage : nullptr;
}

Ref<HeavenDupVo> HeavenVo::getDupVoByIndex(int index) const {
    // Unlike getDupVo, this does not make the stages.
    return atOr(_dupList, index - 1);
}

int HeavenVo::getTotalStarNum() const {
    int stars = 0;
    // Gives 0 until the stages have been made.
    for (const Ref<HeavenDupVo>& stage : _dupList) stars += stage->getStar();
    return stars;
}
