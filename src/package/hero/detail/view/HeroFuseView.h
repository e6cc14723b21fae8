#pragma once

#include "package/common/RequestMark.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/model/FuseChoice.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

struct StuffHeroChoice;

/// The altar, where a hero rises to a higher star with other heroes as material.
class HeroFuseView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/heroFuse.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HeroFuseViewArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    std::string getPanelBg() const override;

    /// Selects the recipe, or else the first of the tab.
    void showTab(CAMP camp, std::optional<HeroFuseEntry> recipe = {});
    void showTabDots(const HeroFuseEntries& completable);
    void fillRecipe(Widget& row, const HeroFuseEntry& recipe);
    void selectRecipe(const std::optional<HeroFuseEntry>& recipe);
    void showTarget();
    void showPlaces();
    void showPlace(const Ref<Widget>& widget, const FuseChoice::Place& place);
    void openChooser(const FuseChoice::Place& place);
    void onChosen(const StuffHeroChoice& choice);
    void onRosterChanged();
    void fuse();

    CAMP _camp = CAMP::Any;
    std::optional<HeroFuseEntry> _recipe;
    FuseChoice _choice;
    std::set<CAMP> _completableCamps;
    /// Until the choice is drawn again.
    RequestMark _fusing{*this};
    Ref<List> _recipes = find<List>("pgv_heroList");
    std::vector<Ref<Widget>> _materialSlots = findNumbered("wt_sourceTemp");
};
