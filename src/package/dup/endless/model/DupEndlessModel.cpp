/*
 * Server data is first stored in the one EndlessVo and then announced by a global event; the order
 * matters, as a listener that reads the record must find the new state.
 */
#include "package/dup/endless/model/DupEndlessModel.h"

#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/model/DupDefine.h"

DupEndlessModel::DupEndlessModel() : _endlessVo(make<EndlessVo>()) {}

// Overwrites the object in place, so every Ref handed out earlier sees the cleared state. No event
// is fired.
void DupEndlessModel::resetData() {
    *_endlessVo = {};
}

void DupEndlessModel::parseEndlessServerData(const SC_TRIAL_PANEL& panel) {
    _endlessVo->parseServerData(panel);
    fireGlobalEvent(Event::ENDLESS_INFO);
}

void DupEndlessModel::initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                             const std::vector<ServerLentHero>& supports) {
    _endlessVo->parseSupportInfo(dispatched, supports);
    fireGlobalEvent(Event::INIT_ENDLESS_SUPPORT_INFO);
}

void DupEndlessModel::updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed,
                                               const std::vector<SupportId>& removed) {
    _endlessVo->changeSupports(changed, removed);
    fireGlobalEvent(Event::UPDATE_ENDLESS_SUPPORT_INFO);
}

// While getMissingOpenLevel returns a value, the dot stays off whatever the record says.
bool DupEndlessModel::isShowEndLessRedDoc() const {
    return !DupDefine::getMissingOpenLevel(DUP_TYPE::ENDLESS) && _endlessVo->hasRedDot();
}
