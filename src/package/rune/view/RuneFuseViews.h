#pragma once

#include "package/common/RequestMark.h"
#include "package/rune/RuneScreens.h"
#include "package/rune/view/RuneCardView.h"

struct RuneFused;

/// The tips of a scroll with skills for a rune.
class RuneFuseItemTipsView : public RuneCardView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_fuse_item_tip.ui";
    using RuneCardView::RuneCardView;
    void active(const RuneFuseItemTipsArgs& args);
};

/// Gives the skills of a scroll to a rune, in place of its own.
class RuneFuseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_fuse.ui";
    using BaseView::BaseView;
    void active(const Ref<ItemVo>& scroll);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showChoice();
    void chooseRune();
    void preview();
    void fuse();
    void onFused(const RuneFused& fused);

    Ref<ItemVo> _scroll;
    RuneAndWearer _choice;
    /// The screen closes with the answer, so that each opening spends one scroll.
    RequestMark _fusing{*this};
    /// From the answer until the reward display shows it.
    Ref<ItemVo> _fusedRune;
};
