#include "package/chat/model/vo/ChatVo.h"

#include "core/NotBuilt.h"

bool ChatVo::isSelf() const {
    return notBuilt<bool>("chat");
}
