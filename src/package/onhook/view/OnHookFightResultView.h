/*
 * Declares the result dialog, which is filled once per opening from the payout passed to active()
 * and keeps only its title effect, removed again in deactive().
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"
#include "package/onhook/OnHookScreens.h"

/// What a collection of idle income, or a quick fight, has brought.
class OnHookFightResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_fight_result.ui";
    using BaseView::BaseView;

    void active(const SC_ON_HOOK_GET_AWARD& payout);

private:
    void bindAllEvents() override;
    void deactive() override { removeTitleEffect(_title); }

    void showPlayer();
    void showCounters(const ItemCounts& awards);
    void showItems(const ItemCounts& items);
    void checkGuide();

    EffectLayers _title;
};
