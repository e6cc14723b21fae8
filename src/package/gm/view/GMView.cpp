/*
 * Shows the model's modules as tabs above their commands, and sends whatever text the input holds.
 * A tap on a tab refills the command list, while a tap on a row only fills the input, so the text
 * can be edited before it is sent.
 */
#include "package/gm/view/GMView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/gm/GMController.h"
#include "package/gm/model/GMModel.h"

void GMView::bindAllEvents() {
    onClick("btn_send", [this] { GMController::get().reqGMCommand(_input->getText()); });
    onClick("btn_skill", [this] {
        BattleController::get().openSkillEditor();
        close();
    });
}

void GMView::active() {
    const GMModel& model = GMController::get().getModel();
    const auto fillTab = [this](Widget& tab, const std::string& module) {
        tab.find<Label>("lab_txt")->setText(module);
        // Asks the model at the tap, so a list received since then is used.
        onClick(tab, [this, module] { showCommands(GMController::get().getModel().getCodeList(module)); });
    };
    find<List>("lv_tab")->setItems(model.getModuleList(), fillTab, ScrollPosition::Reset);
    showCommands(model.getGmList());
}

void GMView::showCommands(std::vector<GMCommand> commands) {
    const auto fill = [this](Widget& row, const GMCommand& command) {
        row.find<Label>("lab_gmName")->setText(command.desc);
        onClick(row, [this, example = command.eg] { _input->setText(example); });
    };
    find<List>("pgv_gmList")->setItems(std::move(commands), fill, ScrollPosition::Reset);
}
