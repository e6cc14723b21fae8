#include "package/props/model/vo/ItemAwardStateVo.h"

#include "package/props/PropsController.h"

void ItemAwardStateVo::parseServerData(const ServerAwardState& record) {
    _awardList = PropsController::createServerItemVos(record.award_list);
    _index = record.index;
    _state = record.state;
}
