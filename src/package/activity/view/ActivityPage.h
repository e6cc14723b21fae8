#pragma once

#include "package/activity/view/ActivityScreen.h"

class ActivityViewMaster;

/// What a page changes about the hall around it.
struct HallLook {
    /// Behind the page, such as `PathUtil::getPngPath("activity_650")`; by default the hall's own.
    std::string background;
    /// Without its banner the page is taller.
    bool hasBanner = true;
    /// On the banner. A page with a line of its own for the time left never has both.
    bool hasTimeLeft = true, hasHelp = true;
    /// An arrow beneath the page, for a list that goes on below.
    bool hasArrow = false;
    /// The hall's close button, for a page that has another way out.
    bool hasClose = true;
};

/// The page of one activity in its hall. The hall builds a new one for each activity, also where two share a page, so
/// nothing of another activity can be seen or tapped. Its layout has the style "page". A label "rlab_endTime" in it
/// counts the activity's time down by itself.
///
///     class ActivityHeroSkinView : public ActivityPage {
///     public:
///         static constexpr auto UI_FILENAME = "ui/activityHeroSkin.ui";
///         using ActivityPage::ActivityPage;
///
///     private:
///         HallLook getLook() const override { return {.hasBanner = false}; }
///         void addAllGlobalEventHandler() override { hear(Event::Update_HeroSkin, &ActivityHeroSkinView::redraw); }
///         void redraw(const SC_HERO_SKIN_INFO& skins);
///     };
class ActivityPage : public ActivityScreen {
public:
    using ActivityScreen::ActivityScreen;

    /// Null for a page that was opened by itself.
    Ref<ActivityViewMaster> getHall() const;

protected:
    virtual HallLook getLook() const { return {}; }
    /// For a page whose look follows its data: asks `getLook` again.
    void refreshLook();
    /// For a button of its own that leads out.
    void closeHall();
    virtual TimeLeftLine getTimeLeftLine() const { return {}; }
    /// Whether it asks for its data again when the activity's red count has changed.
    virtual bool followsRedCount() const { return false; }

    void addFrameEventHandlers() override;
    void setUpFrame() override;
    void activeFrame() override;
};
