#pragma once

#include "core/mvc/BaseView.h"
#include "package/equip/EquipScreens.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/EditBox.h"

/// Asks into which loadout the hero's holy equipment is to be saved.
class HolyEquipManageChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_plan_change_list.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);
};

/// Gives a loadout a name.
class HolyEquipPlanChangeNameView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_plan_change_name.ui";
    using BaseView::BaseView;
    void active(int planId);

private:
    void bindAllEvents() override;
    void rename();

    int _planId = 0;
    Ref<EditBox> _name = find<EditBox>("hedit_name");
};

/// Shows which loadout or which heroes lose something by a change, and asks whether to go ahead.
class HolyEquipManageChangeTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_plan_change_tips.ui";
    using BaseView::BaseView;
    void active(const HolyEquipManageChangeTipsArgs& args);

private:
    void bindAllEvents() override;
    /// Each piece with the loadout that holds it, or with the hero who wears it.
    void showPieces(const std::vector<ItemId>& pieces, int planId);
    void showWearers(int planId, const HeroId& dressed);

    Callback<> _proceed;
};
