#include "package/onhook/view/OnHookVideoView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

using OnHookDefine::VideoType;

namespace {

constexpr TextId kLowestPower{11618}, kFastest{11619}, kMostRecent{11620}, kPower{11621};
constexpr TextId kOwnRecord{18024}, kNoRecords{960013};

TextId titleOf(VideoType type) {
    return type == VideoType::LowestFight ? kLowestPower : type == VideoType::FastestTime ? kFastest : kMostRecent;
}

std::string contentOf(const OnHookVideoVo& video) {
    if (video.getVideoType() == VideoType::LowestFight) return lang(kPower, video.getAttrValue());
    return lang(CommonText::kTimeTaken, TimeUtil::getHMSByTime(video.getAttrValue()));
}

}  // namespace

void OnHookVideoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ON_HOOK_VIDEO_UPDATE, &OnHookVideoView::refreshView);
}

void OnHookVideoView::refreshView() {
    if (const auto& videos = OnHookController::get().getModel().getVideoList()) showVideos(*videos);
}

void OnHookVideoView::showVideos(std::vector<OnHookVideoVo> videos) {
    const auto fill = [this](Widget& row, const OnHookVideoVo& video) { fillRow(row, video); };
    setItemsOrNotice(*find<List>("pgv_video"), std::move(videos), fill, kNoRecords);
}

void OnHookVideoView::fillRow(Widget& row, const OnHookVideoVo& video) {
    const bool isOwn = video.isSlef();
    row.setPicture(isOwn ? "common_1020.png" : "common_1029.png");
    PropHead::createHead(row.find("wt_head"), video.getPlayerHead(), {.scale = 0.8});
    const auto title = row.find<Label>("lab_title");
    title->setText(lang(titleOf(video.getVideoType())));
    title->setVisible(!isOwn);
    row.find<Label>("lab_name")->setText(isOwn ? lang(kOwnRecord) : video.getPlayerName());
    row.find<Label>("lab_content")->setText(contentOf(video));
    row.find("btn_share")->setVisible(isOwn);
    row.restack();

    const BattleId& id = video.getBattleId();
    onClick(row.find("btn_view"), [id] { BattleController::get().reqBattleVideo(id); });
    onClick(row.find("btn_share"), [id](const qx::WidgetEventArgs& tap) {
        const Rect button = tap.widget->getScreenRect();
        TipsController::get().openShareView(id, button.center() - Vec2(button.width, 0));
    });
}
