/*
 * Fills one row of a list of battle records and binds its buttons. An accepted tap on collect or
 * like changes the shared record, sends the request and redraws the affected part of the row
 * without waiting for an answer. These handlers hold the record strongly and the row weakly, so
 * the action still completes when the row has gone. Likes also depend on the count and limit in
 * `VideoModel`, which the rows share.
 */
#include "package/video/view/VideoCell.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleTraits.h"
#include "package/common/BattleRecord.h"
#include "package/common/TeamCompanions.h"
#include "package/tips/TipsController.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"
#include "package/video/model/vo/VideoVo.h"
#include "platform/qx/RichText.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kNoLikesLeft{17603}, kDragonLevel{541003}, kLevel{53119};

/// "Cao Cao 80 lv", and on the right side "80 lv Cao Cao".
std::string nameOf(const std::optional<BattlePlayerInfo>& player, bool isLeft) {
    if (!player) return {};
    // The name goes into rich text, where markup typed by a player would otherwise take effect.
    const std::string name = escapeRichText(player->player_name);
    const std::string level = fmt::format("<font color=#a54d22>{}{}</font>", player->level, lang(kLevel));
    return isLeft ? name + " " + level : level + " " + name;
}

void showRank(const Widget& side, const std::optional<BattlePlayerInfo>& player) {
    const int rank = player ? player->rank : 0;
    side.find<Label>("lbl_rank")->setText(rank);
    const Ref<Widget> badge = side.find("img_rank");
    // Rank 0 stands for none, and a missing player is treated the same way.
    badge->setVisible(rank > 0);
    badge->restack();
}

void showDragon(const Widget& row, int level, const std::vector<int>& skills) {
    row.find<Label>("lbl_dragon_lv")->setText(lang(kDragonLevel, level));
    showDragonSkills(row, skills);
}

void showCollected(const Widget& cell, const VideoVo& record) {
    cell.find<StatePicture>("btn_collect.simg_state")->setState(record.getHasCollected());
}

void bindCollect(Widget& cell, const Ref<VideoVo>& record, const VideoCellOptions& options) {
    showCollected(cell, *record);
    cell.find("btn_collect")->setClickHandler(detached([record, options, row = WeakRef<Widget>(refOf(cell))] {
        // Read before the flip: a record already collected gives false here and so sends `Drop`.
        const bool collects = !record->getHasCollected();
        record->setHasCollected(collects);
        VideoController::get().reqVideoOpt(record->getId(), collects ? VideoAction::Collect : VideoAction::Drop);
        if (const auto shown = row.lock()) showCollected(*shown, *record);
        // Comes last, when the record and the row already show the drop; collecting calls nothing.
        if (!collects) options.onDropped();
    }));
}

void showLikes(const Widget& cell, const VideoVo& record, bool showsDot) {
    cell.find<StatePicture>("btn_like.simg_state")->setState(record.getHasLiked());
    cell.find<Label>("img_likeNum")->setText(record.getLikeNum());
    // The dot invites a like only while one can be given: with 10 of 10 used, a row drawn
    // afterwards has none.
    const bool isInvited = showsDot && !record.getHasLiked() && !VideoController::get().getModel().getLikeIsLimit();
    UIUtil::setRedDocVisible(cell.find("btn_like"), isInvited);
}

void bindLike(Widget& cell, const Ref<VideoVo>& record, const VideoCellOptions& options) {
    showLikes(cell, *record, options.showsLikeDot);
    cell.find("btn_like")->setClickHandler(detached([record, options, row = WeakRef<Widget>(refOf(cell))] {
        // A like cannot be taken back here, so a second tap does nothing.
        if (record->getHasLiked()) return;
        VideoModel& model = VideoController::get().getModel();
        if (model.getLikeIsLimit()) return TipsController::get().showTips(kNoLikesLeft);
        record->setHasLiked();
        VideoController::get().reqVideoOpt(record->getId(), VideoAction::Like);
        // Raised before `onLiked`, so that rows redrawn from there see the new count: at 9 of 10
        // this like uses up the last.
        model.addCurLike();
        if (const auto shown = row.lock()) showLikes(*shown, *record, options.showsLikeDot);
        options.onLiked();
    }));
}

void showPlays(const Widget& cell, const VideoVo& record) {
    cell.find<Label>("img_playNum")->setText(record.getPlayedNum());
}

}  // namespace

void fillVideoCell(Widget& cell, const Ref<VideoVo>& record, const VideoCellOptions& options) {
    showBattleRecord(
        cell, record,
        {.leftName = nameOf(record->getLeftPlayer(), true), .rightName = nameOf(record->getRightPlayer(), false)});
    const auto type = cell.find<Label>("lab_typeName");
    type->setText(BattleDefine::BATTLE_TYPE_NAME(record->getBattleType()));
    // A battle type without a name hides its label, and the parent is restacked only after that,
    // to close the gap.
    type->setVisible(!type->getText().empty());
    type->getParentWidget()->restack();
    showRank(*cell.find("wt_left"), record->getLeftPlayer());
    showRank(*cell.find("wt_right"), record->getRightPlayer());
    showDragon(*cell.find("wt_leftDragon"), record->getLeftDragonLevel(), record->getLeftDragonSkillList());
    showDragon(*cell.find("wt_rightDragon"), record->getRightDragonLevel(), record->getRightDragonSkillList());

    bindCollect(cell, record, options);
    bindLike(cell, record, options);
    showPlays(cell, *record);
    cell.find<Label>("img_shareNum")->setText(record->getShareNum());
    cell.find("btn_review")->setClickHandler(detached([record, row = WeakRef<Widget>(refOf(cell))] {
        BattleController::get().reqBattleVideo(record->getId(), {.source = BattleDefine::kFromVideoHall});
        // Adds at most one to the count shown: 12 plays become 13 and stay 13 after a second tap.
        record->setHasPlayed();
        if (const auto shown = row.lock()) showPlays(*shown, *record);
    }));
    cell.find("btn_share")->setClickHandler(detached([record](const qx::WidgetEventArgs& tap) {
        // Measured at the tap, as the row may have moved since it was filled. A button at y 200
        // that is 40 high opens the share view at y 240.
        const Rect button = tap.widget->getScreenRect();
        TipsController::get().openShareView(record->getId(), {button.x, button.y + button.height});
    }));
}
