#pragma once

#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/activity/view/ActivityPage.h"

/// A hero's skin that is won by collecting. On the way the player claims the pieces of its picture.
class ActivityHeroSkinView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_hero_skin.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void requestData() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_HERO_SKIN_INFO& skin);
    void showProgress();
    void showPiece(int place, const HeroSkinPiece& piece);
    void onSkinTap() const;
    void onPieceTap(int place) const;

    std::vector<Ref<Widget>> _pieces = findNumbered("btn_skin");
    std::optional<SC_HERO_SKIN_INFO> _skin;
    std::vector<HeroSkinPieceAward> _awards;
};
