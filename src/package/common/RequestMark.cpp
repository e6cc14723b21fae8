#include "package/common/RequestMark.h"

#include "base/Clock.h"
#include "core/mvc/BaseView.h"
#include "platform/net/CNetWork.h"

int RequestMark::getOpening() const {
    return _screen ? _screen->getOpeningCount() : 0;
}

bool RequestMark::begin() {
    if (isUnderWay()) return false;
    _isOver = false;
    _begunAt = Clock::get().elapsed();
    _opening = getOpening();
    _link = CNetWork::get().getEndedLinks();
    return true;
}

bool RequestMark::isUnderWay() const {
    return !_isOver && _opening == getOpening() && _link == CNetWork::get().getEndedLinks() &&
           Clock::get().elapsed() - _begunAt < _patience;
}
