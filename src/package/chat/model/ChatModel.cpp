#include "package/chat/model/ChatModel.h"

#include "core/NotBuilt.h"

int ChatModel::getTotalNum() const {
    return notBuilt<int>("chat");
}
