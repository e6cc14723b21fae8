/*
 * Keeps the state of the download gift and decides who is offered the paying players' service.
 */
#include "package/activity/invite/model/ActivityInviteModel.h"

#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/KingData.h"

// The state is stored before the event goes out, so a listener that asks isDownloadGiftOpen gets
// the new answer. Only state 1 is announced.
void ActivityInviteModel::setDownloadGiftState(int state) {
    _downloadGiftState = state;
    if (state == 1) fireGlobalEvent(Event::Update_Func_Info, {.updateList = {Func_ID_DownloadGift}});
}

// Without a threshold the answer is false. The bound is inclusive: with a threshold of 100, a
// total of exactly 100 is enough.
bool ActivityInviteModel::isVIPQQOpen() const {
    return _vipService.money && *_vipService.money <= static_cast<double>(KingData::get().getPayTotalMoney());
}
