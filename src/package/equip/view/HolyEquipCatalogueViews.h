#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/AttrMap.h"
#include "package/common/TabStrip.h"
#include "package/common/TipCard.h"
#include "package/equip/EquipScreens.h"
#include "platform/qx/List.h"
#include "platform/qx/ScrollView.h"

/// The best holy equipment of each star, as far as the player can hope for it.
class HolyEquipLibraryView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_library.ui";
    using BaseView::BaseView;
    void active();

private:
    void showStar(int star);

    /// By star, from 1.
    std::vector<std::vector<Ref<ItemVo>>> _pieces;
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
};

/// All that a hero's holy equipment gives.
class HolyEquipAllAttrTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_allattr.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    void addAttrs(const AttrMap& attrs);
    void addSkill(int skillId);

    TipCard _card{find<ScrollView>("lv1")};
};
