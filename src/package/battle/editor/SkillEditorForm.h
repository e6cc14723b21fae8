#pragma once

#include "package/battle/model/SkillDisplay.h"
#include "platform/qx/Fwd.h"

/// The editor's text boxes, which hold a skill display field by field as its file does.
class SkillEditorForm {
public:
    explicit SkillEditorForm(const Ref<Widget>& root);

    /// The id box keeps its text, and so do those of a second mask that the display lacks.
    void refreshDataToView(const SkillDisplay& display);
    SkillDisplay refreshViewToData() const;

    /// Both give the new row.
    Ref<Widget> addEffect();
    /// It repeats the last row while that one has not been given a name.
    Ref<Widget> addAction();
    std::vector<Ref<Widget>> getEffectRows() const;
    std::vector<Ref<Widget>> getActionRows() const;
    void removeRow(const Ref<Widget>& row);

    /// The box of the captioned item of that name.
    static Ref<EditBox> findBox(const Widget& parent, std::string_view name);

private:
    Ref<Widget> _root;
    Ref<ListBox> _effects, _actions;
};
