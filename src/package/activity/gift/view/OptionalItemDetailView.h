#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/gift/OptionalGiftScreens.h"
#include "platform/qx/List.h"

/// Around what is allowed, what was bought, and what is allowed.
std::string optionalGiftLimit(const OptionalGift& gift);

/// The player chooses an item for each slot of a pack.
class OptionalItemDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/OptionalItemDetailView.ui";
    using BaseView::BaseView;
    void active(const OptionalItemDetailArgs& args);

private:
    void bindAllEvents() override;

    const OptionalGiftSlot& getSlot() const { return _args.data.select_list.at(_selectedID - 1); }
    bool isSelectedAll() const { return _selectedData.size() == _args.data.select_list.size(); }
    void select(int slot);
    void choose(const OptionalGiftChoice& choice);
    void next();

    void redraw();
    void showSlots();
    void showChoices();
    void showDescription();

    std::vector<Ref<Widget>> _slots = findNumbered("wt_item");
    Ref<List> _choices = find<List>("pgv1");
    OptionalItemDetailArgs _args;
    int _selectedID = 1;
    OptionalGiftChoices _selectedData;
};
