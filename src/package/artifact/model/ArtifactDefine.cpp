/*
 * Looks up the seal item and the attributes of a seal in the system parameters, keeping no copy
 * here.
 */
#include "package/artifact/model/ArtifactDefine.h"

#include "core/config/ConfigManager.h"

namespace {

constexpr ParamId<ItemTid> kSealItem{175};
constexpr ParamId<AttrValues> kSealAttrs{176};

}  // namespace

int ArtifactDefine::getTraceNeedItem() {
    return ConfigManager::getSystemParam(kSealItem);
}

AttrValues ArtifactDefine::getTraceAttrList() {
    return ConfigManager::getSystemParam(kSealAttrs);
}
