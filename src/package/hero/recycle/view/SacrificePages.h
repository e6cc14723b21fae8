#pragma once

#include "package/common/HeroPicker.h"
#include "package/common/QuantityPicker.h"
#include "package/common/ViewPart.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"

/// The sacrifice of whole heroes: of those that the player picks, or of whom the server thinks he can spare.
class SacrificeHeroPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// With nobody chosen.
    void show(CAMP camp);
    void clear();

    // The animation, on the chosen heroes in view.
    void burnChosen() const;
    void sendSouls(Widget& sky, const Widget& altar) const;

private:
    void putIn();
    void sacrifice(bool isForLook) const;
    void sacrificeByOneKey() const;
    void showCounts() const;
    std::vector<Ref<Widget>> getChosenCells() const;

    Ref<List> _list = find<List>("pgv_heroes");
    Ref<HeroPicker> _picker = HeroPicker::create(_list);
    HeroList _heroes;
};

/// The sacrifice of some shards of one hero.
class SacrificeChipPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// With nothing chosen.
    void show(CAMP camp);
    void clear() { _list->setItemCount(0); }

private:
    void fill(Widget& row, const Ref<ItemVo>& chip);
    void choose(const Ref<ItemVo>& chip);
    void onTyped();
    void sacrifice() const;

    Ref<List> _list = find<List>("pgv_chips");
    Ref<EditBox> _input = find<EditBox>("edit_num");
    Ref<QuantityPicker> _count = QuantityPicker::create(getRoot());
    /// 0 for none.
    int _chosenTid = 0;
};
