/*
 * Drives the skill editor through its text boxes and buttons, from loading a template to
 * previewing and saving it. One test bypasses the buttons and passes the stored displays through
 * SkillEditorForm, and the last checks the attack that SkillPreview builds. Most others start with
 * openEditor, which leaves the editor open over the battle scene.
 */
#include "base/Text.h"
#include "core/Config.h"
#include "package/battle/BattleController.h"
#include "package/battle/editor/SkillEditorView.h"
#include "package/battle/editor/SkillPreview.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "platform/device/FileUtils.h"
#include "support/Scenario.h"
#include "support/ScratchFolder.h"

namespace {

// Both ids have to be typed before the tap on create, which reads them and refuses an empty one.
void openEditor(TestGame& game, std::string_view id, std::string_view templateId) {
    BattleController::get().openSkillEditor();
    game.type("wt_item_id.hedit_value", id);
    game.type("wt_item_temp.hedit_value", templateId);
    game.tap("btn_create");
    game.advance(4);
}

/// Without an id, so that the sweep's tap on "Save" writes nothing.
void showTab(TestGame& game, std::string_view tab) {
    openEditor(game, "10132", "1");
    // Cleared after creating, because creating needs an id.
    game.type("wt_item_id.hedit_value", "");
    game.tap(tab);
}

}  // namespace

SCENARIO(SkillEditorView) {
    showTab(game, "simg_base");
}
SCENARIO(SkillEditorView, .variant = "effects") {
    showTab(game, "simg_effects");
}
SCENARIO(SkillEditorView, .variant = "actions") {
    showTab(game, "simg_action");
}

TEST(SkillEditor, EveryDisplayComesBackFromTheBoxesUnchanged) {
    TestGame game;
    BattleController::get().openSkillEditor();
    const Ref<Widget> root = Game().UI.getOpenUI(UI::SkillEditorView)->getRoot();
    SkillEditorForm form(root);
    int checked = 0;
    // The default display is located first to find the folder that holds the others.
    const auto first =
        FileUtils::get().resolve(fmt::format("{}/{}", SkillDisplays::kFolder, SkillDisplays::getFileName(1)));
    for (const auto& file : std::filesystem::directory_iterator(first->parent_path())) {
        const auto id = parseInt(replaceAll(file.path().stem().string(), "skill_display_", ""));
        if (!id) continue;
        SkillDisplay display = *SkillDisplays::get().load(*id);
        form.refreshDataToView(display);
        const SkillDisplay captured = form.refreshViewToData();
        // The form had no id typed into it, so its result carries 0 and the original has to match.
        display.id = 0;
        // The form yields a second mask even where the display has none; copying it over keeps
        // that difference out of the comparison.
        if (!display.mask2) display.mask2 = captured.mask2;
        EXPECT_EQ(writeSkillDisplay(captured), writeSkillDisplay(display)) << *id;
        ++checked;
    }
    // Guards against a sweep that finds no files and would pass without comparing anything.
    EXPECT_GT(checked, 100);
}

TEST(SkillEditor, ATemplateIsEditedPreviewedAndSavedUnderTheNewId) {
    // Declared before the game, so it is destroyed after it and the folder outlives whatever the
    // game still does.
    const ScratchFolder folder;
    TestGame game;
    Config::get().SKILL_EDITOR_PATH = folder.path().string();
    openEditor(game, "777", "1");
    // Not a number, so the saved speed is expected to be 0.
    game.type("wt_item_move_speed.hedit_value", "fast");
    game.tap("simg_action");
    game.tap("btn_add_action");
    game.tap("btn_del");
    game.type("wt_item_name.hedit_value", "action2");
    game.type("wt_item_hited_time.hedit_value", "0.2,0.5");
    game.tap("simg_hero");
    game.type("wt_item_target_pos.hedit_value", "3");

    game.tap("wt_commands.btn_play");
    const auto target = BattleController::get().getIsShowBattleData()->getHeroVo(8);
    EXPECT_EQ(target->getHp(), 100) << "the hit waits for its moment";
    game.advance(3);
    // The preview's hit raises hp from 100 to 10000, so the change shows that the hit has landed.
    EXPECT_EQ(target->getHp(), 10000);

    game.tap("btn_output");
    const Json file = Json::parse(*readFile(folder / "skill_display_777.json"));
    const SkillDisplay saved = readSkillDisplay(file, "saved", true);
    EXPECT_EQ(saved.id, 777);
    EXPECT_EQ(saved.moveSpeed, 0);
    // The added action was deleted again, so a single key is left, made of the new name and place
    // 1.
    EXPECT_EQ(file["ATTACK_ACTION_HITED_TIME"].dump(), R"({"action2,1":"0.2,0.5"})");

    game.tap("btn_close");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    BattleController::get().closeBattleScene();
    game.advance(5);
    EXPECT_FALSE(BattleController::get().getModel().getDebugMode());
    // Leaving the preview must end debug mode, and a previewed fight must not claim an award.
    EXPECT_TRUE(game.sent<CS_BATTLE_AWARD>().empty());
}

TEST(SkillEditor, WhatCannotBeLoadedOrWrittenIsSaid) {
    for (const auto& [id, templateId, message] :
         {std::tuple{"", "1", "id不能为空"}, {"777", "", "模板id不能为空"}, {"777", "778", "模板不存在"}}) {
        TestGame game;
        openEditor(game, id, templateId);
        EXPECT_TRUE(game.shows(message)) << message;
        EXPECT_TRUE(game.isOpen(UI::BattleScene));
    }
    TestGame game;
    openEditor(game, "1", "1");
    // Here no folder was set for saving, and the failure to write must be reported.
    game.expectError("can't open file:");
    game.tap("btn_output");
}

TEST(SkillEditor, ThePreviewHitsEachTargetOncePerHitTime) {
    TestGame game;
    SkillDisplay display{.actions = {{.hitTimes = {0.2, 0.5}}, {.hitTimes = {0.8}}}};
    std::map<int, int> hits;
    for (const BattleHit& hit : SkillPreview::makeAttack(display, {.attackerId = 7, .targetCount = 9}).list)
        ++hits[hit.id];
    // Nine targets are asked for but five are hit, three times each: two hit times in the first
    // action plus one in the second.
    EXPECT_EQ(hits, (std::map<int, int>{{1, 3}, {2, 3}, {3, 3}, {4, 3}, {5, 3}}));
    display.posType = ATTACK_POS_TYPE::Target;
    // With this position type a single target remains, so four requested targets still give 1 * 3
    // hits.
    EXPECT_EQ(SkillPreview::makeAttack(display, {.targetCount = 4}).list.size(), 3u);
}
