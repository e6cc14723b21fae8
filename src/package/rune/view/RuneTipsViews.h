#pragma once

#include "package/rune/RuneController.h"
#include "package/rune/RuneScreens.h"
#include "package/rune/view/RuneCardView.h"

/// The tips of a rune, with what can be done to it where it is.
class RuneTipsView : public RuneCardView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_tips.ui";
    using RuneCardView::RuneCardView;
    void active(const RuneTipsArgs& args);

private:
    struct Action {
        /// None hides the button.
        TextId caption;
        void (RuneTipsView::*run)() = nullptr;
    };

    Ref<ItemVo> findRune() const;
    bool isSworn() const;
    bool isRefined() const;
    void showButtons();
    Action getFirstAction() const;

    void refine();
    void forge();
    void recast();
    void decompose();
    void openHeroBag();
    void takeOff();
    void replace();
    void recastInSwornHall();

    RuneTipsArgs _args;
    Ref<ItemVo> _rune;
};

/// A rune as its next refining makes it.
class RuneDiffTipsView : public RuneCardView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_tips.ui";
    using RuneCardView::RuneCardView;
    void active(const Ref<ItemVo>& rune);
};
