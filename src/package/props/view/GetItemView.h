/*
 * Declares a view that names its layout file, looks up its widgets while it is being constructed
 * and receives what it has to show later, through active.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"
#include "package/props/PropsScreens.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

// A forward declaration is enough here, because the view holds only a pointer to the type.
struct RepeatableDraw;

/// The reward display: what the player has just received, heroes first. After a draw it offers that draw again.
class GetItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/seerSummonResult.ui";
    using BaseView::BaseView;
    void active(const GetItemViewArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void doPropClose() override;

    void playTitle();
    void playGetAnimation();
    void showButtons();
    void fillList();
    void fillCell(Widget& cell, int index);
    void showAward(Widget& cell, const ServerItem& award);
    void popIn(Widget& cell, int index);

    void checkGuide();
    void advanceGuide();

    Ref<List> _list = find<List>("pgv_rewardList");
    Ref<Widget> _closeHint = find("img_closeNotice");
    Ref<Label> _tips = find<Label>("lab_tips");

    GetItemViewArgs _args;
    // Null until a draw is set. The pointer owns nothing and gives read access only.
    const RepeatableDraw* _draw = nullptr;
    EffectLayers _title;
    bool _popsIn = true;
};
