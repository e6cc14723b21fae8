/*
 * Registers the skill editor among the battle controller's screens; it must outlast battles
 * because it closes and starts them itself.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/editor/SkillEditorView.h"

void registerSkillEditorFeature(ModuleDefine& modules) {
    modules.screensOf<BattleController>().addScreen(UI::SkillEditorView,
                                                    {.style = UIStyle::NONE, .survivesBattle = true});
}
