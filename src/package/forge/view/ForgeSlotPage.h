#pragma once

#include "package/forge/ForgeScreens.h"
#include "package/forge/view/ForgePage.h"

class ItemVo;

/// The items that a page is to use up, in the order of the choice.
struct ForgeChoice {
    std::vector<ItemId> ids;
};

/// A page with slots for items of the bag. A tap on one opens the chooser, which edits the page's choice in place.
class ForgeSlotPage : public ForgePage {
protected:
    ForgeSlotPage(const ViewInit& init, UIName chooser) : ForgePage(init), _chooser{chooser} {}

    /// Shows the choice and what becomes of it.
    virtual void redraw() = 0;
    void showSlots();
    /// Null empties it.
    void showTarget(int tid);

    const std::vector<ItemId>& getChosen() const { return _choice->ids; }
    /// In place of the choice, unless there is nothing to pick.
    void choose(std::vector<ItemId> ids, TextId whenEmpty);
    void clearChoice();
    /// Works on what is chosen now. Meanwhile the player may choose again.
    void forgeChosen(const ForgeWork& work, const Callback<>& request);

    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void activeFrame() override;

private:
    Screen<BaseView, Ref<ForgeChoice>> _chooser;
    Ref<ForgeChoice> _choice;
    std::vector<Ref<Widget>> _slots = findNumbered("wt_source");
};
