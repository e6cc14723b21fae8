/*
 * Handles the dialogs that change a guild's settings: the terms of joining, the name, and texts
 * such as the declaration or a mail to the guild. Each checks the input first, then sends a
 * request and closes; refused input leaves the dialog open so that it can be corrected. The terms
 * are the only part that waits for the server before anything can be confirmed.
 */
#include "package/guild/view/GuildSettingViews.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/EnteredText.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/view/GuildTexts.h"
#include "package/tips/TipsController.h"

namespace {

/// In diamonds.
constexpr ParamId<Amount> kRenamingPrice{8};

}  // namespace

std::optional<std::string> takeGuildName(const EditBox& box) {
    constexpr TextId kTooShort{118};
    // White space doesn't count towards the least length, so a name can't be filled up with
    // blanks. The text that passes still goes through the check for forbidden words below.
    if (utf8::length(removeWhiteSpace(box.getText())) < GuildDefine::GUILD_NAME_MIN_STR_LEN) {
        TipsController::get().showTips(kTooShort);
        return std::nullopt;
    }
    return takeEnteredText(box, kTooShort, CommonText::kForbiddenWords);
}

void GuildSettingView::bindAllEvents() {
    onClick("btn_ok", [this] {
        GuildController::get().reqSettingGuildOpenRecruit(_terms->getMode(), _terms->getLevelLimit());
        close();
    });
}

void GuildSettingView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildSettingInfo, &GuildSettingView::onSettings);
}

void GuildSettingView::active() {
    // There is nothing to confirm until the server has told.
    _terms->getRoot()->setVisible(false);
    setWidgetEnabled(find("btn_ok"), false);
    GuildController::get().reqGuildSetting();
}

void GuildSettingView::onSettings(const SC_GUILD_SETTING& settings) {
    // A level limit below the least one allowed is raised to it. The terms are filled in before
    // they become visible.
    _terms->show(settings.openRecruit, std::max(GuildDefine::GUILD_MIN_LVL_LIMIT, settings.lvlLimit));
    _terms->getRoot()->setVisible(true);
    setWidgetEnabled(find("btn_ok"), true);
}

void GuildChangeNameView::bindAllEvents() {
    onClick("btn_ok", &GuildChangeNameView::rename);
}

void GuildChangeNameView::active() {
    _name->setText("");
    find<Label>("lab_cost")
        ->setText(fmt::format("{}/{}", KingData::get().getDiamond(), ConfigManager::getSystemParam(kRenamingPrice)));
    find("wt_cost")->restack();
}

void GuildChangeNameView::rename() {
    // Checked before the name, so a player who can't pay isn't first told to correct it. The
    // amount is read at the tap, as it may have changed since the dialog opened.
    if (KingData::get().getDiamond() < ConfigManager::getSystemParam(kRenamingPrice))
        return TipsController::get().showTips(CommonText::kNotEnoughDiamonds);
    if (const std::optional<std::string> name = takeGuildName(*_name)) {
        GuildController::get().reqSettingGuildName(*name);
        close();
    }
}

void GuildTextView::bindFrameEvents() {
    onClick("btn_ok", [this] {
        // Shared by the dialogs for a single text: each supplies its tip for an empty text and its
        // own send(). Without an accepted text nothing is sent and what was typed stays.
        if (const auto text = takeEnteredWords(*_text, getEmptyTip(), CommonText::kForbiddenWords)) {
            send(*text);
            close();
        }
    });
}

void GuilChangedSignView::send(const std::string& text) {
    GuildController::get().reqSettingGuildDeclaration(text);
}

void GuildMailView::send(const std::string& text) {
    GuildController::get().reqGuildMail(text);
}
