#pragma once

#include "package/common/GameTypes.h"
#include "package/friend/model/FriendDefine.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/view/PropCell.h"

/// What a tap on a hero cell asks the server for. Without a battle, or both an owner and a hero, it takes no touches.
struct HeroCellLink {
    /// The hero as its owner has it now.
    PlayerId kingId;
    HeroId heroId;
    /// The hero as it fought in this battle; it goes before the owner.
    BattleId battleId;
    Player_Source source{};
    HeroFunType funType{};
};

struct PropHeroOptions {
    int star = 1;
    /// Shown when above 0.
    int lv = 0;
    int fashionId = 0;
    /// 1 shows the hero's second image and any other value does not. Left out, the player's own choice holds.
    std::optional<int> twoImage;
    /// Marks it as a substitute.
    bool isAlternate = false;
    /// Of the camp's flag, times its usual size.
    double campScale = 1;
    HeroCellLink link;
    /// Runs on a tap in place of what the link asks for.
    Callback<> onTap;
    CellPlace place;

    /// The star, level, skin and image of the record.
    static PropHeroOptions of(const HeroVo& hero);
};

/// A hero's square card. It fills the width of its placeholder.
///
///     PropHero::createHead(row.find("wt_hero"), *hero);
///     PropHero::createHead(_enemy, enemy.tid, {.star = enemy.star, .lv = enemy.level});
class PropHero : public PropCell {
public:
    static constexpr Size kSize{120, 120};

    /// Empty for a template without a row, which is logged.
    static PropHero createHead(const Ref<Widget>& parent, int tid, const PropHeroOptions& options = {});
    static PropHero createHead(const Ref<Widget>& parent, const HeroVo& hero, const HeroCellLink& link = {});

    /// The card that stands for any hero of that star and, unless it is `CAMP::Any`, of that camp.
    static PropHero createAny(const Ref<Widget>& parent, int star, CAMP camp = CAMP::Any);
    /// The same with the picture of the item that stands for such heroes, if there is one.
    static PropHero createAnyOfCamp(const Ref<Widget>& parent, int star, CAMP camp);

    void setLvTextColor(Color color);
    void setStarVisible(bool visible);
    /// Only the head and the camp's flag, for a hero whom the player has never had.
    void setPortraitGray(bool gray);
    Ref<Picturebox> getIcon() const;

private:
    PropHero(const Ref<Widget>& parent, const PropHeroOptions& options);

    static PropHero createStandIn(const Ref<Widget>& parent, int star, CAMP camp, std::string_view picture);
    void createCard(std::string_view picture, CAMP camp);
    void createStar();
    void createAlternate(bool isAlternate);
    void bindEvent(const PropHeroOptions& options);

    double _scale, _campScale;
    int _star;
};
