/*
 * Runs the daily visit to the beauty of the story, and the list of the story's chapters. Both
 * screens read their state from the beauty model and redraw on its events; a request sent from
 * here changes nothing on them until such an event comes. The visit opens the way to the hall once
 * the intimacy is full. The list keeps one thing of its own: which chapter is unfolded.
 */
#include "package/beauty/view/BeautyVisitView.h"

#include "core/Config.h"
#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/common/AwardRow.h"
#include "package/common/ButtonLook.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kCurrentChapter{606248}, kNextChapter{606249}, kNoChapter{788};
constexpr TextId kVisitedAlready{606250}, kChapterLocked{606251}, kReplay{606255}, kClaim{11608};
constexpr auto kOpenFace = "beauty_story_1030.png", kPlayedFace = "beauty_story_1033.png";

BeautyController& beauties() {
    return BeautyController::get();
}

const BeautyModel& model() {
    return beauties().getModel();
}

/// The chapter with which the list opens: the first award, or else the first to play.
int getStartChapter() {
    if (const auto claimable = model().getStoryToClaim()) return *claimable;
    const int current = model().getCurStoryId().value_or(1);
    // A current chapter that is no longer to be played sends the list back to the start: if
    // chapter 5 is current and its award already taken, the list opens with 1.
    return model().getBeautyStoryState(current) == ITEM_AWARD_STATE::NotGet ? current : 1;
}

}  // namespace

void BeautyVisitView::bindAllEvents() {
    onClick("btn_visit", &BeautyVisitView::visit);
    onClick("btn_hall", &BeautyVisitView::enterHall);
    onClick("btn_story", [] { beauties().openStoryView(); });
}

void BeautyVisitView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&BeautyVisitView::redraw, Event::BEAUTY_STORY_STATE_UPDATE,
                           Event::BEAUTY_DAILY_VISIT_STATE_UPDATE);
}

void BeautyVisitView::active() {
    const int id = ConfigManager::getSystemParam(BeautyDefine::kStoryBeauty);
    showBeauty(id);
    playVoice(id);
    if (const auto row = ConfigManager::getBeautyCfg(id)) find<Label>("lab_des")->setText(lang(row->des));
    redraw();
    fadeInSpeech();
    // Cleared on opening and not in redraw(), so that an update while the screen is open leaves
    // the mark alone.
    beauties().getModel().clearIsShowStoryRedPt();
}

void BeautyVisitView::redraw() {
    const bool isFull = model().isFullIntimacy(), isVisited = model().isVisitedToday();
    find("wt_intimacy")->setVisible(!isFull);
    find<ProgressBar>("bar_intimacy")->setProgress(model().getIntimacy(), model().getMaxIntimacy());
    find<Label>("lab_intimacy")->setText(fmt::format("{}/{}", model().getIntimacy(), model().getMaxIntimacy()));
    const Ref<Widget> hall = find("btn_hall"), visit = find("btn_visit");
    hall->setVisible(isFull);
    // The dot calls the player into the hall while he has no beauty yet.
    UIUtil::setRedDocVisible(hall, isFull && model().getBeautyList().empty());

    const bool isOver = FuncOpenController::get().isFuncOpen(Func_ID_Beauty) && isVisited;
    // The button goes once the chapters are finished, or after today's visit if the beauty feature
    // is open. While that feature is closed, it stays after the visit but turns gray, and a tap on
    // it brings a tip.
    visit->setVisible(!isOver && !model().isFinishAllStory());
    visit->setGray(isVisited);
    UIUtil::setRedDocVisible(visit, !isVisited);
    UIUtil::setRedDocVisible(find("btn_story"), model().getStoryToClaim().has_value());
    showChapters();
}

void BeautyVisitView::showChapters() {
    const auto current = model().getCurStoryId();
    // Without a current chapter the two labels keep what they show.
    if (!current) return;
    const auto nameOf = [](int storyId) {
        const auto chapter = ConfigManager::getBeautyStoryCfg(storyId);
        return lang(chapter ? chapter->chapter_name : kNoChapter);
    };
    // Chapter ids follow one another, so a missing row after the current one marks the last. With
    // 12 chapters, 12 is last because 13 has no row; once its award is taken, both labels say that
    // there is no chapter.
    const bool isLast = !ConfigManager::getBeautyStoryCfg(*current + 1);
    const bool isAllPlayed = isLast && model().getBeautyStoryState(*current) == ITEM_AWARD_STATE::Got;
    find<Label>("lab_current")->setText(lang(kCurrentChapter, isAllPlayed ? lang(kNoChapter) : nameOf(*current)));
    find<Label>("lab_next")->setText(lang(kNextChapter, nameOf(*current + 1)));
}

void BeautyVisitView::visit() {
    if (model().isVisitedToday()) return TipsController::get().showTips(kVisitedAlready);
    beauties().reqGetBeautyDailyVisitAward();
}

void BeautyVisitView::enterHall() {
    // The player's id in the key keeps apart the players who share a device.
    const std::string visitMark = fmt::format("{}{}", KingData::get().getPlayerId(), BeautyDefine::DB_KEY_BEAUTY);
    const bool isFirst = KeyValueStore::get().getStringForKey(visitMark).empty();
    // The mark has been read into a local by now, and nothing below touches this view.
    close();
    // The tutorial shows the way the first time, unless it is switched off.
    if (isFirst && Config::get().showGuide)
        GuideController::get().doGuide(GuideId::BeautyFirstGuide);
    else
        beauties().openView();
}

void BeautyStoryView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BEAUTY_STORY_STATE_UPDATE, &BeautyStoryView::redraw);
}

void BeautyStoryView::active() {
    _unfolded = getStartChapter();
    redraw();
    // Items count from 0 and chapters from 1, so chapter 4 is item 3. This relies on ids that
    // start at 1 and leave no gap.
    _list->scrollToItem(*_unfolded - 1);
}

void BeautyStoryView::redraw() {
    const std::span<const int> chapters = ConfigManager::getBeautyStoryCfg().keys();
    // `_unfolded` is left as it is, so an update from the server does not fold the chapter being
    // read.
    _list->setItems(std::vector(chapters.begin(), chapters.end()),
                    [this](Widget& row, int storyId) { fill(row, storyId); });
}

void BeautyStoryView::fill(Widget& row, int storyId) {
    const auto chapter = ConfigManager::getBeautyStoryCfg(storyId);
    const bool isOpen = chapter->isOpen(KingData::get().getLevel());
    const Ref<Widget> head = row.find("wt_chapter"), detail = row.find("wt_detail");
    row.find("img_lock")->setVisible(!isOpen);
    // Both texts are set in either case, an empty one included, so that a row filled again keeps
    // nothing from before.
    row.find<Label>("lab_number")->setText(isOpen ? toText(storyId) : "");
    row.find<Label>("lab_unlock")->setText(isOpen ? "" : lang(kChapterLocked, chapter->limit_lvl));
    row.find<Label>("lab_name")->setText(lang(chapter->chapter_name));
    head->setGray(!isOpen);
    UIUtil::setRedDocVisible(head, model().getBeautyStoryState(storyId) == ITEM_AWARD_STATE::CanGet);
    onClick(head, [this, isOpen, storyId] {
        if (isOpen) unfold(storyId);
    });

    // A locked chapter stays folded even if it is the one chosen at the start, since
    // getStartChapter() does not look at the player's level. An empty `_unfolded` equals no id.
    const bool isUnfolded = isOpen && storyId == _unfolded;
    detail->setVisible(isUnfolded);
    if (isUnfolded) fillDetail(*detail, storyId);
}

void BeautyStoryView::unfold(int storyId) {
    // A tap on the open chapter folds it, and a tap on another replaces it. With 3 open, tapping 3
    // leaves none and tapping 5 leaves 5.
    _unfolded = storyId == _unfolded ? std::nullopt : std::optional(storyId);
    _list->refreshItems();
}

void BeautyStoryView::fillDetail(const Widget& detail, int storyId) {
    const auto chapter = ConfigManager::getBeautyStoryCfg(storyId);
    detail.find<Label>("lab_content")->setText(lang(chapter->chapter_content));
    showAwards(detail.find("wt_awards"), chapter->award);

    const auto state = model().getBeautyStoryState(storyId);
    const auto button = detail.find<Button>("btn_story");
    const bool isClaimable = state == ITEM_AWARD_STATE::CanGet, isPlayed = state == ITEM_AWARD_STATE::Got;
    // The caption follows the state: claim the award, replay once it has been taken, and go in the
    // remaining cases. A chapter without a state also reads as go, but its tap does nothing.
    button->setText(lang(isClaimable ? kClaim : isPlayed ? kReplay : CommonText::kGo));
    button->setPicture(isPlayed ? kPlayedFace : kOpenFace);
    colorCaption(*button, isPlayed ? ButtonLook::Gold : ButtonLook::Red);
    UIUtil::setRedDocVisible(button, isClaimable);
    onClick(button, [state, storyId] {
        if (!state) return;
        // The tap acts on the state captured when the row was filled; the redraw after a state
        // update gives the button the new one.
        if (*state == ITEM_AWARD_STATE::CanGet) return beauties().reqGetBeautyStoryAward(storyId);
        // The second argument tells the dialog whether this is a replay.
        beauties().openDialogView(storyId, *state == ITEM_AWARD_STATE::Got);
    });
}
