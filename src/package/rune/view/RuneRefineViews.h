#pragma once

#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/rune/RuneScreens.h"
#include "package/rune/model/RuneModel.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

struct RuneRefined;
struct UIChange;

/// Refines a rune step by step, until the last one makes another rune of it.
class RuneRefineView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/rune_refine.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const RuneAndWearer& entry);

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void choose(const RuneAndWearer& entry);
    void redraw();
    void showSlots();
    void showGlow();
    void showLines();
    int getLevel() const;
    /// Null at the last level.
    const RunePlusCfg* getNextStep() const;

    void openRuneChooser();
    void openProductTips();
    void refine();
    void request();
    void onRefined(const RuneRefined& refined);
    void onScreenClosed(const UIChange& change);
    void flashLine();

    /// Its rune may have left the screen; the next choice then begins with it.
    RuneAndWearer _entry;
    Ref<ItemVo> _rune;
    RuneModel::Steps _steps;
    Ref<ItemVo> _product;
    /// A second press would pay for the next step too.
    RequestMark _refining{*this};
    /// The tips of the refined rune are open.
    bool _isCelebrating = false;
    std::vector<Ref<Widget>> _lines = findNumbered("wt_att");
    Ref<CostSlot> _cost;
};

/// Chooses the rune to refine.
class RuneRefineSelectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_refine_select.ui";
    using BaseView::BaseView;
    void active(const RuneSelectArgs& args);

private:
    void bindAllEvents() override;
    void toggle(const RuneAndWearer& entry);

    RuneSelectArgs _args;
    Ref<List> _runes = find<List>("pgv_item");
};
