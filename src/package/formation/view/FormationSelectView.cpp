/*
 * Shows the configured formations and hands the chosen id back through the callback in the
 * arguments. `active()` starts the selection at the formation in use, and `select()` moves it and
 * redraws the entries. Nothing is reported until the OK button is clicked.
 */
#include "package/formation/view/FormationSelectView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/formation/FormationTables.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {

bool isLocked(const FormationCfg& formation) {
    // The needed level itself is enough: with `need_lev` 30, level 29 is locked and level 30 is
    // open.
    return KingData::get().getLevel() < formation.need_lev;
}

}  // namespace

void FormationSelectView::bindAllEvents() {
    onClick("btn_ok", [this] {
        // Runs before the view closes, and also when the choice is still the original one.
        _args.callBack(_selected);
        close();
    });
}

void FormationSelectView::active(const FormationSelectArgs& args) {
    _args = args;
    _selected = args.type;
    _formations->setItems(addRange(std::vector<FormationCfg>(), ConfigManager::getFormationCfg().rows()),
                          [this](Widget& entry, const FormationCfg& formation) { fillEntry(entry, formation); });
}

// Runs again for `refreshItems()`, so each mark is set to shown or hidden explicitly; otherwise
// the former selection would stay marked.
void FormationSelectView::fillEntry(Widget& entry, const FormationCfg& formation) {
    entry.find<Label>("lab_name")->setText(formation.name);
    const Ref<Widget> icon = entry.find("img_icon");
    icon->setPicture(PathUtil::getFormationIcon(formation.id));
    setWidgetEnabled(icon, !isLocked(formation));
    entry.find("img_use")->setVisible(formation.id == _args.type);
    entry.find("img_select")->setVisible(formation.id == _selected);
    entry.find("wt_lock")->setVisible(isLocked(formation));
    entry.find<Label>("lab_lock")->setText(lang(CommonText::kLevelNeeded, formation.need_lev));
    // The handler keeps its own copy of the row, because the reference may not outlive the call.
    onClick(refOf(entry), [this, formation] { select(formation); });
}

void FormationSelectView::select(const FormationCfg& formation) {
    if (formation.id == _selected) return;
    // A locked formation only brings up the level toast; the earlier selection stands.
    if (isLocked(formation)) return TipsController::get().showTips(CommonText::kLevelNeeded, formation.need_lev);
    _selected = formation.id;
    _formations->refreshItems();
}
