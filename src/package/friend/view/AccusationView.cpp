/*
 * Lets the player tick reasons against another player and sends them as one web request. Opening
 * stores the target and clears the ticks, each tap flips one tick and decides anew whether the
 * report button works, and reporting reads the ticks back. The tick widgets are the only record of
 * the choice.
 */
#include "package/friend/view/AccusationView.h"

#include "core/mvc/ViewKit.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"

namespace {

constexpr TextId kWhom{11147}, kReported{11154}, kReportedBefore{11153}, kFailed{25525};
constexpr TextId kReasons[]{TextId{11148}, TextId{11149}, TextId{11150}, TextId{11151}, TextId{11152}};
constexpr auto kTick = "img_selectedFlag";

// A free function that touches no view, since report() closes the dialog right after sending.
void onAnswer(const WebAnswer& answer) {
    TipsController& tips = TipsController::get();
    if (answer.status == kSuccess) return tips.showTips(kReported);
    if (answer.errorcode == "400") return tips.showTips(kReportedBefore);
    tips.showTips(answer.message.empty() ? lang(kFailed) : answer.message);
}

}  // namespace

void AccusationView::bindAllEvents() {
    // Reason i takes its caption from kReasons[i], so the layout may hold at most five numbered
    // items.
    for (std::size_t i = 0; i < _reasons.size(); ++i) {
        const auto& reason = _reasons[i];
        reason->find<Label>("lab_reason")->setText(lang(kReasons[i]));
        onClick(reason, [this, reason] { toggle(reason); });
    }
    onClick("btn_accusation", &AccusationView::report);
    onClick("btn_cancel", &AccusationView::close);
}

void AccusationView::active(const AccusationArgs& args) {
    _targetPlayerId = args.targetPlayerId;
    find<RichLabel>("rlab_content")->setText(lang(kWhom, escapeRichText(args.name)));
    for (const auto& reason : _reasons) reason->find(kTick)->setVisible(false);
    // No reason is ticked yet; toggle() enables the button with the first one.
    setWidgetEnabled(find("btn_accusation"), false);
}

void AccusationView::toggle(const Ref<Widget>& reason) {
    const auto tick = reason->find(kTick);
    tick->setVisible(!tick->isVisible());
    setWidgetEnabled(find("btn_accusation"),
                     std::ranges::any_of(_reasons, [](const auto& each) { return each->find(kTick)->isVisible(); }));
}

void AccusationView::report() {
    std::string types;
    // Reasons count from 1 and each ends in a semicolon: ticks on the first and third give "1;3;".
    for (std::size_t i = 0; i < _reasons.size(); ++i)
        if (_reasons[i]->find(kTick)->isVisible()) types += fmt::format("{};", i + 1);
    WebUtil::requestAccusation(_targetPlayerId.value, types, detached(onAnswer));
    close();
}
