#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"
#include "package/heaven/HeavenScreens.h"

/// What a prayer gave, and the way to repeat it. Another prayer derives its own result from this one.
class HeavenPrayResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_pray_result.ui";
    using BaseView::BaseView;
    void active(const HeavenPrayResultArgs& args);

protected:
    virtual std::string getAgainLabel() const;
    virtual void onPrayAgain();
    /// Free prayers do not count here.
    void prayAgain(const PrayPrice& price, const Callback<>& pray);
    PrayKind getKind() const { return _args.kind; }

private:
    void bindAllEvents() override;
    void deactive() override;

    HeavenPrayResultArgs _args;
    EffectLayers _title;
};

/// What the player and others drew.
class HeavenPrayRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_pray_record.ui";
    using BaseView::BaseView;
    void active();
};

/// What a prayer can give.
class HeavenPrayAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_pray_award.ui";
    using BaseView::BaseView;
    void active(const std::string& text);
};
