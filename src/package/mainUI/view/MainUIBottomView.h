#pragma once

#include "core/mvc/BaseView.h"
#include "package/mainUI/view/MainUITarget.h"

class IncomeReminder;
struct ReceivedItem;

/// The bar along the bottom: six tabs and the challenge button, with their locks and red dots.
class MainUIBottomView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_bottom.ui";
    using BaseView::BaseView;
    void active();

    bool isShowCity() const { return _selected == "btn_city"; }

    // For the tutorial, which points at the buttons and presses them.
    MainUITarget getBtnInfoByName(std::string_view name) const { return MainUITarget::centerOf(find(name)); }
    MainUITarget getChallengeBtn() const { return getBtnInfoByName("btn_challenge"); }
    MainUITarget getCityBtn() const { return getBtnInfoByName("btn_city"); }
    MainUITarget getHeroBtn() const { return getBtnInfoByName("btn_hero"); }
    MainUITarget getBagBtn() const { return getBtnInfoByName("btn_bag"); }
    MainUITarget getTrialBtn() const { return getBtnInfoByName("btn_experience"); }
    MainUITarget getGuildBtn() const { return getBtnInfoByName("btn_union"); }
    MainUITarget getHolyBtn() const { return getBtnInfoByName("btn_artifact"); }
    void onCityClickHandler();
    void onHeroClickHandler();
    void onBagClickHandler();
    void onExperienceClickHandler();
    void onUnionClickHandler();
    void onArtifactClickHandler();
    void onChallengeClickHandler();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void tearDown() override;

    /// Closes every other screen. False when the tap ends there: during the drama, or on the tab that is selected.
    bool leaveFor(std::string_view button, const std::vector<UIName>& kept);
    void updateBtnState(std::string_view button);
    void playChallengeAnimation();

    // Locks and red dots; see MainUIBottomMarks.cpp.
    void listenForMarks();
    void refreshLocks();
    void refreshRedDots();
    void requestHeroRedDot();
    void refreshHeroRedDot();
    void onItemsReceived(const std::vector<ReceivedItem>& items);

    Ref<Widget> _challengeIcon = find("btn_challenge.img_icon");
    Ref<IncomeReminder> _reminder;
    std::string_view _selected;
};
