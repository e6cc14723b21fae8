#include "package/artifact/model/ArtifactModel.h"

#include "core/NotBuilt.h"

bool ArtifactModel::isShowSmelt() const {
    return notBuilt<bool>("artifact");
}
