#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/view/FashionStand.h"
#include "platform/qx/List.h"

class FashionVo;

/// The skins of a hero, of which one stands there to be worn, levelled up, resolved, kept for good or obtained.
class FashionView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skin_view.ui";
    using BaseView::BaseView;
    void active(const FashionViewArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override { _stand->clear(); }

    void refresh();
    void select(int fashionId);
    void redraw();
    void showLevel();
    void showTimeLeft();
    void showButtons();
    std::string getOkText() const;

    void onOk();
    void levelUp(const FashionVo& skin);
    void getSkin();
    void resolve();
    void buy();
    void openTopLevel() const;

    int getWornId() const;
    /// Null for the hero's own look, and for a skin that the player does not own.
    Ref<FashionVo> getOwned() const;
    /// A bag item that grants the shown skin, for good if there is one.
    Ref<ItemVo> getUsableItem() const;

    FashionViewArgs _args;
    std::vector<int> _skins;
    /// As everywhere, 0 is the hero's own look.
    int _selected = 0;
    Ref<FashionStand> _stand = makePart<FashionStand>(find("wt_stand"));
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));
};
