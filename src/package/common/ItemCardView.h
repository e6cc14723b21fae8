#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GameTypes.h"
#include "package/common/TipCard.h"
#include "platform/qx/ScrollView.h"

/// The base of an item's tip that is a column of sections. Its layout includes "ui/itemCard.ui", with the templates of
/// its own sections in it; "item_head" is an include of "ui/itemCardHead.ui".
///
///     void JadeTipsView::active(const JadeTipsArgs& args) {
///         _card.clear();
///         addHead(args.item)->find<Label>("lab_type")->setText(args.item->getItemTypeDesc());
///         _card.addLine();
///         addDescription(*args.item);
///         addButtons({{lang(CommonText::kSell), detached([] { ... })}});
///         _card.fit();
///     }
class ItemCardView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// A press runs this and then closes the card.
    struct CardButton {
        std::string label;
        Callback<> onPress;
        bool isEnabled = true;
        /// For a question that the player may still refuse.
        bool keepsCard = false;
    };

    /// The name on the banner of the item's quality, beside its cell.
    Ref<Widget> addHead(const Ref<ItemVo>& item);
    void addDescription(const ItemVo& item);
    /// Up to five, in rows of two and three. A button without a label is left out.
    void addButtons(const std::vector<CardButton>& buttons);

    TipCard _card{find<ScrollView>("lv1")};
};
