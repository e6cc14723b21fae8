/*
 * Lets the player mark awards from a list and send the marked ones once. The login packet fills
 * _info and draws the page through redraw and showChoice; taps then change only _picked, and
 * confirm sends it after a question. A successful answer is written into _info here and drawn by
 * the same showChoice. The flag in _info, read through hasChosen, decides whether taps count,
 * whether the button works and where the ticks come from.
 */
#include "package/activity/collection/view/ActivityWenjiStrangeTreasuresView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/common/LongPress.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseSome{613001}, kConfirm{613002}, kChosen{613003}, kHint{613004}, kAskToChoose{613005};
constexpr TextId kTooMany{613006}, kTooFew{613007}, kRecorded{613008}, kOver{48135};
/// The activity with a look of its own.
constexpr int kFestiveActivity = 648;
constexpr int kUsualChoice = 3;
constexpr double kIconScale = 0.9;

}  // namespace

HallLook ActivityWenjiStrangeTreasuresView::getLook() const {
    const bool isFestive = getActivityId() == kFestiveActivity;
    return {
        .background = PathUtil::getPngPath(isFestive ? "txt_cn_activity_top_bg648" : "activityWenjiStrangeTreasures"),
        .hasBanner = false};
}

TimeLeftLine ActivityWenjiStrangeTreasuresView::getTimeLeftLine() const {
    return {.ended = kOver, .color = "#67de45"};
}

void ActivityWenjiStrangeTreasuresView::bindAllEvents() {
    bindHelp("btn_help");
    onClick("btn_confirm", &ActivityWenjiStrangeTreasuresView::confirm);
}

void ActivityWenjiStrangeTreasuresView::addAllGlobalEventHandler() {
    // Both events end in showChoice: the first replaces _info, the second only changes it.
    hear(Event::EventWenjiStrangeTreasuresLoginInfo, &ActivityWenjiStrangeTreasuresView::redraw);
    hear(Event::EventWenjiStrangeTreasuresSelectLoginAward, &ActivityWenjiStrangeTreasuresView::onAnswer);
}

void ActivityWenjiStrangeTreasuresView::setUp() {
    find<Label>("lab_hint")->setText(lang(kHint));
    // Stays hidden until the first login packet, because showChoice is what gives it a text and a
    // state, and both depend on that packet.
    find("btn_confirm")->setVisible(false);
}

void ActivityWenjiStrangeTreasuresView::active() {
    // Only the festive activity restyles its time label, and only while time is left; otherwise
    // the label keeps the look it already has.
    if (getActivityId() != kFestiveActivity || getTimeLeft() <= 0) return;
    const auto timeLeft = find<Label>("rlab_endTime");
    timeLeft->setOutline(ColorUtil::BLACK);
    timeLeft->setPicture("");
}

void ActivityWenjiStrangeTreasuresView::redraw(const SC_WENJI_LOGIN_INFO& info) {
    _info = info;
    // Must come before showChoice: the title and the limits in pick and confirm read this number,
    // and a 0 left here would refuse the very first tap.
    if (_info.selectNum == 0) _info.selectNum = kUsualChoice;
    // Picks not yet sent are dropped with each new packet, so they cannot name awards of an older
    // list. Once the choice is made they are left alone.
    if (!hasChosen()) _picked.clear();
    showChoice();
}

// Draws from _info and _picked alone, so it can be called again after either changes. The button
// becomes visible here and is disabled, with another text, once the choice is made.
void ActivityWenjiStrangeTreasuresView::showChoice() {
    _awards->setItems(_info.awardList, [this](Widget& row, const WenjiLoginAward& award) { fill(row, award); });
    find<Label>("lab_count")->setText(lang(kChooseSome, _info.selectNum));
    const auto button = find<Button>("btn_confirm");
    button->setVisible(true);
    button->find<Label>("lab_btnName")->setText(lang(hasChosen() ? kChosen : kConfirm));
    setWidgetEnabled(button, !hasChosen());
}

void ActivityWenjiStrangeTreasuresView::fill(Widget& row, const WenjiLoginAward& award) {
    const Ref<Widget> icon = row.find("wt_icon");
    PropItem::createItem(icon, {award.tid, award.num}, {.isShowTips = false, .scale = kIconScale});
    // Before the choice the ticks follow the local picks; afterwards only the award's own state
    // counts.
    row.find("img_tick")->setVisible(award.state == 1 || (!hasChosen() && contains(_picked, award.id)));
    // The ids are copied into the handlers, which run long after the award reference of this call.
    // The tap touches the view and is tied to its life; the long press needs only the tid.
    bindPress(icon, {.onTap = whileAlive([this, id = award.id] { pick(id); }),
                     .onLongPress = detached([tid = award.tid] { TipsController::get().openItemTips(tid); })});
}

void ActivityWenjiStrangeTreasuresView::pick(int awardId) {
    if (hasChosen()) return;
    // A tap on a picked award takes it out again, even when the limit is reached. With a limit of
    // 3 and picks 4, 7, 9, tapping 7 leaves 4, 9, while tapping 5 shows the tip and changes
    // nothing.
    if (std::erase(_picked, awardId) == 0) {
        if (std::ssize(_picked) >= _info.selectNum) return TipsController::get().showTips(kTooMany, _info.selectNum);
        _picked.push_back(awardId);
    }
    // Only the ticks depend on the picks, so the rows are enough; the title and the button stay as
    // they are.
    _awards->refreshItems();
}

void ActivityWenjiStrangeTreasuresView::confirm() {
    // Since pick stops at the limit, passing this line means exactly selectNum picks.
    if (std::ssize(_picked) < _info.selectNum) return TipsController::get().showTips(kTooFew, _info.selectNum);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToChoose),
        whileAlive([this] { ActivityCollectionController::get().reqWenjiSelectLoginAward(getActivityId(), _picked); }));
}

void ActivityWenjiStrangeTreasuresView::onAnswer(const SC_WENJI_SELECT_LOGIN_AWARD& answer) {
    if (answer.result != kSuccess) return;
    // Set before showChoice, which reads it through hasChosen. From then on the ticks depend on
    // the states, so the picked awards get theirs in the loop below.
    _info.flag = 1;
    for (WenjiLoginAward& award : _info.awardList)
        if (contains(_picked, award.id)) award.state = 1;
    showChoice();
    TipsController::get().showTips(kRecorded);
}
