#pragma once

#include "package/hero/detail/model/HeroFusion.h"
#include "package/hero/detail/model/HeroNeed.h"

/// The heroes chosen for a fusion recipe. No hero is chosen for two places.
class FuseChoice {
public:
    enum class HERO_TYPE { Main_hero = 1, Fixed_Hero, Other_Hero };
    /// In the form in which choosers take it: by type, then by the template or star that is asked for.
    using Lists = std::map<int, std::map<int, std::vector<HeroId>>>;

    /// The main hero, or the heroes of one kind that are consumed.
    struct Place {
        HERO_TYPE type{};
        HeroNeed need;

        int key() const { return need.isFixed() ? need.tid : need.star; }
    };

    FuseChoice() = default;
    explicit FuseChoice(const HeroFuseEntry& recipe);

    /// The main hero first, then the named materials.
    const std::vector<Place>& getPlaces() const { return _places; }
    const Lists& getLists() const { return _lists; }
    const std::vector<HeroId>& getChosen(const Place& place) const;
    std::vector<HeroId> getChosen(HERO_TYPE type) const;
    /// Every place is full.
    bool isComplete() const;
    /// The roster has heroes for a place that is not full.
    bool canFill(const Place& place) const;

    /// False when the recipe has no such place.
    bool choose(int type, int key, const std::vector<HeroId>& heroes);
    /// Of equal copies the most developed becomes the main hero, and the least developed are consumed first. Busy and
    /// locked heroes are never chosen as material, nor those of four stars or more unless the recipe names them.
    void chooseAutomatically();

private:
    /// The owned heroes that fit and are not chosen for another place.
    HeroList getCandidates(const Place& place) const;
    std::vector<HeroId> getAutomaticChoice(const Place& place) const;

    std::vector<Place> _places;
    Lists _lists;
};
