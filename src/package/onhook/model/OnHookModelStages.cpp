/*
 * Answers which story stage the player is on and which stages and chapters lie around it. The
 * stage table is read once, on first demand, into _chain, and lookups by id and the drop lists
 * work from that. The player's position is kept apart, in _onHookInfoVo, which is created by the
 * first parseOnHookInfo; until then the getters for the current stage return empty values or fixed
 * defaults.
 */
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"

namespace {

constexpr int kShownIdleDrops = 3;

}  // namespace

// A complete local Chain is built and then moved into _chain, so later calls return the same
// object. The drop lists keep the table's row order, on which getBossDropList relies when it takes
// a chapter's last stage.
const OnHookModel::Chain& OnHookModel::chain() const {
    if (_chain) return *_chain;
    Chain chain;
    for (const ConfigRow<StoryCfg> row : ConfigManager::getOnHookLevelCfg()) {
        const auto stage = make<OnHookLevelCfgVo>(row);
        chain.stages.emplace(stage->getLevelId(), stage);
        chain.maxLevel = std::max(chain.maxLevel, stage->getLevel());
        if (stage->getIsBossDrop()) chain.bossDrops[stage->getChapterId()].push_back(stage);
        if (stage->getIsOnHookDrop()) chain.idleDrops.push_back(stage);
    }
    return *(_chain = std::move(chain));
}

Ref<OnHookLevelCfgVo> OnHookModel::getLevelCfgVo(int levelId) const {
    return getOr(chain().stages, levelId);
}

std::string OnHookModel::getLevelName(int levelId) const {
    const auto stage = getLevelCfgVo(levelId);
    return stage ? stage->getName() : "";
}

std::string OnHookModel::getChapterName(int chapterId) const {
    const auto chapter = ConfigManager::getOnHookChapterCfg().findIf(
        [chapterId](const OnHookChapterCfg& row) { return row.chapter_id == chapterId; });
    return chapter ? chapter->chapter_name : "";
}

std::vector<int> OnHookModel::getCurLevelMonsterTidList() const {
    const auto stage = getCurLevelCfgVo();
    if (!stage) return {};
    std::vector<int> tids;
    // Ids of 0 and ids without a hero row are left out. Repeated ones stay in, which raises their
    // chance when IdleFight picks from this list.
    if (const auto lineUp = ConfigManager::getMonsterCfg(stage->getMonsterId()))
        for (const int id : lineUp->getMonsters())
            if (const auto monster = ConfigManager::getPassHeroCfg(id); id != 0 && monster)
                tids.push_back(monster->tid);
    return tids;
}

std::vector<int> OnHookModel::getBossDropList() const {
    if (!_onHookInfoVo) return {};
    std::vector<int> chapters;
    bool isAhead = false;
    // Lists the chapters up to the first one whose last boss-drop stage is not passed, plus one
    // more. With chapters 1 to 5 and the first two finished, the result is 1, 2, 3, 4. A chapter
    // gets its entry together with its first stage, so back() has something to return.
    for (const auto& [chapter, stages] : chain().bossDrops) {
        chapters.push_back(chapter);
        if (isAhead) break;
        isAhead = !isPassLevel(stages.back()->getLevelId());
    }
    return chapters;
}

OnHookModel::Stages OnHookModel::getBossDropListById(int chapterId) const {
    return getOr(chain().bossDrops, chapterId);
}

OnHookModel::Stages OnHookModel::getShowOnHookDropList() const {
    if (!_onHookInfoVo) return {};
    const auto isAhead = [this](const Ref<OnHookLevelCfgVo>& stage) { return !isPassLevel(stage->getLevelId()); };
    // Filtering comes before the cut, so passed stages take up none of the kShownIdleDrops places.
    return subTable(filtered(chain().idleDrops, isAhead), 1, kShownIdleDrops);
}

void OnHookModel::parseOnHookInfo(int levelId) {
    // The existing object is updated, not replaced, because it remembers the previous stage: after
    // 5 and then 6, getLastLevelId gives 5. The event goes out last, so listeners read the new
    // stage, and also when the id has not changed.
    if (_onHookInfoVo)
        _onHookInfoVo->setCurLevelId(levelId);
    else
        _onHookInfoVo = make<OnHookInfoVo>(levelId);
    fireGlobalEvent(Event::ON_HOOK_INFO_UPDATE);
}

std::optional<int> OnHookModel::getCurLevelId() const {
    if (!_onHookInfoVo) return std::nullopt;
    return _onHookInfoVo->getCurLevelId();
}

Ref<OnHookLevelCfgVo> OnHookModel::getCurLevelCfgVo() const {
    return _onHookInfoVo ? getLevelCfgVo(_onHookInfoVo->getCurLevelId()) : nullptr;
}

int OnHookModel::getCurLevel() const {
    const auto stage = getCurLevelCfgVo();
    return stage ? stage->getLevel() : 0;
}

int OnHookModel::getStoryPassLv() const {
    const auto stage = getCurLevelCfgVo();
    // Falls back to 1, where getCurLevel falls back to 0; callers that must tell "no stage yet"
    // from the first stage need the other one.
    return stage ? stage->getLevel() : 1;
}

int OnHookModel::getCurChapterId() const {
    const auto stage = getCurLevelCfgVo();
    return stage ? stage->getChapterId() : 1;
}
