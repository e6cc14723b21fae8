/*
 * Wraps one StageVideoRecord, moved in at construction, and offers read access without setters.
 * The battle id and the player name are returned by reference, so they must not be kept beyond the
 * object's lifetime.
 */
#pragma once

#include "package/onhook/OnHookProtocol.h"

/// A notable fight of a stage or of a tower's floor.
class OnHookVideoVo {
public:
    explicit OnHookVideoVo(StageVideoRecord record) : _record(std::move(record)) {}

    const BattleId& getBattleId() const { return _record.battle_id; }
    OnHookDefine::VideoType getVideoType() const { return _record.type; }
    const std::string& getPlayerName() const { return _record.name; }
    int getPlayerHead() const { return _record.head; }
    Amount getAttrValue() const { return _record.value; }
    bool isSlef() const { return _record.type == OnHookDefine::VideoType::Own; }

private:
    StageVideoRecord _record;
};
