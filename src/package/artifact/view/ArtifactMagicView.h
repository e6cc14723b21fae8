#pragma once

#include "core/mvc/BaseView.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/common/CostSlot.h"
#include "platform/qx/StateContainer.h"

class ArtifactMagicVo;

/// The magic forms, one at a time: how to win it, or what it gives, and the way to wear and to raise it.
class ArtifactMagicView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactMagic.ui";
    using BaseView::BaseView;
    void active(const ArtifactMagicArgs& args);

private:
    enum class Page { Tasks, Item, Attributes, Spirit };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void choose();
    void turn(int by);
    void redraw();
    void showFigure();
    void showArrowDots() const;

    Page getPage() const;
    void showPage(Page page);
    void showTasks();
    void showItem();
    void showSpirit();
    void showAttributes();
    void showWearer();

    void askToActivate();
    void wear();
    void takeOff();

    std::optional<int> _artifactId;
    std::vector<Ref<ArtifactMagicVo>> _forms;
    /// Null while the player has heard of none.
    Ref<ArtifactMagicVo> _form;
    Ref<SpineAnimationRo> _figure;
    Ref<StateContainer> _pages = find<StateContainer>("sc1");
    Ref<CostSlot> _cost;
};
