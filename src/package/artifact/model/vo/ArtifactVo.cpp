#include "package/artifact/model/vo/ArtifactVo.h"

#include "core/NotBuilt.h"

int ArtifactVo::getState() const {
    return notBuilt<int>("artifact");
}

int ArtifactVo::getModelID() const {
    return notBuilt<int>("artifact");
}

int ArtifactVo::getMagicItemID() const {
    return notBuilt<int>("artifact");
}

bool ArtifactVo::getArtifactIsMagic() const {
    return notBuilt<bool>("artifact");
}
