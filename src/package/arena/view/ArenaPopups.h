#pragma once

#include "core/mvc/BaseView.h"
#include "package/arena/ArenaScreens.h"
#include "package/common/QuantityPicker.h"
#include "platform/qx/List.h"

class CostSlot;

/// An opponent with the heroes who defend his place.
class ArenaChallengePlayerView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_challenge_player.ui";
    using BaseView::BaseView;
    void active(const ArenaPlayerInfoVo& opponent);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showHeroes();

    PlayerId _opponentId;
};

/// Sells the item that a challenge costs.
class ArenaBuyItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_buy_item.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void buy();

    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
    Ref<CostSlot> _price;
};

/// What a chest holds, in a bubble above it.
class ArenaAwardTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_award_tips.ui";
    using BaseView::BaseView;
    void active(const ArenaAwardTipsArgs& args);
};

/// The player's attacks and the attacks on him.
class ArenaRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_record.ui";
    using BaseView::BaseView;
    void active() { showRecords(); }

private:
    void addAllGlobalEventHandler() override;
    void showRecords();
};
