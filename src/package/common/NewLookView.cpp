/*
 * Plays the light and the title of a celebration screen at each opening and offers three chat
 * channels for sharing. The channel buttons go through `shareOnce`, which holds back hasty repeats
 * before the screen's own `share` is called. The light is built and destroyed with each opening,
 * while the title is built once and replayed.
 */
#include "package/common/NewLookView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/Figures.h"
#include "package/tips/TipsController.h"

using ChatDefine::channelID;

namespace {

constexpr TextId kSharedJustNow{11264};
constexpr auto kLight = "E24170_QM", kTitle = "E10003_QM";
constexpr int kLightOrder = 100;
constexpr Seconds kShareInterval = 10;

}  // namespace

void NewLookView::bindFrameEvents() {
    const Ref<Widget> panel = find("wt_share");
    onClick("btn_ok", [this] { close(); });
    onClick("btn_share", [this, panel] { showPropPanel(panel); });
    const auto bindShare = [this, panel](std::string_view button, channelID channel) {
        onClick(panel->find(button), [this, panel, channel] {
            // The panel closes afterwards even if the share was held back.
            shareOnce(channel);
            hidePropPanel(panel);
        });
    };
    bindShare("btn1", channelID::guild);
    bindShare("btn2", channelID::world);
    bindShare("btn3", channelID::corssServer);
}

void NewLookView::activeFrame() {
    const auto ground = find("img_bg"), title = find("wt_title");
    _light = addSpineToNode(*ground, kLight,
                            {.scale = kFigureScale, .position = {ground->getWidth() / 2, ground->getHeight() * 0.6}});
    _light->setZOrder(kLightOrder);
    _light->play(false);
    if (_title.empty())
        _title = addUITitleEffect2(*title, kTitle);
    else
        _title.back()->play(false);
}

void NewLookView::deactiveFrame() {
    // The member is emptied as the light is destroyed, so closing again finds nothing to destroy.
    if (_light) std::exchange(_light, nullptr)->destroy();
}

void NewLookView::shareOnce(channelID channel) {
    // The first share has no earlier time and passes. After that, one at 9 seconds is refused and
    // one at 10 goes out; a refused tap does not prolong the wait, and all channels share it.
    if (_shareTime && serverTime() - *_shareTime < kShareInterval)
        return TipsController::get().showTips(kSharedJustNow);
    _shareTime = serverTime();
    share(channel);
}
