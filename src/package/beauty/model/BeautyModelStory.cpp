/*
 * Keeps the story's chapter states, intimacy and daily visit, and decides whether its entry and
 * red dot are shown. Either of the two packets marks the story as known, fires its own event and
 * then refreshes the entry. Chapter states are weighed against the table and the player's current
 * level on each call, so the answers can change when he rises, without a new packet.
 */
#include "base/Ranges.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"

namespace {

bool isStoryOpen() {
    return FuncOpenController::get().isFuncOpen(Func_ID_BeautyStory);
}

/// The entry on the main screen may come or go, or change its dot.
void refreshEntry() {
    fireGlobalEvent(Event::MainUI_Update_Func);
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_BeautyStory});
}

}  // namespace

void BeautyModel::parseBeautyStoryInfo(const SC_BEAUTY_STORY_INFO& packet) {
    // States are merged in: a chapter absent from this packet keeps its earlier state until
    // `resetData`.
    for (const ServerBeautyStory& story : packet.stories) _stories[story.id] = story.state;
    _intimacy = packet.intimacy;
    _maxIntimacy = packet.maxIntimacy;
    _hasStoryInfo = true;
    fireGlobalEvent(Event::BEAUTY_STORY_STATE_UPDATE);
    refreshEntry();
}

void BeautyModel::parseBeautyDailyVisitState(const SC_BEAUTY_DAILY_VISIT_STATE& packet) {
    _isVisitedToday = packet.isVisited;
    _hasStoryInfo = true;
    fireGlobalEvent(Event::BEAUTY_DAILY_VISIT_STATE_UPDATE);
    refreshEntry();
}

std::optional<ITEM_AWARD_STATE> BeautyModel::getBeautyStoryState(int storyId) const {
    const auto* state = findValue(_stories, storyId);
    return state ? std::optional(*state) : std::nullopt;
}

std::optional<int> BeautyModel::getCurStoryId() const {
    return BeautyRules::getCurrentChapter(KingData::get().getLevel(), [this](int chapter) {
        // A chapter that the server has not listed has no state, which also differs from `NotGet`,
        // so it counts as read and is passed over.
        return getBeautyStoryState(chapter) != ITEM_AWARD_STATE::NotGet;
    });
}

std::optional<int> BeautyModel::getStoryToClaim() const {
    // The map is ordered by id, so the lowest waiting chapter is found.
    const auto* story = findIf(_stories, [](const auto& entry) { return entry.second == ITEM_AWARD_STATE::CanGet; });
    return story ? std::optional(story->first) : std::nullopt;
}

BeautyModel::StoryCount BeautyModel::countStories() const {
    StoryCount count;
    for (const auto& [id, state] : _stories) {
        const auto chapter = ConfigManager::getBeautyStoryCfg(id);
        if (!chapter || !chapter->isOpen(KingData::get().getLevel())) continue;
        ++count.known;
        if (state == ITEM_AWARD_STATE::Got) ++count.claimed;
    }
    return count;
}

bool BeautyModel::isFinishAllStory() const {
    // The count is compared with all chapters of the table, closed ones included: with 8 of 10
    // open and claimed, the story is not finished.
    return _isVisitedToday && countStories().claimed == std::ssize(ConfigManager::getBeautyStoryCfg().rows());
}

bool BeautyModel::isShowBeautyStory() const {
    // A finished story stays on show while the player has no beauty, since full intimacy can still
    // open the hall for him.
    return _hasStoryInfo && isStoryOpen() && (!isFinishAllStory() || _beauties.list().empty());
}

bool BeautyModel::hasBeautyStoryRedPt() const {
    if (!isStoryOpen()) return false;
    // These reasons light the dot even after the player has looked at the story; the mark below
    // does not silence them.
    if (getStoryToClaim() || !_isVisitedToday || (isFullIntimacy() && _beauties.list().empty())) return true;
    const StoryCount count = countStories();
    // With 5 open chapters known and 3 claimed, the dot shows only until `clearIsShowStoryRedPt`.
    return count.known != count.claimed && _isShowStoryRedPt;
}

void BeautyModel::clearIsShowStoryRedPt() {
    if (std::exchange(_isShowStoryRedPt, false))
        fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_BeautyStory});
}
