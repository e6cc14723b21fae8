/*
 * Fills the lines with gains and sends the panel on one flight: it fades in over 0.5 seconds while
 * sliding by 30, then fades out over 1 second while rising by 10. A new flight may cut in on an
 * old one, because show begins with stop. That needs the resting place that setUp has stored.
 */
#include "package/common/GainFlight.h"

#include "core/GameMode.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"

namespace {

constexpr double kInSeconds = 0.5, kOutSeconds = 1;
constexpr Vec2 kSlide{30, 0}, kRise{0, 10};

/// In a label, and in the panel, whose labels have an order of 1.
constexpr int kBehindText = -1, kBehindLabels = 0;
constexpr auto kPanelGlint = "E0783_QM", kLineGlint = "E0784_QM";

}  // namespace

void GainFlight::show(const std::vector<std::string>& gains) {
    stop();
    Widget& panel = *getRoot();
    panel.setVisible(!gains.empty());
    if (gains.empty()) return;

    // Labels beyond the gains are hidden, and gains beyond the labels are left out.
    for (int index = 0; const Ref<Label>& label : panel.findNumbered<Label>("lab")) {
        const std::string* gain = tryAt(gains, index++);
        label->setVisible(gain != nullptr);
        if (gain) label->setText(*gain);
        Game().UIEffect.addSpineRo(*label, kLineGlint)->setZOrder(kBehindText);
    }
    panel.restack(Fit::Self);
    Game().UIEffect.addSpineRo(panel, kPanelGlint)->setZOrder(kBehindLabels);
    panel.setAlpha(0);
    panel.runAction(act::sequence(act::spawn(act::fadeIn(kInSeconds), act::moveBy(kInSeconds, kSlide)),
                                  act::spawn(act::fadeOut(kOutSeconds), act::moveBy(kOutSeconds, kRise))));
}

void GainFlight::stop() {
    Widget& panel = *getRoot();
    panel.stopAllActions();
    // The flight moves in relative steps and ends 30 across and 10 up, so without this each flight
    // would start further away.
    panel.setPosition(_place);
    Game().UIEffect.removeSpine(panel, kPanelGlint);
    for (const Ref<Widget>& label : panel.findNumbered("lab")) Game().UIEffect.removeSpine(*label, kLineGlint);
}
