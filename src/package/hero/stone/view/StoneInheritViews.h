#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/hero/stone/view/StoneList.h"
#include "package/hero/stone/view/StoneRows.h"

/// Picks a stone of the bag for a hole that is filled: to take its place, or to pass an attribute on to it.
class ZhenFaInheritView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/zhenfa_inherit.ui";
    using BaseView::BaseView;
    void active(const ZhenFaInheritArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    bool isChange() const { return _args.mode == ZhenFaInheritArgs::Mode::Change; }
    FushiList getCandidates() const;
    void onStonesChanged();
    void showStones() const;
    void choose(const Ref<ItemVo>& stone);
    void confirm();

    Ref<StoneList> _list = makePart<StoneList>(find("wt_list"));
    ZhenFaInheritArgs _args;
    /// Of the worn stone when the screen opened.
    Amount _wornFight = 0;
    Ref<ItemVo> _chosen;
    FushiList _stones;
};

/// Picks the attribute that passes from one stone to the other, and the one that it replaces.
class ZhenFaInheritView2 : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/zhenfa_inherit2.ui";
    using BaseView::BaseView;
    void active(const StoneInheritArgs& args);

private:
    enum class Verdict { Valid, NoTarget, NoSource, DuplicateType, NotHigher, ShortOfMaterial };

    /// One stone's rolled attributes, of which one is chosen.
    struct Side {
        StoneAttrLines lines;
        std::optional<int> chosen;

        const StoneAttrLine* getChosen() const { return chosen ? tryAt(lines, *chosen) : nullptr; }
        /// The one that the player will miss least; an empty slot is worth nothing.
        void chooseWeakest();
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showAttrs(std::string_view list, Side& side);
    void check();
    Verdict judgePair() const;
    std::optional<Amount> getMaterialCount() const;
    void pulseHint(double speed);
    void confirm();

    StoneInheritArgs _args;
    Side _worn, _source;
    Verdict _verdict = Verdict::NoTarget;
};
