/*
 * Connects the form's boxes with a preview battle and with the file on disk. Loading fills the
 * boxes; playing a skill and writing it out each read them afresh, so edits need no step in
 * between. The preview is a single battle record kept in _battleDataVo, and the play buttons do
 * nothing unless that very record is on the scene. Row buttons are bound again after each load or
 * addition, because rows come and go.
 */
#include "package/battle/editor/SkillEditorView.h"

#include "base/Log.h"
#include "core/Config.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/editor/SkillPreview.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/view/BattleScene.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/tips/TipsController.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/StatePicture.h"

namespace {

struct Tab {
    std::string_view picture, panel;
};
// The place in this array is the tab's number, which chooseTab compares; 0 is the tab that active
// opens.
constexpr std::array kTabs{Tab{"simg_base", "sc_base"},      Tab{"simg_hero", "sc_hero"},
                           Tab{"simg_effects", "sc_effect"}, Tab{"simg_action", "sc_action"},
                           Tab{"simg_others", "sc_others"},  Tab{"simg_others2", "sc_others2"}};

constexpr std::string_view kAttackerBox = "wt_item_left_attack_pos", kTargetBox = "wt_item_target_pos";

}  // namespace

void SkillEditorView::bindAllEvents() {
    for (int tab = 0; tab < std::ssize(kTabs); ++tab) onClick(kTabs[tab].picture, [this, tab] { chooseTab(tab); });
    // The order matters: loading fills the model boxes that the new preview reads. If loading
    // stops with a tip, the preview is still rebuilt from the boxes as they are.
    onClick("btn_create", [this] {
        loadDisplay();
        rebuildPreview();
    });
    onClick("btn_model_ok", &SkillEditorView::rebuildPreview);
    onClick("btn_add_effect", [this] {
        _form.addEffect()->scrollIntoView();
        bindRows();
    });
    onClick("btn_add_action", [this] {
        _form.addAction()->scrollIntoView();
        bindRows();
    });
    onClick("wt_commands.btn_play", &SkillEditorView::playSkill);
    onClick("btn_output", &SkillEditorView::output);
}

void SkillEditorView::bindRows() {
    for (const Ref<Widget>& row : addRange(_form.getEffectRows(), _form.getActionRows())) {
        // The handlers take a plain reference and so do not own the row; refOf makes a Ref again
        // for the form.
        onClick(row->find("btn_del"), [this, &row = *row] { _form.removeRow(refOf(row)); });
        // A kind of row may come without a play button, hence the optional search.
        onClick(row->findOptional("btn_play"), [this, &row = *row] { playAction(row); });
    }
}

void SkillEditorView::active() {
    chooseTab(0);
    showPreview();
}

void SkillEditorView::chooseTab(int tab) {
    for (int index = 0; index < std::ssize(kTabs); ++index) {
        find<StatePicture>(kTabs[index].picture)->setState(index == tab ? 0 : 1);
        find(kTabs[index].panel)->setVisible(index == tab);
    }
}

// Empty if the box holds no whole number; the callers answer that with a tip, a default or by
// doing nothing.
std::optional<int> SkillEditorView::numberIn(std::string_view box) const {
    return parseInt(SkillEditorForm::findBox(*getRoot(), box)->getText());
}

void SkillEditorView::loadDisplay() {
    TipsController& tips = TipsController::get();
    const std::optional<int> id = numberIn("wt_item_id"), templateId = numberIn("wt_item_temp");
    if (!id) return tips.openCustomTipsMessageView("id不能为空");
    if (!templateId) return tips.openCustomTipsMessageView("模板id不能为空");
    // A display that exists under the id wins over the template. If 500 is new and the template is
    // 20, display 20 is shown while the id box keeps 500, the id under which output writes it.
    const int source = SkillDisplays::exists(*id) ? *id : *templateId;
    if (!SkillDisplays::exists(source)) return tips.openCustomTipsMessageView("模板不存在");

    _form.refreshDataToView(*SkillDisplays::get().load(source));
    // The form's tables do not cover these two boxes. Unit 1 attacks, and target 0 has the targets
    // drawn.
    SkillEditorForm::findBox(*getRoot(), kAttackerBox)->setText("1");
    SkillEditorForm::findBox(*getRoot(), kTargetBox)->setText("0");
    bindRows();
}

// Closes the scene now but opens the new one a frame later. By then the view may be gone or
// inactive, which whileAlive and isActive guard against.
void SkillEditorView::rebuildPreview() {
    BattleController::get().closeBattleScene();
    TimerManager::get().delayToNextFrame(whileAlive([this] {
        if (isActive()) showPreview();
    }));
}

void SkillEditorView::showPreview() {
    BattleController& controller = BattleController::get();
    controller.closeBattleScene();
    _battleDataVo = SkillPreview::makeBattle(numberIn("wt_item_left_model").value_or(0),
                                             numberIn("wt_item_right_model").value_or(0));
    controller.playPreview(_battleDataVo);
}

// Compares the record and not merely whether a battle is shown, so another battle on the scene is
// left alone. playAction needs this check before it uses the open scene.
bool SkillEditorView::isPreviewShown() const {
    return _battleDataVo && BattleController::get().getIsShowBattleData() == _battleDataVo;
}

void SkillEditorView::playAction(const Widget& row) {
    if (!isPreviewShown()) return;
    if (const auto figure = Game().UI.getOpenUI(UI::BattleScene)->getSoById(numberIn(kAttackerBox).value_or(0)))
        figure->playAction(SkillEditorForm::findBox(row, "wt_item_name")->getText());
}

void SkillEditorView::playSkill() {
    if (!isPreviewShown()) return;
    const auto display = make<const SkillDisplay>(_form.refreshViewToData());
    const auto attack = make<AttackVo>(_battleDataVo);
    attack->parseServerData(
        SkillPreview::makeAttack(*display, {.attackerId = numberIn(kAttackerBox).value_or(0),
                                            .targetCount = numberIn("wt_item_attack_num").value_or(1),
                                            .fixedTarget = numberIn(kTargetBox).value_or(0)}));
    attack->initSkillAction(display->id, true);
    // The id alone cannot carry unsaved edits, so the display built from the boxes is handed over
    // itself.
    attack->setDisplay(display);
    BattleController::get().playEditorAttack(attack);
}

void SkillEditorView::output() {
    const std::optional<int> id = numberIn("wt_item_id");
    if (!id) return;
    const auto path = std::filesystem::path(Config::get().SKILL_EDITOR_PATH) / SkillDisplays::getFileName(*id);
    // The folder is tested before the write, since an empty one would make the path relative to
    // the working directory.
    if (Config::get().SKILL_EDITOR_PATH.empty() || !writeFile(path, writeSkillDisplay(_form.refreshViewToData())))
        logError("can't open file:{}", path.string());
}
