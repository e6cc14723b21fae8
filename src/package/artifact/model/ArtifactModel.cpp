#include "package/artifact/model/ArtifactModel.h"

#include "core/NotBuilt.h"

bool ArtifactModel::isShowSmelt() const {
    return notBuilt<bool>("artifact");
}

AttrMap ArtifactModel::getArtifactRefineAttr() const {
    return notBuilt<AttrMap>("artifact");
}

AttrMap ArtifactModel::getAtrifactAttrByLv(int, int) const {
    return notBuilt<AttrMap>("artifact");
}

std::vector<Ref<ArtifactVo>> ArtifactModel::getActivateArtifactList() const {
    return notBuilt<std::vector<Ref<ArtifactVo>>>("artifact");
}

Ref<ArtifactVo> ArtifactModel::getArtifactVoByID(int) const {
    return notBuilt<Ref<ArtifactVo>>("artifact");
}
