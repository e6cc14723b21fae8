#pragma once

#include "core/utils/ServerClock.h"
#include "package/artifact/ArtifactTables.h"
#include "package/artifact/model/vo/UnlockTaskList.h"

/// A magic form: another look for an artifact, with attributes and levels of its own. One that was activated for a
/// limited time can be exchanged for its permanent version.
class ArtifactMagicVo {
public:
    /// Throws, and changes nothing, for a form without a row.
    void parseServerData(const ServerArtifactMagic& record);
    void setTaskList(const std::vector<ServerUnlockTask>& tasks) { _tasks.update(tasks); }

    int getID() const { return _record.id; }
    bool getIsActivate() const { return _record.state; }
    const UnlockTaskList& getTasks() const { return _tasks; }
    /// When it expires; 0 for never.
    Timestamp getTime() const { return _record.time; }
    bool isLimited() const { return getTime() > 0; }
    int getLV() const { return _record.lv; }

    const ArtifactMagicCfg& getCfg() const { return *_cfg; }
    const AttrValues& getCurLevAttr() const;
    bool isCanUpgrade() const { return getLV() < _cfg->getTopLevel(); }
    bool getLvupMaterialEnough() const;
    /// What it costs to have for good; the count is 0 for one that cannot be bought.
    ItemCount getPrice() const;
    bool getExchangeItemIsEnough() const;

private:
    ServerArtifactMagic _record;
    UnlockTaskList _tasks;
    ConfigRow<ArtifactMagicCfg> _cfg;
};
