#pragma once

#include "package/common/GameTypes.h"

struct FormationEntry {
    int position = 0;
    HeroId hero_id;
    /// The owner: another player for a support hero.
    PlayerId player_id;
    FIELDS(position, hero_id, player_id)
};

/// One saved line-up.
class FormationVo {
public:
    const std::vector<FormationEntry>& getList() const { return _list; }
    /// Also writes each hero's `formationPos`.
    std::vector<Ref<HeroVo>> getHeroVoList() const;

private:
    std::vector<FormationEntry> _list;
};
