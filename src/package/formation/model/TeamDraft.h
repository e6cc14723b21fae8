#pragma once

#include "package/formation/FormationProtocol.h"

class FormationVo;

/// Tells heroes apart whatever record shows them: an own or a lent hero by owner and id, a template hero by template.
struct HeroKey {
    PlayerId owner;
    HeroId id;

    static HeroKey of(const HeroVo& hero);
    bool isOwn() const;
    auto operator<=>(const HeroKey&) const = default;
};

/// A team as the player is editing it.
class TeamDraft {
public:
    struct Placed {
        int cell = 0;
        Ref<HeroVo> hero;
    };

    int formationId = FormationDefine::kDefaultFormationId;
    /// 0 for none.
    int artifactId = 0, beautyId = 0;

    /// Takes the heroes and the formation of a saved line-up, which may be null; the companions stay.
    void loadHeroes(const Ref<FormationVo>& saved);
    FormationTeam toTeam(Formation_Type type) const;

    /// In the order in which they came.
    const std::vector<Placed>& getPlaced() const { return _placed; }
    /// Also sets each hero's substitute flag, which the camp bonus goes by.
    std::vector<Ref<HeroVo>> getHeroes() const;
    /// Without the substitute.
    std::vector<Ref<HeroVo>> getFieldHeroes() const;
    int size() const { return static_cast<int>(_placed.size()); }
    Ref<HeroVo> heroAt(int cell) const;
    std::optional<int> cellOf(const HeroVo& hero) const;
    bool hasTemplate(int tid) const;
    bool sharesTemplateWith(const TeamDraft& other) const;
    /// The grid cells of the formation, in slot order; none for an unknown formation.
    std::vector<int> getFormationCells() const;

    /// Into the first free cell of the columns that suit the hero, else as the substitute. None when all are taken.
    std::optional<int> place(const Ref<HeroVo>& hero);
    /// In place of whoever stands there; null empties the cell.
    void put(int cell, const Ref<HeroVo>& hero);
    /// Gives the cell that it leaves.
    std::optional<int> remove(const HeroVo& hero);
    void swapCells(int from, int to);
    void clear() { _placed.clear(); }
    /// The substitute stays.
    void clearField();
    /// Places all but the substitute anew.
    void changeFormation(int id);

private:
    std::optional<int> findFreeCell(const HeroVo& hero) const;

    std::vector<Placed> _placed;
};
