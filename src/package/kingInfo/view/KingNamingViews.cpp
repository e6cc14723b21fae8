/*
 * Handles the first naming, with a choice of sex, and later renaming at a price. Both screens read
 * the name through takeEnteredText, which gives nothing for a name it refuses, and send it by
 * GlobalController. The answers come back as global events: INIT_NAME closes the first screen or
 * shows a tip, and RENAME_PRICE redraws the price on the second.
 */
#include "package/kingInfo/view/KingNamingViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/EnteredText.h"
#include "package/global/GameDefine.h"
#include "package/global/GlobalController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kNameEmpty{25502}, kNameForbidden{25503}, kRenameForbidden{58160}, kPrice{37017};
constexpr int kSexWoman = 2;

// The server's answers to the first naming.
constexpr int kNamed = 0, kAlreadyNamed = 8;
// Indexed by the server's answer: 3 gives text 25504, and 1 and 5 share 25507. Entry 0 is empty
// because that answer means success; 8 lies past the end and is handled before the lookup.
constexpr std::array kRefusals{TextId{},      TextId{25507}, kNameForbidden, TextId{25504},
                               TextId{25505}, TextId{25507}, TextId{25506},  TextId{45005}};

}  // namespace

void KingSetNameView::bindAllEvents() {
    onClick("btn_boy", [this] { chooseSex(SEX_MAN); });
    onClick("btn_girl", [this] { chooseSex(kSexWoman); });
    onClick("btn_random", [] { GlobalController::get().reqFirstChangeName(); });
    onClick("btn_save", &KingSetNameView::save);
}

void KingSetNameView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FIRST_CHABGE_NAME,
                          [this](const std::string& name) { find<EditBox>("lab_name")->setText(name); });
    addGlobalEventHandler(Event::INIT_NAME, &KingSetNameView::onResult);
}

void KingSetNameView::active() {
    // Without this reset, opening the screen again with SEX_MAN still chosen would make chooseSex
    // return early, and no name would be requested.
    _sex = 0;
    chooseSex(SEX_MAN);
}

void KingSetNameView::hideUI() {
    // Taken before the base class hides the screen, so the next guide is looked for only when a
    // shown screen goes away.
    const bool wasShown = isShow();
    BaseView::hideUI();
    if (wasShown) guard([] { GuideController::get().checkNextGuide(); });
}

void KingSetNameView::chooseSex(int sex) {
    // exchange stores the new sex and gives back the old one, so a second tap on the same button
    // ends here. A real change asks for a new name, just as btn_random does.
    if (std::exchange(_sex, sex) == sex) return;
    find("btn_boy.img_select")->setVisible(sex == SEX_MAN);
    find("btn_girl.img_select")->setVisible(sex != SEX_MAN);
    GlobalController::get().reqFirstChangeName();
}

void KingSetNameView::save() {
    const auto name = takeEnteredText(*find<EditBox>("lab_name"), kNameEmpty, kNameForbidden);
    if (!name) return;
    // The guide moves on only once a name has been accepted locally; an empty or forbidden one has
    // already returned.
    GuideController::get().updateStepIndex();
    GlobalController::get().reqSetName(_sex, *name, find<EditBox>("hedit_code")->getText());
}

void KingSetNameView::onResult(int result) {
    // An answer that the player is already named also ends the screen, since there is nothing left
    // to choose. A refusal leaves it open for another try.
    if (result == kNamed || result == kAlreadyNamed) return close();
    if (const TextId refusal = atOr(kRefusals, result)) TipsController::get().showTips(refusal);
}

void KingRenameView::bindAllEvents() {
    onClick("btn_cancel", &KingRenameView::close);
    onClick("btn_ok", [this] {
        if (const auto name = takeEnteredText(*find<EditBox>("hedit_name"), kNameEmpty, kRenameForbidden))
            GlobalController::get().reqChangeName(*name);
    });
}

void KingRenameView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RENAME_PRICE, &KingRenameView::showPrice);
}

void KingRenameView::active() {
    // Shows the price already held, if there is one, while the request below fetches the current
    // one.
    showPrice();
    GlobalController::get().reqChangeNamePrice();
}

void KingRenameView::showPrice() {
    const Amount price = KingData::get().renamePrice;
    // A price of 0 is not shown, and the label keeps the text it has.
    if (price == 0) return;
    find<RichLabel>("lab_tips")
        ->setText(fmt::format("{}<image valign=center width = 39 height = 39 color = '#ffffff' src={}></image>",
                              worded("{}:{}", lang(kPrice), price), GameDefine::getMoneyTypeIcon(MoneyType::Diamond)));
}
