#pragma once

#include "package/bag/model/BagModel.h"
#include "package/common/ViewPart.h"
#include "package/hero/model/HeroDefine.h"

class TabStrip;

struct StoneListContent {
    FushiList stones;
    Callback<void(const Ref<ItemVo>&)> onTap;
    /// For the marks that only some screens have.
    std::function<void(Widget& row, const ItemVo& stone)> onFill;
};

/// The stones of the bag under a tab for each job, on an include of "ui/stoneList.ui".
class StoneList : public ViewPart {
public:
    explicit StoneList(const Ref<Widget>& root);

    /// Starts at the tab of that job or, if there is none, at the first.
    void open(JOB job, StoneListContent content);
    /// After a change of the bag: tab and place stay.
    void refresh(FushiList stones);

    /// The attributes of which the stone holds the best value.
    std::vector<int> getBestTypes(const ItemVo& stone) const;

private:
    void redraw(qx::ScrollPosition position);
    void fill(Widget& row, const Ref<ItemVo>& stone) const;

    Ref<TabStrip> _tabs;
    Ref<List> _list;
    StoneListContent _content;
    int _tab = 0;
};
