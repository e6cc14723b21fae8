/*
 * Holds the player's artifacts and magic forms, takes in what the server sends, and answers what
 * the red dots and hero attributes need. A snapshot replaces everything, while later updates
 * refill single records. Data is stored first, then the hero attributes are summed again where
 * they may have changed, and then events tell the listeners, who can thus read the new totals. The
 * ids of newly gained forms are kept apart until they are removed one by one.
 */
#include "package/artifact/model/ArtifactModel.h"

#include "base/Error.h"
#include "core/config/ConfigManager.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"

using ArtifactDefine::kLeadingId;

namespace {

// The player level from which magic forms are open.
constexpr ParamId<int> kMagicOpenLevel{272};

}  // namespace

void ArtifactModel::initArtifactListData(const SC_ARTIFACT_INFO& info) {
    _isShowSmelt = info.isShowSmelt;
    _artifacts.clear();
    // Each record is read under its own guard, so that one that fails does not cost the player the
    // others.
    for (const ServerArtifact& record : info.artifacts)
        guard([&] { _artifacts.fill(record.id, [&](ArtifactVo& artifact) { artifact.parseServerData(record); }); });

    _magics.clear();
    for (const ServerArtifactMagic& record : info.magics)
        guard([&] { _magics.fill(record.id, [&](ArtifactMagicVo& magic) { magic.parseServerData(record); }); });
    // Has to wait until the forms are refilled, since it drops the marks of those that the
    // snapshot no longer holds.
    std::erase_if(_newMagicIds, [this](int id) { return !_magics.contains(id); });
    // Unset until the first snapshot, which therefore marks nothing as new. Later, if 3 and 5 were
    // known and the snapshot also brings an activated 7, then 7 is marked.
    if (_knownMagicIds)
        for (const Ref<ArtifactMagicVo>& magic : _magics.list())
            if (magic->getIsActivate() && !_knownMagicIds->contains(magic->getID()))
                _newMagicIds.push_back(magic->getID());
    // Starts an empty set again. It takes every form in the list, activated or not.
    _knownMagicIds.emplace();
    for (const Ref<ArtifactMagicVo>& magic : _magics.list()) _knownMagicIds->insert(magic->getID());

    sumHeroAttrs();
    fireGlobalEvent(Event::UpdateArtifact);
    fireGlobalEvent(Event::UpdateArtifactMagic);
    fireGlobalEvent(Event::ArtifactRed);
}

void ArtifactModel::updateArtifactListData(const std::vector<ServerArtifact>& artifacts) {
    bool hasOtherForm = false;
    for (const ServerArtifact& record : artifacts) guard([&] { hasOtherForm |= refill(record); });
    // Fired once for the whole batch, after every record is in, however many artifacts changed
    // their form.
    if (hasOtherForm) fireGlobalEvent(Event::ArtifactMagicChange);
    fireGlobalEvent(Event::UpdateArtifact);
    fireGlobalEvent(Event::ArtifactRed);
}

/// Tells whether the artifact wears another form now.
bool ArtifactModel::refill(const ServerArtifact& record) {
    const Ref<ArtifactVo> artifact = _artifacts.find(record.id);
    // An update never adds an artifact: one that no snapshot has brought is skipped.
    if (!artifact) return false;
    const bool leads = record.id == kLeadingId;
    // Kept now because parsing overwrites them, and both are compared with the record further
    // down.
    const int formerMagic = artifact->getMagicID(), formerRefineLv = artifact->getRefineLv();
    // Fired before the record is parsed, so a listener still finds the former luck in the
    // artifact. A fall in luck is not announced.
    if (leads && record.lucky > artifact->getLucky()) fireGlobalEvent(Event::ArtifactLuckyAdd);
    artifact->parseServerData(record);
    if (leads) sumHeroAttrs();
    if (leads && formerRefineLv < record.refine_lv) fireGlobalEvent(Event::RefineLvChagne, record.refine_lv);
    if (leads && artifact->getLastLvl() != artifact->getLvl()) fireGlobalEvent(Event::ArtifactLvlChange);
    return formerMagic != record.magic_id;
}

void ArtifactModel::updateTaskList(int artifactId, const std::vector<ServerUnlockTask>& tasks) {
    const Ref<ArtifactVo> artifact = _artifacts.find(artifactId);
    if (!artifact) return;
    artifact->setTaskList(tasks);
    fireGlobalEvent(Event::UpdateArtifactTask, artifactId);
    fireGlobalEvent(Event::ArtifactRed);
}

void ArtifactModel::updateArtifactMagicListData(const std::vector<ServerArtifactMagic>& magics) {
    bool hasNew = false;
    for (const ServerArtifactMagic& record : magics) {
        const Ref<ArtifactMagicVo> held = _magics.find(record.id);
        // Must be settled before the fill, which overwrites the activation that it compares. A
        // form not held yet counts as new, and unlike an artifact it is added.
        const bool isNew = !held || held->getIsActivate() != record.state;
        const bool isFilled =
            guard([&] { _magics.fill(record.id, [&](ArtifactMagicVo& magic) { magic.parseServerData(record); }); });
        // A record that could not be read is not marked, even if it looked new.
        if (!isNew || !isFilled) continue;
        _newMagicIds.push_back(record.id);
        hasNew = true;
    }
    sumHeroAttrs();
    fireGlobalEvent(Event::UpdateArtifactMagic);
    if (hasNew) fireGlobalEvent(Event::ArtifactRed);
}

void ArtifactModel::updateArtifactMagicTaskList(int magicId, const std::vector<ServerUnlockTask>& tasks) {
    const Ref<ArtifactMagicVo> magic = _magics.find(magicId);
    if (!magic) return;
    magic->setTaskList(tasks);
    fireGlobalEvent(Event::UpdateArtifactMagicTask, magicId);
    fireGlobalEvent(Event::ArtifactRed);
}

void ArtifactModel::resetData() {
    _artifacts.clear();
    _magics.clear();
    _isShowSmelt = false;
    // Unset rather than emptied: with an empty set, the next snapshot would mark every activated
    // form as new.
    _knownMagicIds.reset();
    _newMagicIds.clear();
    _heroAttrs = {};
}

std::vector<Ref<ArtifactVo>> ArtifactModel::getActivateArtifactList() const {
    // Artifacts whose unlock tasks are still running are included, not just activated ones.
    const auto isUnlocked = [](const Ref<ArtifactVo>& artifact) {
        return artifact->getState() != ArtifactState::Locked;
    };
    return sortedBy(filtered(_artifacts.list(), isUnlocked), &ArtifactVo::getID);
}

bool ArtifactModel::getAllArtifactIsActivate() const {
    // Looks for one that is not activated, so an empty list counts as all activated.
    return findBy(_artifacts.list(), &ArtifactVo::getIsActivate, false) == nullptr;
}

std::vector<Ref<ArtifactMagicVo>> ArtifactModel::getArtifactMagicList() const {
    return sortedBy(_magics.list(), &ArtifactMagicVo::getID);
}

Ref<ArtifactVo> ArtifactModel::getWearerOf(int magicId) const {
    // Expects a real form: 0 would find an artifact that wears none.
    const Ref<ArtifactVo>* wearer = findBy(_artifacts.list(), &ArtifactVo::getMagicID, magicId);
    return wearer ? *wearer : nullptr;
}

bool ArtifactModel::getArtifactMagicIsOpen() const {
    return ConfigManager::getSystemParam(kMagicOpenLevel) <= KingData::get().getLevel();
}

void ArtifactModel::removeShowRedMagicId(int magicId) {
    if (eraseFirstIf(_newMagicIds, [magicId](int id) { return id == magicId; })) fireGlobalEvent(Event::ArtifactRed);
}

bool ArtifactModel::checkArtifactIsShowRed() const {
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_ARTIFACT)) return false;
    const auto& artifacts = _artifacts.list();
    // While any artifact is still to be activated, claimable task rewards alone light the dot.
    // Growth, forms, seals and refining count once all are activated.
    if (!getAllArtifactIsActivate())
        return std::ranges::any_of(artifacts, [](const auto& each) { return each->getTasks().getIsCanReceive(); });
    const auto canGrow = [this](const Ref<ArtifactVo>& artifact) {
        return checkArtifactUpLvlRed(artifact->getID()) || checkArtifactSkillUpLvlRed(artifact->getID());
    };
    return std::ranges::any_of(artifacts, canGrow) || checkArtifactMagicRed() || checkArtifactSealRed() ||
           checkArtifactRefineRed();
}

bool ArtifactModel::checkArtifactUpLvlRed(int artifactId) const {
    const Ref<ArtifactVo> artifact = getArtifactVoByID(artifactId);
    return artifact && ArtifactRules::canLevelUp(artifact->getCfg(), artifact->getLevels(), Holdings::count);
}

bool ArtifactModel::checkArtifactSkillUpLvlRed(int artifactId) const {
    const Ref<ArtifactVo> artifact = getArtifactVoByID(artifactId);
    return artifact && ArtifactRules::canRaiseSkill(artifact->getCfg(), artifact->getLevels(), Holdings::count);
}

bool ArtifactModel::checkArtifactRefineRed() const {
    const Ref<ArtifactVo> artifact = getArtifactVoByID(kLeadingId);
    return artifact && ArtifactRules::canRefine(artifact->getCfg(), artifact->getLevels(), Holdings::count);
}

bool ArtifactModel::checkArtifactMagicRed() const {
    // An activated form is red when it can go on: a time-limited one by exchange, a permanent one
    // by levelling up. One not activated depends on its tasks if it has some, otherwise on its
    // price.
    const auto isRed = [](const Ref<ArtifactMagicVo>& magic) {
        if (magic->getIsActivate())
            return magic->isLimited() ? magic->getExchangeItemIsEnough() : magic->getLvupMaterialEnough();
        const bool isWonByTasks = !magic->getCfg().task_limit.empty();
        return isWonByTasks ? magic->getTasks().getIsCanReceive() : magic->getExchangeItemIsEnough();
    };
    return getArtifactMagicIsOpen() && (!_newMagicIds.empty() || std::ranges::any_of(_magics.list(), isRed));
}

bool ArtifactModel::checkArtifactSealRed() const {
    const auto takesSeals = [](const Ref<ArtifactVo>& artifact) {
        // The level's row sets the limit: with 10 allowed and 10 inlaid, the artifact takes no
        // more.
        return getOr(artifact->getCfg().artifact_lv, artifact->getLvl()).seal_num > artifact->getSealNum();
    };
    return Holdings::count(ArtifactDefine::getTraceNeedItem()) > 0 &&
           std::ranges::any_of(_artifacts.list(), takesSeals);
}

/// Asked for each of hundreds of heroes, so it is summed when something changes.
void ArtifactModel::sumHeroAttrs() {
    // Cleared first, so that the early return leaves no attributes behind when the leading
    // artifact is absent or not activated.
    _heroAttrs = {};
    const Ref<ArtifactVo> artifact = getArtifactVoByID(kLeadingId);
    if (!artifact || !artifact->getIsActivate()) return;
    _heroAttrs.add(ArtifactRules::getRefineAttrs(artifact->getCfg(), artifact->getRefineLv()));
    _heroAttrs.add(artifact->getAttrList());
    // Every activated form counts at its present level, whether or not an artifact wears it.
    for (const Ref<ArtifactMagicVo>& magic : _magics.list())
        if (magic->getIsActivate()) _heroAttrs.add(magic->getCurLevAttr());
}

AttrMap ArtifactModel::getAtrifactAttrByLv(int level, int refineLevel) const {
    // Built from the leading artifact's config and the given levels alone; the player's own
    // progress and forms do not enter.
    return AttrMap(ArtifactRules::getFixedAttrs(*ConfigManager::getArtifactCfg(kLeadingId), level, refineLevel));
}
