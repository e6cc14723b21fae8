#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/editor/SkillEditorForm.h"

/// A developer's tool: edits a skill display, plays it on the battle scene, and writes its file into the folder
/// `SKILL_EDITOR_PATH`.
class SkillEditorView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skill_editor.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void bindRows();
    void chooseTab(int tab);
    std::optional<int> numberIn(std::string_view box) const;

    void loadDisplay();
    void showPreview();
    void rebuildPreview();
    bool isPreviewShown() const;
    void playAction(const Widget& row);
    void playSkill();
    void output();

    SkillEditorForm _form{getRoot()};
    Ref<OneBattleDataVo> _battleDataVo;
};
