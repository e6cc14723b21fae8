#pragma once

#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/view/ActivityPage.h"

class DrawCourse;
class RunningLight;

struct LuckyFishTraits {
    /// Before whether the pack is bought, and the activity.
    std::string_view background;
    /// Each around the ticket.
    TextId tickets, draw;
    TextId noTickets, help;
    /// None for the popup's own.
    TextId recordTitle{};
};

/// The pages of the lucky fish. A pack for money brings tickets, and each ticket draws a prize. In the end the fish
/// belongs to one lucky player.
class LuckyFishPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;
    void active();

protected:
    virtual const LuckyFishTraits& getTraits() const = 0;
    void setUp() override;
    void bindAllEvents() override;

    /// The plain fish's prizes have no marks.
    void showInfo(const SC_YUNYING_WEEK_DIVINE_INFO& info);
    virtual void showBought() {}
    /// Every second.
    virtual void showTimes();
    virtual void openGift(const ItemCount& gift);

    virtual bool isDrawing() const { return false; }
    /// A draw has been asked for.
    virtual void onAsked(Amount ticketsLeft) = 0;

    SC_YUNYING_WEEK_DIVINE_INFO _info;

private:
    HallLook getLook() const override;
    bool isSaleOver() const;
    void showOffer();
    void buy();
    void draw();
    void openRecords() const;
};

class ActivityLuckyFishView : public LuckyFishPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFish.ui";
    using LuckyFishPage::LuckyFishPage;

private:
    const LuckyFishTraits& getTraits() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showBought() override;
    void showTimes() override;
    void onAsked(Amount ticketsLeft) override;
};

/// The weekly fish shows its prizes around it, and a light runs to the one that was drawn.
class ActivityLuckyFishWeekView : public LuckyFishPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFishWeek.ui";
    using LuckyFishPage::LuckyFishPage;
    void active();

private:
    const LuckyFishTraits& getTraits() const override;
    TimeLeftLine getTimeLeftLine() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showBought() override;
    void showTimes() override;
    void openGift(const ItemCount& gift) override;
    void openPrizes() const;

    bool isDrawing() const override;
    void onAsked(Amount ticketsLeft) override;
    void onWon(const SC_YUNYING_WEEK_DIVINE_ITEM& won);
    void runTo(const ItemCount& prize);
    void onRevealed();

    std::vector<Ref<Widget>> _cells = findNumbered("wt_cell");
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    /// Where the light goes on when it has run.
    int _restingCell = 1;
};

/// Only a picture of the fish.
class ActivityRatYearsGiftView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFish.ui";
    using ActivityPage::ActivityPage;

private:
    void requestData() override {}
};
