#pragma once

#include "package/common/GetBackView.h"
#include "package/hero/recycle/HeroRecycleScreens.h"

/// The last word on a sacrifice, or on the sale of stones or of a vice general.
class HeroSacrificeTipsView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const HeroSacrificeTipsArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void onOk() override;
    std::string getMessage() const;
    void sacrificeHeroes() const;
    void sacrificeChips() const;

    HeroSacrificeTipsArgs _args;
};

/// What the chosen heroes would return, for a look only.
class HeroSacrificeTipsForgetView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const ServerItems& awards);

private:
    void onOk() override { close(); }
};
