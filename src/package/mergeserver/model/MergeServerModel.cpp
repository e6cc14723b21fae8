#include "package/mergeserver/model/MergeServerModel.h"

#include "core/NotBuilt.h"

bool MergeServerModel::isOpen() const {
    return notBuilt<bool>("mergeserver");
}

bool MergeServerModel::isShowRedDot() const {
    return notBuilt<bool>("mergeserver");
}
