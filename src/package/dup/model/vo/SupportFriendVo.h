#pragma once

#include "package/dup/DupRecords.h"
#include "package/hero/model/HeroDefine.h"

/// A hero that a friend lends.
class SupportFriendVo {
public:
    explicit SupportFriendVo(ServerLentHero entry) : _entry(std::move(entry)) {}

    const ServerLentHero& getEntry() const { return _entry; }
    const SupportId& getId() const { return _entry.id; }
    const std::string& getPlayerName() const { return _entry.name; }
    /// Whether the server has said which hero it is, and the client has him.
    bool isKnown() const;
    /// Whether the player has taken it.
    bool isChoose() const { return _entry.is_choose == 1; }

    int getTid() const { return _entry.hero_tid; }
    int getStar() const { return _entry.hero_star; }
    int getLevel() const { return _entry.hero_level; }
    Amount getFight() const { return _entry.hero_fight; }
    int getFashionId() const { return _entry.fashion_id; }
    JOB getJob() const;
    const std::string& getName() const;
    /// The skin's, when it wears one.
    int getIcon() const;

private:
    ServerLentHero _entry;
};
