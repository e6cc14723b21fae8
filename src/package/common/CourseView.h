#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Course.h"
#include "package/common/TabStrip.h"

struct CourseViewArgs {
    CourseTab tab = CourseTab::Free;
};

/// How a course words and looks.
struct CourseLook {
    struct Tab {
        TextId caption;
        std::string_view picture;
    };

    TextId title;
    Tab free, paid;
    /// Around how far the player has come.
    TextId progress;
    /// Of a row, around its goal, the progress, and the goal again.
    TextId row;
    TextId unlock, help;
    /// How far one must have come to see the paid tab, and the toast for those who have not.
    ParamId<int> paidFrom;
    TextId paidLocked;
    /// Beside the unlock button, before the purchase and after it.
    std::string_view flag = "course_flag.png", boughtFlag;
};

/// The award screen of a course: free awards on the first tab, and on the second those that a purchase opens. A mode
/// says where it keeps them, and calls `refresh` when they change:
///
///     class TowerPassAwrdView : public CourseView {
///     public:
///         explicit TowerPassAwrdView(const ViewInit& init) : CourseView(init, kLook) {}
///     ...
class CourseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/expeditionPassAward.ui";
    CourseView(const ViewInit& init, const CourseLook& look) : BaseView(init), _look(look) {}

    void active(const CourseViewArgs& args);

protected:
    virtual int getReached() const = 0;
    virtual bool isBought() const = 0;
    /// In the order of the list.
    virtual CourseTiers getTiers(CourseTab tab) const = 0;
    virtual ITEM_AWARD_STATE getState(CourseTab tab, int goal) const = 0;
    virtual bool hasRedDot(CourseTab tab) const = 0;

    virtual void claim(CourseTab tab, int goal) = 0;
    /// What the unlock button sells.
    virtual CourseOffer getOffer() const = 0;
    /// Shows the mode's own screen, for a player who still has to get there. This one closes by itself.
    virtual void openMode() = 0;

    /// Reads the shown tab again.
    void refresh();

private:
    void bindFrameEvents() override;
    void setUpFrame() override;
    void choose(CourseTab tab);
    void showTiers(ScrollPosition position);
    void fillRow(Widget& row, const CourseTier& tier);
    void goThere();
    void showRedDots();

    const CourseLook& _look;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    CourseTab _tab = CourseTab::Free;
    /// Each as it was last read.
    std::map<CourseTab, CourseTiers> _tiers;
};
