#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GameTypes.h"
#include "package/props/view/PropHero.h"

struct ReturnedHeroCard {
    int tid = 0;
    PropHeroOptions look;
    Callback<> onTap;
};

/// Lists what something gives back, the heroes first. The list's template is a square; a "lab_name" in it names the
/// item.
void showReturns(List& list, std::vector<ReturnedHeroCard> heroes, std::vector<Ref<ItemVo>> items);

/// The base of a dialog that shows what a sale, a reset or a sacrifice gives back, and asks for the last word:
///
///     void TotemResetView::active(const TotemResetArgs& args) {
///         showReturns({.title = lang(kReset), .message = lang(kAskToReset), .items = createBaseItemVos(args.awards)});
///     }
///     void TotemResetView::onOk() {
///         TotemController::get().reqReset(_id);
///         close();
///     }
class GetBackView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/getBack.ui";
    using BaseView::BaseView;

protected:
    struct Returns {
        /// The message is rich text.
        std::string title, message;
        /// They stand before the items.
        std::vector<ReturnedHeroCard> heroes;
        /// Listed by quality, the best first, unless they keep their order.
        std::vector<Ref<ItemVo>> items;
        bool keepsOrder = false;
        /// By default the layout's.
        std::string okLabel;
        /// Off where there is nothing to decide.
        bool isShowCancel = true;
    };

    void showReturns(Returns returns);
    /// The dialog stays open unless this closes it, since a second confirmation may follow.
    virtual void onOk() = 0;

private:
    void bindFrameEvents() override;
};
