#pragma once

#include "core/utils/ServerClock.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/funcopen/FuncOpenTables.h"

/// What the server last said of one feature.
class FuncOpenVo {
public:
    void parseServerData(const ModuleState& record) { _record = record; }

    int getId() const { return _record.id; }
    int getState() const { return _record.state; }
    bool getIsOpen() const { return _record.state == 1; }
    /// When a timed feature ends.
    Timestamp getTime() const { return _record.time; }
    ConfigRow<ModuleOpenCfg> getCfg() const { return ConfigManager::getModuleOpenCfg(_record.id); }

private:
    ModuleState _record;
};
