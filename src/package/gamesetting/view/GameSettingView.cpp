/*
 * Fills the settings menu from a fixed table of entries and shows the account and the version
 * below the same activation. Two entries open pages, and the third hands the account switch to a
 * message box as a callback instead of running it here.
 */
#include "package/gamesetting/view/GameSettingView.h"

#include "core/mvc/ViewKit.h"
#include "package/gamesetting/GameSettingScreens.h"
#include "package/hotupdate/VersionData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/setting/SettingController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAccount{58036}, kVersion{58037}, kNoVersion{58038};
constexpr TextId kSystem{78007}, kSound{78001}, kSwitchAccount{78009}, kAskToSwitch{78014};

// The action is a plain function pointer, so the table can be constexpr. A lambda used here must
// therefore capture nothing.
struct MenuEntry {
    TextId name;
    std::string_view icon;
    void (*open)();
};

void askToSwitchAccount() {
    TipsController::get().openCustomTipsMessageView(lang(kAskToSwitch), detached(&SettingController::switchAccount));
}

constexpr MenuEntry kEntries[] = {
    {kSystem, "setting_icon1.png", [] { Game().UI.openUI(UI::GameSettingSystemView); }},
    {kSound, "setting_icon2.png", [] { Game().UI.openUI(UI::GameSettingAudioView); }},
    {kSwitchAccount, "setting_icon4.png", &askToSwitchAccount},
};

}  // namespace

void GameSettingView::active() {
    find<List>("pgv1")->setRows(std::size(kEntries), [this](Widget& row, int index) {
        const MenuEntry& entry = kEntries[index];
        row.find<Label>("lab_name")->setText(lang(entry.name));
        row.find("img_icon")->setPicture(entry.icon);
        // Capturing by reference holds after this callback returns, because the table has static
        // storage.
        onClick(row, [&entry] { entry.open(); });
    });
    find<Label>("lab_account")->setText(lang(kAccount, LoginController::get().getModel().user_name));
    // Empty when no version information is there, and then a text without a number is shown.
    const std::optional<VersionInfo>& version = VersionData::get().getVersionInfo();
    find<Label>("lab_version")->setText(version ? lang(kVersion, version->packageVersion) : lang(kNoVersion));
}
