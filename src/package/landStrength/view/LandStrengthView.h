/*
 * Declares the training screen, whose state is little more than the chosen tab; the camp and its
 * record are looked up from it at each redraw. Opening the screen chooses the first tab, which
 * draws everything.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/Button.h"
#include "platform/qx/Label.h"

class LandStrengthVo;

/// The training of the camps: a tab for each, its attributes, and the next level.
class LandStrengthView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/landStrength.ui";
    using BaseView::BaseView;
    void active() { chooseTab(0); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void chooseTab(int index);
    CAMP getCamp() const;
    void refresh();
    void refreshRelic();
    // Null stands for a camp that the server has not reported.
    void refreshLevel(const LandStrengthVo* land);
    void refreshAttrs(const LandStrengthVo* land);
    void refreshTabRedDots();

    int _tab = 0;
    // The animation now on the pedestal; empty until the first one is added.
    std::string _relic;
    // These initialisers run right after the base constructor, so `find` must already work by
    // then.
    std::vector<Ref<Widget>> _tabs = find("wt_tab")->findNumbered("img");
    Ref<Button> _levelUp = find<Button>("btn_upLvl");
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));
};
