#pragma once

#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/dup/model/DupDefine.h"

struct BattleResult;

/// The entry point of the dungeon hub. Each of its modes is a feature of its own, in a folder here.
class DupController : public Controller<DupController> {
public:
    void openDupView();
    bool isDupViewOpen() const;

    /// The red dot of an entry of the hub.
    bool hasRedDoc(DUP_TYPE type) const;
    /// The red dot of the bottom bar's button.
    bool checkDupDoc() const;

    // The result screens that several modes share, with some features beyond the hub.
    void openEndlessBattleSuccView(const BattleResult& result, std::optional<BATTLE_TYPE> type = {});
    void openTowerBattleSuccView(const BattleResult& result);
    void openDamageBattleSuccView(const BattleResult& result);
    void openJzFightBattleSuccView(const BattleResult& result);
    void openTempleBattleSuccView(const BattleResult& result);
};
