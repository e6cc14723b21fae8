#pragma once

#include "package/common/ViewPart.h"
#include "package/guild/model/GuildDefine.h"
#include "platform/qx/Label.h"

/// Who can join a guild: how, and from which level. A part of the screens that found a guild and that change it.
class GuildTerms : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show(GUILD_RECRUIT mode, int levelLimit);
    GUILD_RECRUIT getMode() const { return _mode; }
    int getLevelLimit() const { return _levelLimit; }

private:
    GUILD_RECRUIT _mode{};
    int _levelLimit = GuildDefine::GUILD_MIN_LVL_LIMIT;
};
