#pragma once

#include "package/activity/card/ActivityCardScreens.h"
#include "package/activity/view/ActivityPage.h"

struct SC_LIMIT_WEEK_CARD_INFO;

/// What tells the pages of packs that are sold as cards apart.
struct PackCardLook {
    /// The picture's name goes on with the activity or, with each answer, with the pay id.
    std::string_view background;
    bool isBackgroundByPayId = false;
    /// Whether the first award is marked as the card itself.
    bool marksCard = false;
    /// Without one the background is the banner's picture.
    bool hasBanner = true, hasHallTime = true;
    /// Around the time left, and what stands in its place in the end.
    TextId timeLeft, ended;
    /// Around the purchases made and allowed.
    TextId bought;
};

/// A pack with something on top, for a limited time.
class PackCardPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;
    void active();

protected:
    virtual const PackCardLook& getCardLook() const = 0;
    virtual void showPrice(const SC_LIMIT_WEEK_CARD_INFO& card) = 0;

    void setUp() override;

private:
    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;
    void redraw(const SC_LIMIT_WEEK_CARD_INFO& card);

    int _payId = 0;
};

class ActivityWeekCardView : public PackCardPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_week_card.ui";
    using PackCardPage::PackCardPage;

private:
    const PackCardLook& getCardLook() const override;
    void showPrice(const SC_LIMIT_WEEK_CARD_INFO& card) override;
    void setUp() override;
};

/// The same with a picture for each pack.
class ActivityWeekCardPayTypeView : public ActivityWeekCardView {
public:
    using ActivityWeekCardView::ActivityWeekCardView;

private:
    const PackCardLook& getCardLook() const override;
};

class ActivityRecruitCardView : public PackCardPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_recruit_card.ui";
    using PackCardPage::PackCardPage;

private:
    const PackCardLook& getCardLook() const override;
    void showPrice(const SC_LIMIT_WEEK_CARD_INFO& card) override;
};
