#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "platform/qx/Label.h"

class DragonDestinyVo;

/// The dragon vein: eight attributes that are raised in turn, until a round of them completes a step.
class DragonVeinView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonvein.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void spreadIcons();
    void onUpgraded();
    /// Lights the icons that the running step has raised.
    void refreshIcons();
    void setLit(int index, bool isLit);
    void celebrateStep();

    /// Hides the pointer and ignores the level-up button.
    void lock();
    void lockFor(double seconds);
    void unlock();
    /// At the attribute that the next level raises.
    void placePointer();

    void refreshPanel();
    void refreshButton();
    void onLevelUpClick();

    Ref<DragonDestinyVo> _vein;
    bool _isLocked = false;
    Ref<Action> _unlocking;
    std::vector<Ref<Widget>> _icons = findNumbered("img_attrIcon");
    std::vector<Vec2> _homes;
    Ref<Widget> _pointer = find("wt_curNode");
    /// Of the attributes on the left, and of those on the right.
    Ref<Widget> _leftBubble = find("wt_attrNode2"), _rightBubble = find("wt_attrNode1");
    Ref<Label> _notice = find<Label>("lab_unlockNotice");
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last});
};
