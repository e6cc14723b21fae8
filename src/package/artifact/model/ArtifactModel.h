#pragma once

#include "core/mvc/BaseModel.h"
#include "package/artifact/model/vo/ArtifactMagicVo.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/common/AttrMap.h"
#include "package/common/OwnedRecords.h"

struct SC_ARTIFACT_INFO;

/// The state and rules of artifacts and their magic forms.
class ArtifactModel : public BaseModel {
public:
    void initArtifactListData(const SC_ARTIFACT_INFO& info);
    void updateArtifactListData(const std::vector<ServerArtifact>& artifacts);
    void updateTaskList(int artifactId, const std::vector<ServerUnlockTask>& tasks);
    void updateArtifactMagicListData(const std::vector<ServerArtifactMagic>& magics);
    void updateArtifactMagicTaskList(int magicId, const std::vector<ServerUnlockTask>& tasks);
    void resetData();

    bool isShowSmelt() const { return _isShowSmelt; }

    // Null for an unknown id. Lists are in the order of ids.
    Ref<ArtifactVo> getArtifactVoByID(int artifactId) const { return _artifacts.find(artifactId); }
    /// Those activated or being activated.
    std::vector<Ref<ArtifactVo>> getActivateArtifactList() const;
    bool getAllArtifactIsActivate() const;
    Ref<ArtifactMagicVo> getArtifactMagicVoByID(int magicId) const { return _magics.find(magicId); }
    std::vector<Ref<ArtifactMagicVo>> getArtifactMagicList() const;
    /// The artifact that wears the form, or null.
    Ref<ArtifactVo> getWearerOf(int magicId) const;
    bool getArtifactMagicIsOpen() const;

    /// Forms that have come or changed since the player last looked at them.
    bool isNewMagic(int magicId) const { return contains(_newMagicIds, magicId); }
    void removeShowRedMagicId(int magicId);

    // Red dots.
    bool checkArtifactIsShowRed() const;
    bool checkArtifactUpLvlRed(int artifactId) const;
    bool checkArtifactSkillUpLvlRed(int artifactId) const;
    bool checkArtifactRefineRed() const;
    bool checkArtifactMagicRed() const;
    bool checkArtifactSealRed() const;

    /// What the leading artifact and the magic forms give every hero.
    const AttrMap& getArtifactRefineAttr() const { return _heroAttrs; }
    /// The same under the fair rules, at fixed levels.
    AttrMap getAtrifactAttrByLv(int level, int refineLevel) const;

private:
    bool refill(const ServerArtifact& record);
    void sumHeroAttrs();

    OwnedRecords<int, ArtifactVo> _artifacts;
    OwnedRecords<int, ArtifactMagicVo> _magics;
    bool _isShowSmelt = false;
    /// Of the last full list; none before the first.
    std::optional<std::unordered_set<int>> _knownMagicIds;
    std::vector<int> _newMagicIds;
    AttrMap _heroAttrs;
};
