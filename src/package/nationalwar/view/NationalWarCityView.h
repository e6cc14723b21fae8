#pragma once

#include "core/mvc/BaseView.h"
#include "package/doraduze/view/DorAduzePlayerInfoView.h"
#include "package/nationalwar/NationalWarProtocol.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"

/// A city with the players in it. From here one attacks it, moves there, and enters its market.
class NationalWarCityView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_city.ui";
    using BaseView::BaseView;
    void active(const NationalWarCityArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void onCityInfo(const SC_NATIONAL_CITY_INFO& info);
    void onCitiesUpdated(const std::vector<int>& cityIds);
    void showPicture();
    void showBesieged();
    void showHeldTime();
    void showInfo();
    void showButtons();
    void showPlayers();
    void turnPage(int by);
    int getPageCount() const;
    void toggleInfo();

    void attack() const;
    void move() const;
    void openMarket() const;

    // The guide's steps here.
    void checkGuide();
    void guideTo(NationalWarDefine::GuideStep step, const Ref<Widget>& target, TextId text,
                 void (NationalWarCityView::*next)(), bool showsFinger = false);
    void guideOut();
    void leaveForNeighbour();
    void guideToInfo();
    void guideToAttack();
    void guideToHeldTime();
    void guideToMove();
    void guideToMarket();
    void enterMarket();

    Ref<qx::ScrollView> _scroll = find<qx::ScrollView>("lv1");
    Ref<Widget> _info = find("wt_info");
    std::vector<Ref<Widget>> _figures = findNumbered("wt_player");
    int _cityId = 0;
    std::vector<NationalCityPlayer> _players;
    /// From 0.
    int _page = 0;
    bool _isInfoShown = true;
    Ref<Action> _hiding;
    /// What the guide shows as the time at which the city was taken.
    std::optional<std::int64_t> _guideHeldSince;
};

/// The card of a player who stands in a city.
class NationalWarPlayerInfoView : public DorAduzePlayerInfoView {
public:
    using DorAduzePlayerInfoView::DorAduzePlayerInfoView;

private:
    void onHeroItemClick(const PlayerId& player, const HeroId& hero) override;
};
