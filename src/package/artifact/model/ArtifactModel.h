#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"

class ArtifactVo;

/// The state and rules of artifacts.
class ArtifactModel : public BaseModel {
public:
    bool isShowSmelt() const;

    /// What the first artifact and the artifact magics give every hero.
    AttrMap getArtifactRefineAttr() const;
    /// The same under the fair rules, at fixed levels.
    AttrMap getAtrifactAttrByLv(int level, int refineLevel) const;

    /// Those activated or being activated, by id.
    std::vector<Ref<ArtifactVo>> getActivateArtifactList() const;
    Ref<ArtifactVo> getArtifactVoByID(int artifactId) const;
};
