#pragma once

#include "package/gamesetting/model/GameSettingModel.h"
#include "package/viewmaster/FullScreenViewMaster.h"
#include "platform/qx/ListBox.h"

/// What the two pages of the settings menu share: a list of rows, most of them with a switch.
class GameSettingPage : public FullScreenViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/setting_audio.ui";
    using FullScreenViewMaster::FullScreenViewMaster;

protected:
    using SET = GameSettingDefine::SET;

    Ref<Widget> addSwitchRow(std::string_view templateName, SET id);

    Ref<ListBox> _rows = find<ListBox>("lv1");
};

/// Music and effects: on or off, and their volumes.
class GameSettingAudioView : public GameSettingPage {
public:
    using GameSettingPage::GameSettingPage;
    void active();

private:
    void setUp() override { setTitle("com_titlename_setting2_pictxt.png"); }
    Ref<Widget> addVolumeRow(SET id);
};

/// The options for battle reports and speed-ups.
class GameSettingSystemView : public GameSettingPage {
public:
    using GameSettingPage::GameSettingPage;
    void active();

private:
    void setUp() override { setTitle("com_titlename_setting1_pictxt.png"); }
};
