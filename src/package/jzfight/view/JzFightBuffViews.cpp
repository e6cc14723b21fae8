/*
 * Lets the player put together his buffs for a floor, and shows the chosen ones in a list of their
 * own. The selection works on a private copy: a tab fills the list of kinds, a checkbox changes
 * the copy, and the rows and totals are then redrawn from it. Only the confirm button hands the
 * copy to the model and the server, so closing the screen otherwise discards the changes.
 */
#include "package/jzfight/view/JzFightBuffViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightParts.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kLeft{608937}, kNoRoom{608940}, kNoneChosen{608995};

JzFightModel& model() {
    return JzFightController::get().getModel();
}

void showTexts(const Widget& row, const std::vector<std::string>& texts) {
    // Labels without a text are emptied and hidden, since rows are reused; texts beyond the last
    // label are not shown.
    for (int line = 0; const Ref<Label>& label : row.findNumbered<Label>("rlab_des")) {
        const std::string* text = tryAt(texts, line++);
        label->setText(text ? *text : "");
        label->setVisible(text && !text->empty());
    }
    row.find("wt_texts")->restack();
}

}  // namespace

void JzFightBuffSelectView::bindAllEvents() {
    onClick("btn_define", [this] {
        // The model takes the choice at once, without waiting for the server's answer.
        model().setSelectBuffList(_floor, _choice.getIds());
        JzFightController::get().reqJourneyChooseBuff(_floor, _choice.getIds());
        close();
    });
}

void JzFightBuffSelectView::active(const JzFightBuffSelectArgs& args) {
    _floor = args.nowFloor;
    // Set before the tabs are shown, because choosing a tab fills rows that read the choice. The
    // list is copied from the model.
    _choice = {model().getSelectBuffList(_floor), args.maxBuffNum};
    // Tabs count from 0, buff types from 1.
    _tabs->show({.onChosen = whileAlive([this](int index) { showType(index + 1); })});
    showChoice();
}

void JzFightBuffSelectView::showType(int type) {
    // Stored first: fillKind reads it, also when the rows are refreshed later.
    _type = type;
    _kinds->setItems(
        mapped(JzFightModel::getTypeBuffList(_floor, type, true), [](const auto& buff) { return buff->sub_type; }),
        [this](Widget& row, int subType) { fillKind(row, subType); }, ScrollPosition::Reset);
}

void JzFightBuffSelectView::fillKind(Widget& row, int subType) {
    const JzFightModel::Buffs levels = JzFightModel::getSubTypeBuffList(_floor, _type, subType);
    // Never empty here: the kind came from a one-star buff of this same floor and type. Sorted by
    // stars, that buff is the first.
    const ConfigRow<JourneyBuffCfg>& first = levels.front();
    row.find("img_icon")->setPicture(getJourneyBuffPicture(first->type));
    row.find<Label>("lab_name")->setText(lang(first->sub_type_name));

    // The general description of the kind stands until a chosen level replaces it with its own
    // texts.
    std::vector<std::string> texts{lang(first->sub_type_des)};
    for (int place = 0; const Ref<Checkbox>& box : row.findNumbered<Checkbox>("wt_checkbox")) {
        const auto* buff = tryAt(levels, place++);
        const bool isChosen = buff && contains(_choice.getIds(), buff->key());
        box->setVisible(buff != nullptr);
        box->setChecked(isChosen);
        // A box with no level is hidden already and must not reach the lines that read the buff.
        if (!buff) continue;
        if (isChosen) texts = getJourneyBuffTexts(**buff);
        box->find<StarBar>("sb_star")->setValue((*buff)->star);
        // The handler keeps the id by value and refers to the box itself, so that it reads the
        // mark as it is after the tap.
        onClick(box, [this, id = buff->key(), &box = *box] { toggle(id, box.isChecked()); });
    }
    showTexts(row, texts);
}

/// The box has already changed with the tap.
void JzFightBuffSelectView::toggle(int buffId, bool isChosen) {
    // With a limit of 3 and three types taken, a fourth type is refused, while another level of a
    // taken type replaces the old one.
    if (!isChosen)
        _choice.unchoose(buffId);
    else if (!_choice.choose(buffId))
        TipsController::get().showTips(kNoRoom);
    // Needed in each case: it unchecks a box whose buff was refused, and the box of a level that
    // was replaced.
    _kinds->refreshItems();
    showChoice();
}

void JzFightBuffSelectView::showChoice() {
    for (int type = 1; type <= JourneyBuffCfg::kTypes; ++type)
        _tabs->getTab(type - 1)->find("img_select")->setVisible(_choice.findOfType(type) != 0);
    find<Label>("rlab_leftNum")->setText(lang(kLeft, _choice.countLeft()));
    find<Label>("lab_nowStar")->setText(worded("x{}", JzFightModel::countStars(_choice.getIds())));
}

void JzFightSelectBuffTipsView::active(const JzFightBuffTipsArgs& args) {
    const auto fill = [](Widget& row, int buffId) {
        showJourneyBuff(row, buffId);
        const auto buff = ConfigManager::getJZFightBuffCfg(buffId);
        // A buff without a row gets an empty list, which clears any texts left in the row.
        showTexts(row, buff ? getJourneyBuffTexts(*buff) : std::vector<std::string>());
    };
    setItemsOrNotice(*find<List>("pgv_buffs"), args.buffList, fill, kNoneChosen);
}
