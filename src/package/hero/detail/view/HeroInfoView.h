#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TipCard.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/ScrollView.h"

/// The card of any hero: what it is worth and all that it carries. A tap on a thing opens its tip.
class HeroInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_info.ui";
    using BaseView::BaseView;
    void active(const HeroInfoViewArgs& args);

private:
    void bindAllEvents() override;
    void showHeader();
    Amount getFight() const;
    void openAttrTips() const;

    // The sections, from top to bottom. Those of what the hero lacks are left out.
    void addSkills();
    void addGifts();
    void addTalents();
    void addEquipment();
    // HeroInfoViewAddOns.cpp
    void addHolyEquipment();
    void addStones();
    void addVice();
    void addTreasure();
    void addDestiny();

    void showEquip(const Ref<Widget>& slot, int position);
    void showRune(const Ref<Widget>& slot, int position);
    void showTotem(const Ref<Widget>& slot);
    void showFlag(const Ref<Widget>& slot);

    const HeroVo& hero() const { return *_args.heroVo; }

    HeroInfoViewArgs _args;
    TipCard _card{find<ScrollView>("lv_partsList")};
};
