/*
 * Shows the notable fights as rows of a list. Opening the screen sends a request and at once draws
 * what the model already holds; ON_HOOK_VIDEO_UPDATE then draws it again.
 */
#include "package/onhook/view/OnHookVideoView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/NotableFight.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"

using OnHookDefine::VideoType;

namespace {

constexpr TextId kLowestPower{11618}, kFastest{11619}, kMostRecent{11620}, kPower{11621};
constexpr TextId kOwnRecord{18024}, kNoRecords{960013};

TextId titleOf(VideoType type) {
    // Any type other than the first two gets the title of the most recent fight.
    return type == VideoType::LowestFight ? kLowestPower : type == VideoType::FastestTime ? kFastest : kMostRecent;
}

std::string contentOf(const OnHookVideoVo& video) {
    // The same attribute is a power for this type and a duration for the others.
    if (video.getVideoType() == VideoType::LowestFight) return lang(kPower, video.getAttrValue());
    return lang(CommonText::kTimeTaken, TimeUtil::getHMSByTime(video.getAttrValue()));
}

}  // namespace

void OnHookVideoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ON_HOOK_VIDEO_UPDATE, &OnHookVideoView::refreshView);
}

void OnHookVideoView::active() {
    OnHookController::get().reqStoryVideo();
    refreshView();
}

void OnHookVideoView::refreshView() {
    // Without a list the screen stays as it is. An empty list does go through, and ends in the
    // notice.
    if (const auto& videos = OnHookController::get().getModel().getVideoList()) showVideos(*videos);
}

// Taken by value, so it can be moved into the rows while the model keeps its own.
void OnHookVideoView::showVideos(std::vector<OnHookVideoVo> videos) {
    const auto fill = [](Widget& row, const OnHookVideoVo& video) {
        // The player's own record has no title, and a fixed text stands in for the name.
        const bool isOwn = video.isSlef();
        showNotableFight(row, {.battleId = video.getBattleId(),
                               .title = isOwn ? "" : lang(titleOf(video.getVideoType())),
                               .name = isOwn ? lang(kOwnRecord) : video.getPlayerName(),
                               .content = contentOf(video),
                               .head = video.getPlayerHead(),
                               .isOwn = isOwn});
    };
    setItemsOrNotice(*find<List>("pgv_video"), std::move(videos), fill, kNoRecords);
}
