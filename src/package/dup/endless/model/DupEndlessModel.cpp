#include "package/dup/endless/model/DupEndlessModel.h"

#include "base/Ranges.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/model/DupDefine.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kSupportGivenBack{12037};
}

DupEndlessModel::DupEndlessModel() : _endlessVo(make<EndlessVo>()) {}

void DupEndlessModel::resetData() {
    *_endlessVo = {};
    awaitsAward = false;
}

void DupEndlessModel::parseEndlessServerData(const SC_TRIAL_PANEL& panel) {
    EndlessVo& endless = *_endlessVo;
    endless._maxId = panel.maxId;
    endless._todayPass = panel.todayPass;
    endless._startId = panel.startId;
    endless._fetchId = panel.fetchId;
    endless._isDispatch = panel.isDispatch == 1;
    fireGlobalEvent(Event::ENDLESS_INFO);
}

void DupEndlessModel::parseEndlessFightInfo(const SC_TRIAL_FIGHT_INFO& info) {
    EndlessVo& endless = *_endlessVo;
    endless._curId = info.curId;
    endless._selectBuffId = info.buffId;
    endless._maxId = info.maxId;
    for (const ItemCount& award : info.awards) endless._awardList[award.tid] = award.num;
}

void DupEndlessModel::initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                             const std::vector<ServerLentHero>& supports) {
    _endlessVo->parseSupportInfo(dispatched, supports);
    fireGlobalEvent(Event::INIT_ENDLESS_SUPPORT_INFO);
}

void DupEndlessModel::updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed,
                                               const std::vector<SupportId>& removed) {
    for (const ServerLentHero& entry : changed) {
        const SupportFriendVo* known = findValue(_endlessVo->getSupportFirendList(), entry.id);
        if (known && known->isChoose() != (entry.is_choose == 1))
            TipsController::get().showTips(known->isChoose() ? kSupportGivenBack : DupText::kChosen);
    }
    _endlessVo->updateSupportInfo(changed, removed);
    fireGlobalEvent(Event::UPDATE_ENDLESS_SUPPORT_INFO);
}

void DupEndlessModel::setEndlessDupBuff(int buffId) {
    _endlessVo->_selectBuffId = buffId;
}

void DupEndlessModel::saveEndlessBuffData(EndlessBuffOffer offer) {
    _endlessVo->_buffData = std::move(offer);
}

bool DupEndlessModel::checkDispatchState() const {
    return !_endlessVo->getDispatchId() && !_endlessVo->isDispatch();
}

bool DupEndlessModel::checkAlreadyFight() const {
    return _endlessVo->getTodayPassNum() == 0;
}

bool DupEndlessModel::isStart() const {
    return _endlessVo->isStart();
}

bool DupEndlessModel::isShowEndLessRedDoc() const {
    if (DupDefine::getMissingOpenLevel(DUP_TYPE::ENDLESS)) return false;
    return checkDispatchState() || (checkAlreadyFight() && !isStart()) || _endlessVo->getFetchId() != 0;
}
