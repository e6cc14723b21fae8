/*
 * Builds the rows of the sound page and the system page anew on each activation. Rows take their
 * first value from the model through valueOf, and their handlers write back through change, which
 * also makes a sound setting heard at once. Dragging a volume slider is the exception: it is only
 * previewed until the finger lifts or leaves.
 */
#include "package/gamesetting/view/GameSettingPages.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/gamesetting/GameSettingController.h"
#include "platform/qx/Slider.h"

namespace {

using GameSettingDefine::SET;

constexpr TextId kSound{78001}, kMusic{78002}, kEffects{78003};
constexpr TextId kVolume{78004}, kMusicVolume{78005}, kEffectVolume{78006};
constexpr int kVolumeStep = 10;

struct SystemOption {
    SET id;
    TextId title, description;
    bool endsGroup = false;
};

// An option without a title belongs to the group above it. The three report tips thus share the
// first one's title, and the third closes the group with a line.
constexpr SystemOption kSystemOptions[] = {
    {SET::FIGHT_REPORT_TIPS1, TextId{78010}, TextId{78011}},
    {SET::FIGHT_REPORT_TIPS2, {}, TextId{78012}},
    {SET::FIGHT_REPORT_TIPS3, {}, TextId{78013}, true},
    {SET::FAST_SPEEDUP, TextId{10344}, TextId{10345}},
};

int valueOf(SET id) {
    return GameSettingController::get().getModel().getGameSetting(id);
}

// Ids that are not about sound fall through applyToAudio and are only stored.
void change(SET id, int value) {
    GameSettingController::applyToAudio(id, value);
    GameSettingController::get().reqGameSetting(id, value);
}

void showSwitch(Widget& button, SET id) {
    button.setPicture(valueOf(id) == 1 ? "setting_icon_open.png" : "setting_icon_close.png");
}

void setRowTitle(const Ref<Widget>& row, TextId title) {
    row->find<Label>("lab_title")->setText(lang(title));
}

}  // namespace

// Returns the row so that the caller can set its title, since not every template is given one.
Ref<Widget> GameSettingPage::addSwitchRow(std::string_view templateName, SET id) {
    const Ref<Widget> row = _rows->addItem(templateName), button = row->find("btn_switch");
    showSwitch(*button, id);
    // The value is read at the click, not when the row is built, so repeated clicks go from 1 to 0
    // and back to 1.
    onClick(button, [id](const WidgetEventArgs& click) {
        change(id, valueOf(id) == 1 ? 0 : 1);
        showSwitch(*click.widget, id);
    });
    return row;
}

void GameSettingAudioView::active() {
    // Activation may come again on the same list, and without this the rows would double.
    _rows->removeAllItems();
    setRowTitle(_rows->addItem("item_title"), kSound);
    setRowTitle(addSwitchRow("item_switch", SET::AUDIO_MUSIC_SWITCH), kMusic);
    setRowTitle(addSwitchRow("item_switch", SET::AUDIO_EFFECT_SWITCH), kEffects);
    setRowTitle(_rows->addItem("item_title"), kVolume);
    setRowTitle(addVolumeRow(SET::AUDIO_MUSIC_VOLUME), kMusicVolume);
    setRowTitle(addVolumeRow(SET::AUDIO_EFFECT_VOLUME), kEffectVolume);
    _rows->restack();
}

Ref<Widget> GameSettingAudioView::addVolumeRow(SET id) {
    const Ref<Widget> row = _rows->addItem("item_volume");
    const Ref<Slider> slider = row->find<Slider>("Slider_num");
    slider->setValue(valueOf(id));

    const auto stepBy = [id, slider](int step) {
        // The step starts from the stored value: 95 plus 10 gives 105, which is held at 100, and 5
        // minus 10 is held at 0.
        change(id, clampTo(valueOf(id) + step, 0, GameSettingDefine::kFullVolume));
        slider->setValue(valueOf(id));
    };
    onClick(row->find("btn_add"), [stepBy] { stepBy(kVolumeStep); });
    onClick(row->find("btn_del"), [stepBy] { stepBy(-kVolumeStep); });

    // Refers to the widget itself and not to the local handle, so it does not dangle when this
    // method returns, and the slider's own handlers hold no Ref back to the slider.
    const auto volume = [&bar = *slider] { return roundToInt(bar.getValue()); };
    // Heard while dragging but not stored, so valueOf still gives the old volume until release.
    bindEvent(slider, WidgetEvent::ValueChanged, [=] { GameSettingController::applyToAudio(id, volume()); });
    // A drag may end on the slider or by leaving it; both must store the volume, or it would be
    // heard and then forgotten.
    for (const WidgetEvent release : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        bindEvent(slider, release, [=] { change(id, volume()); });
    return row;
}

void GameSettingSystemView::active() {
    _rows->removeAllItems();
    for (const SystemOption& option : kSystemOptions) {
        const Ref<Widget> row = addSwitchRow(option.title ? "item_set1" : "item_set2", option.id);
        if (option.title) setRowTitle(row, option.title);
        row->find<RichLabel>("rlab_desc")->setText(lang(option.description));
        row->find("img_line")->setVisible(option.endsGroup);
    }
    _rows->restack();
}
