/*
 * Fills the contest's greeting and its reminder, which share one kind of panel. Pictures come from
 * getSkin(), so the derived screens reuse this code with their own skin. The greeting depends on
 * the player's camp, while the reminder hides the camp texts and leads to the contest.
 */
#include "package/beautybattle/view/BeautyBattlePopups.h"

#include "core/mvc/ViewKit.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/CommonTexts.h"

namespace {

constexpr TextId kYourCamp{614621}, kWelcome{614622}, kToTheContest{614661}, kEnter{614662};

}  // namespace

void ActivityBeautyBattleGreetView::bindAllEvents() {
    onClick("btn_enter", &ActivityBeautyBattleGreetView::close);
}

void ActivityBeautyBattleGreetView::active(int camp) {
    // Camp 1 gets the first picture; any other value counts as the second camp, here and for the
    // name below.
    find("img_picture")->setPicture(getSkin().panel(fmt::format("greet_bg_{}", camp == 1 ? 1 : 2)));
    find<Label>("lab_text")->setText(lang(kWelcome));
    find<Button>("btn_enter")->setText(lang(kEnter));
    const TextId campName = camp == 1 ? ContestTexts::kFirstCamp : ContestTexts::kSecondCamp;
    find<RichLabel>("rlab_camp")->setText(lang(CommonText::kAlignCenter, lang(kYourCamp, lang(campName))));
    // Comes last, so that the panel is laid out with its final texts.
    find("wt_panel")->restack(Fit::Self);
}

void ActivityBeautyBattlePromptView::bindAllEvents() {
    onClick("btn_enter", [this] {
        contest().openBeautyBattleView();
        close();
    });
}

void ActivityBeautyBattlePromptView::setUp() {
    find("img_picture")->setPicture(getSkin().panel("greet_bg"));
    find<Button>("btn_enter")->setText(lang(kToTheContest));
    for (const auto part : {"lab_text", "rlab_camp"}) find(part)->setVisible(false);
    find("wt_panel")->restack(Fit::Self);
}

// An open contest screen of this skin is told to update its stage once the reminder is gone;
// otherwise no event is sent.
void ActivityBeautyBattlePromptLSHYView::deactive() {
    if (Game().UI.getIsOpenUI(UI::ActivityBeautyBattleLSHYView)) fireGlobalEvent(Event::EventBeautyBattleUpdateStage);
}
