#pragma once

#include "core/mvc/BaseView.h"
#include "package/adventure/AdventureScreens.h"
#include "package/common/LayeredEffects.h"
#include "platform/qx/List.h"

/// A locked chest, what it may hold, and the key for it.
class AdventureBoxView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_box.ui";
    using BaseView::BaseView;
    void active(const Ref<AdventureGridInfoVo>& grid);

private:
    void open(int gridId);
};

/// The awards for beaten guards.
class AdventureTargetAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_target_award.ui";
    using BaseView::BaseView;
    void active();
};

/// What a floor has brought.
class AdventureResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_result.ui";
    using BaseView::BaseView;
    void active(const ServerItems& awards);

private:
    void deactive() override { removeTitleEffect(_title); }

    EffectLayers _title;
};

/// The bonuses that strengthen the heroes during the adventure.
class AdventureAttrView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_attr.ui";
    using BaseView::BaseView;
    void active(const AdventureAttrArgs& args);

private:
    void showSection(std::string_view name, const AttrValues& attrs);
};
