/*
 * Runs the comment stream over a tournament's hall and the dialog in which a comment is written.
 * The view's buttons hide the stream, open the dialog or fold the buttons away. The dialog checks
 * coins and text, then sends through the chat channel of its tournament.
 */
#include "package/champion/view/BarrageViews.h"

#include "core/mvc/ViewKit.h"
#include "package/champion/ChampionController.h"
#include "package/chat/ChatController.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using ChampionDefine::InfoType;

namespace {

// The picture names what the next tap does, so the hiding one is shown while comments are visible.
constexpr auto kHidePicture = "barrage_2.png", kShowPicture = "barrage_1.png";
constexpr int kFoldTag = 4201;
constexpr double kFoldTime = 0.12, kFoldWay = 200;

constexpr Amount kPrice = 500;
constexpr TextId kTooFewCoins{13023}, kNothingWritten{11011};

}  // namespace

void BarrageView::openEditor() {
    ChampionController::get().openBarrageEditView();
}

void BarrageView::bindAllEvents() {
    onClick("btn_show", &BarrageView::toggleStream);
    onClick("btn_send", [this] { openEditor(); });
    onClick("btn_shrink", &BarrageView::toggleButtons);
}

void BarrageView::setUp() {
    _barrage = Barrage::create(find("wt_barrage"), getChannel());
    // Both fold targets are measured from this place, so a fold interrupted halfway cannot shift
    // the buttons for good.
    _openX = _buttons->getPositionX();
}

void BarrageView::toggleStream() {
    _showBarrage = !_showBarrage;
    find("btn_show")->setPicture(_showBarrage ? kHidePicture : kShowPicture);
    find("wt_barrage")->setVisible(_showBarrage);
}

void BarrageView::toggleButtons() {
    _show = !_show;
    find("btn_shrink")->setFlippedX(_show);
    // Faded buttons are still there, so their touch is switched off with them.
    find("btn_show")->setTouchEnabled(_show);
    find("btn_send")->setTouchEnabled(_show);
    // Only the rest of the way takes time: unfolding from an alpha of 0.25 lasts 0.12 * 0.75 =
    // 0.09 seconds.
    const double alpha = _buttons->getAlpha(), time = kFoldTime * (_show ? 1 - alpha : alpha);
    _buttons->stopActionByTag(kFoldTag);
    _buttons->runAction(act::spawn(act::moveTo(time, {_openX + (_show ? 0 : kFoldWay), _buttons->getPositionY()}),
                                   act::fadeTo(time, _show ? 255 : 0)),
                        kFoldTag);
}

void BarrageEditView::bindAllEvents() {
    onClick("btn_ok", &BarrageEditView::send);
}

void BarrageEditView::setUp() {
    find("img_icon")->setPicture(PathUtil::getItemIconPath(static_cast<int>(MoneyType::Coin)));
    find<Label>("lab_price")->setText(kPrice);
}

void BarrageEditView::send() {
    if (KingData::get().getMoneyByType(MoneyType::Coin) < kPrice) return TipsController::get().showTips(kTooFewCoins);
    if (_input->getText().empty()) return TipsController::get().showTips(kNothingWritten);
    using ChatDefine::channelID;
    ChatController::get().reqSendChatInfo(_infoType == InfoType::Champion ? channelID::champion : channelID::Uncommon,
                                          _input->getText());
    // Cleared only once sent; both early returns leave the text for another try.
    _input->setText("");
    close();
}
