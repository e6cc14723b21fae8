/*
 * Checks a title and a content, sends them with the chosen kind and reports the outcome as a tip.
 * The form closes only after a successful send, so a failure leaves the player's words in place.
 */
#include "package/setting/view/BugfeedbackView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/EnteredText.h"
#include "package/sdk/Sdk.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kIntroduction{24007};
constexpr TextId kTitleNeeded{53224}, kContentNeeded{53225}, kSent{53226}, kNotSent{53227};

}  // namespace

void BugfeedbackView::bindAllEvents() {
    onClick("btn_ok", &BugfeedbackView::send);
}

void BugfeedbackView::setUp() {
    find<RichLabel>("rlab1")->setText(lang(CommonText::kAlignLeft, lang(kIntroduction)));
}

void BugfeedbackView::active() {
    openUIEffectAction(find("wt_form"), MIN_TO_MAX);
    _kinds->show({});
}

// The chosen tab counts from 0 and the kinds from 1: tab 1 goes out as type 2, and with no tab
// chosen type 1 is sent.
void BugfeedbackView::send() {
    const auto take = [this](std::string_view input, TextId whenEmpty) {
        return takeEnteredWords(*find<EditBox>(input), whenEmpty, CommonText::kForbiddenWords);
    };
    const auto title = take("title_input", kTitleNeeded);
    // The content is looked at only once the title has passed. A missing title leaves this empty
    // as well, so the single check below covers both fields.
    const auto content = title ? take("concent_box", kContentNeeded) : std::nullopt;
    if (!content) return;
    const auto onSent = [this] {
        TipsController::get().showTips(kSent);
        if (!isDestroyed()) close();
    };
    const auto onFail = [] { TipsController::get().showTips(kNotSent); };
    // The desktop build sends nothing, so there no answer will ever tell the player.
    if (Sdk::isWin32()) return onFail();
    // The tabs are those of the kinds 1, a bug, and 2, a suggestion.
    WebUtil::uploadUserQuestion({.type = _kinds->getChosen().value_or(0) + 1, .title = *title, .content = *content},
                                {bind(onSent), detached(onFail)});
}
