/*
 * Declares the formation picker, which edits a pending choice apart from the arguments it was
 * opened with.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/formation/FormationScreens.h"
#include "platform/qx/List.h"

struct FormationCfg;

/// Lets the player choose a formation.
class FormationSelectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/formation_select.ui";
    using BaseView::BaseView;
    void active(const FormationSelectArgs& args);

private:
    void bindAllEvents() override;
    void fillEntry(Widget& entry, const FormationCfg& formation);
    void select(const FormationCfg& formation);

    FormationSelectArgs _args;
    // The pending id: `active()` sets it from `_args.type`, and `_args.type` itself stays
    // unchanged to mark the formation in use.
    int _selected = 0;
    Ref<List> _formations = find<List>("pgv_formations");
};
