#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/HeroPicker.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

/// The dialog in which the player chooses up to five heroes: above, a slot for each of them, and below, the roster,
/// camp by camp. A mode says who is listed and who is refused, and what the main button does. Its layout includes
/// "ui/heroSlots.ui".
class HeroSlotsView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Begins with all camps, and with these heroes in the first slots.
    void open(const std::vector<HeroId>& chosen = {});
    /// In the order of choosing, which need not be that of the slots: whoever comes takes the first free one.
    const std::vector<HeroId>& getChosen() const { return _picker->getChosen(); }
    int getSlotCount() const { return static_cast<int>(_slots.size()); }

    /// The heroes of that camp, or of all, and who is refused. The dialog sees to the rest.
    virtual HeroPickerContent getContent(CAMP camp) const = 0;
    /// The main button, with at least one hero chosen.
    virtual void onConfirm() = 0;
    virtual void showFight(Amount fight) { _fight->setText(fight); }

    Ref<Label> _fight = find<Label>("lab_fight");

    void bindFrameEvents() override;

private:
    void show(CAMP camp, std::vector<HeroId> chosen);
    void showChosen();

    Ref<HeroPicker> _picker = HeroPicker::create(find<List>("pgv_hero"));
    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    std::vector<HeroId> _placed;
    CAMP _camp = CAMP::Any;
};
