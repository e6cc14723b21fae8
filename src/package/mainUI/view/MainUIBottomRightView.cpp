/*
 * Builds the foldable buttons from two lists of MainUIModel: a row to the left of the expand
 * button and a column above it. redraw works in a fixed order: fill makes the buttons and enters
 * them in _itemDic, place positions them, and refreshMarks finds them through _itemDic. Events
 * that change only counts or awards go straight to refreshMarks, while a change of open functions
 * rebuilds everything.
 */
#include "package/mainUI/view/MainUIBottomRightView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/FriendModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/GlobalEvents.h"
#include "package/link/LinkEvents.h"
#include "package/mail/MailController.h"
#include "package/mail/MailEvents.h"
#include "package/mail/model/MailModel.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/mainUI/view/FoldingIcon.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/model/TaskModel.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"

namespace {

constexpr double kStep = 100;

}  // namespace

void MainUIBottomRightView::bindAllEvents() {
    // _show must flip before place runs, since place reads it to choose the positions.
    onClick(_more, [this] {
        _show = !_show;
        place(true);
    });
}

void MainUIBottomRightView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandler(Update_Func_Info, &MainUIBottomRightView::redraw);
    addGlobalEventHandlers(&MainUIBottomRightView::refreshMarks, UPDATE_FRIEND_RED, MAIL_UNREAD_NUM_UPDATE,
                           TASK_INFO_UPDATE, TASK_LIST_UPDATE, TASK_AWARD_STATE_UPDATE, UPDATE_KING_VIDEO_NUM,
                           RANK_TASK_AWARD_UPDATE);
}

void MainUIBottomRightView::setUp() {
    ScreenAdapter::get().scaleToWith(*_group);
    // The whole view rises above a notch.
    _group->setPositionY(ScreenAdapter::get().mainuiBottomHeight - ScreenAdapter::get().notchBottom);
}

// Clearing _itemDic first keeps refreshMarks from reaching a button whose function has left the
// lists. The player's choice in _show survives, and the buttons take their places without
// animation.
void MainUIBottomRightView::redraw() {
    _group->setVisible(MainUIModel::getShowBottomRight());
    _itemDic.clear();
    fill(_leftItem, MainUIModel::getLeftList());
    fill(_topItem, MainUIModel::getTopList());
    place(false);
    refreshMarks();
}

void MainUIBottomRightView::fill(Buttons& buttons, const std::vector<MainUIDefine::BottomButton>& entries) {
    // This comes before the loop because buttons[i] must exist for each entry.
    resizeIcons(buttons, entries.size(), *find("btn_item"));
    for (std::size_t i = 0; i < entries.size(); ++i) {
        const MainUIDefine::BottomButton& entry = entries[i];
        // If an id stood in both lists, the map would keep the button filled last, the one in the
        // top column, and only that one would get marks.
        const Ref<Widget>& button = _itemDic[entry.function_id] = buttons[i];
        button->setName(fmt::format("btn_func{}", entry.function_id));
        button->find("img_icon")->setPicture(PathUtil::getFuntionIcon(toText(entry.icon)));
        // A button kept from an earlier redraw may now serve another function, so its old marks
        // are cleared; refreshMarks sets marks for five functions only.
        UIUtil::setRedDocVisible(button, false);
        UIUtil::setNumRedDocVisible(button, 0);
        // The link is copied into the handler because the entry belongs to a list that need not
        // outlive this call.
        onClick(button, [link = entry.link_id] { fireGlobalEvent(Event::LINK_OPEN_VIEW, {link}); });
    }
}

void MainUIBottomRightView::place(bool animated) {
    // Counting starts at 1 when open and at 0 when folded. Three left buttons stand at -100, -200
    // and -300 from the expand button when open, and at 0, -100 and -200 when folded.
    for (const auto& [buttons, step] : {std::pair(&_leftItem, Vec2(-kStep, 0)), std::pair(&_topItem, Vec2(0, kStep))}) {
        // A folded button lies on the place of the one before it.
        for (int steps = _show ? 1 : 0; const Ref<Widget>& button : *buttons)
            foldIcon(*button, _more->getPosition() + step * steps++, _show, animated);
    }
}

void MainUIBottomRightView::refreshMarks() {
    // A function may be missing from both lists. The lookup goes through getOr because operator[]
    // would add an empty entry to the map.
    const auto button = [this](int funcId) { return getOr(_itemDic, funcId); };
    const TaskModel& tasks = TaskController::get().getModel();
    UIUtil::setNumRedDocVisible(button(Func_ID_Friend), FriendController::get().getModel().getRedNum());
    UIUtil::setNumRedDocVisible(button(Func_ID_Email), MailController::get().getModel().getUnreadMailNum());
    UIUtil::setRedDocVisible(button(Func_ID_Task), tasks.hasTaskCanCommit() || tasks.hasAwardCanGet());
    UIUtil::setRedDocVisible(button(Func_ID_Video), VideoController::get().getModel().getHasRedPt());
    UIUtil::setRedDocVisible(button(Func_ID_Rank), RankController::get().getModel().hasTaskAwardRedPt());
}
