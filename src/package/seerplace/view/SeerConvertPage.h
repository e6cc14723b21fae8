#pragma once

#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/HeroPicker.h"
#include "package/common/ViewPart.h"
#include "package/hero/model/HeroDefine.h"

enum class HeroExchangeChoice;

/// Exchanges a hero for another of his stars, whom the player may still refuse.
class SeerConvertPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// The screen opens, with nobody chosen.
    void reset();
    void show();
    void clear();
    void onOfferChanged();

private:
    /// One of the two places.
    struct Place {
        Ref<Widget> stand, info;
        HeroFigure figure;
        int shownTid = 0, shownSkin = 0;
    };

    void setCamp(CAMP camp);
    void listHeroes();
    void redraw();
    static void showFigure(Place& place, int tid, WornSkin skin = {});
    static void showInfo(const Place& place, const Ref<HeroVo>& hero, const std::string& name);
    /// The light over an empty place.
    static void showWaiting(const Place& place, bool isWaiting);

    /// Tells the player what keeps the hero from being given away.
    static bool isTied(const HeroVo& hero);
    void convert() const;
    void answer(HeroExchangeChoice choice);

    CAMP _camp = CAMP::Any;
    HeroId _heroId;
    /// The player's last answer to an offer, until the server has taken it.
    std::optional<HeroExchangeChoice> _choice;
    Place _own, _offered;
    Ref<HeroPicker> _picker;
    Ref<CostSlot> _price;
};
