#pragma once

#include <map>

#include "core/mvc/BaseView.h"
#include "package/dup/endless/DupEndlessController.h"

class HeroVo;
class SupportFriendVo;

/// The frame of the two pages below.
class EndlessSupportView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessSupport.ui";
    using BaseView::BaseView;
    void active();

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showPage(DupDefine::ShowType type);
    void showRedDot();

    std::optional<DupDefine::ShowType> _shown;
    std::map<DupDefine::ShowType, Ref<BaseView>> _pages;
};

/// The heroes that friends lend, of which the player may take one. It is empty until the panel arrives.
class EndlessFriendListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessfriend.ui";
    using BaseView::BaseView;

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }
    virtual void redraw();
    virtual void fillSupport(Widget& row, const SupportFriendVo& support);

private:
    void addAllGlobalEventHandler() override;
    void toggleSupport(const SupportId& id);
};

/// The player's heroes, of which one may be lent.
class EndlessSelfListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessmyhero.ui";
    using BaseView::BaseView;
    void active() { redraw(); }

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }
    virtual std::vector<Ref<HeroVo>> getHeroes() const;

private:
    void addAllGlobalEventHandler() override;
    void redraw();
    void lend(const HeroId& heroId);
};
