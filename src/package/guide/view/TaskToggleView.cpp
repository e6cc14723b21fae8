/*
 * Shows a title card made of several layers and then moves the tutorial on. active() sets the
 * pictures from the card's config, starts all the entrances together, each with its own wait, and
 * lets img_mask fade in last. One delayed callback, timed to the end of that fade, closes the view
 * and goes on to the next step.
 */
#include "package/guide/view/TaskToggleView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideTables.h"

namespace {

constexpr AudioId kSound{2235};
constexpr double kStay = 4.6, kStayWithWords = 6.6, kFadeOut = 3;

/// How a layer comes in. It settles at scale 1, and one that drifts at its place.
struct Entrance {
    std::string_view name;
    // In seconds; fade and settle both start when wait is over.
    double wait, fade;
    double scale = 1, settle = 0;
    std::optional<std::pair<Vec2, Vec2>> drift;
};

constexpr Entrance kEntrances[] = {
    {"img_title", 2.7, 1.5},
    {"img_titleName", 3.1, 2.3, 1.2, 1},
    {"img_bottom", 0, 4, 1.2, 4},
    {"img_cloud1", 0, 3.2, 1.5, 3.2, {{{-300, -100}, {0, 0}}}},
    {"img_cloud2", 0, 3, 1.5, 3, {{{1020, -100}, {720, 0}}}},
    {"img_word", 4, 2},
};

// The layer is put in its starting state at once and stays invisible through the wait; then fade,
// scale and drift run side by side.
void enter(Widget& layer, const Entrance& entrance) {
    std::vector motions{act::fadeIn(entrance.fade), act::scaleTo(entrance.settle, 1)};
    layer.stopAllActions();
    layer.setAlpha(0);
    layer.setScale(entrance.scale);
    if (entrance.drift) {
        layer.setPosition(entrance.drift->first);
        motions.push_back(act::moveTo(entrance.settle, entrance.drift->second));
    }
    layer.runAction(act::sequence(act::delay(entrance.wait), act::spawn(std::move(motions))));
}

}  // namespace

void TaskToggleView::setUp() {
    for (const auto layer : {"wt_bg", "wt_titles", "wt_bottom"}) ScreenAdapter::get().scaleToWith(*find(layer));
}

void TaskToggleView::active(const TaskToggleArgs& args) {
    const auto card = ConfigManager::getInsetCfg(args.cardId);
    const auto show = [this](std::string_view layer, const std::string& picture) {
        find(layer)->setPicture(picture);
        find(layer)->sizeToPicture();
    };
    const auto cardPicture = [](const std::string& name) {
        return PathUtil::getTaskTogglePngPath("taskToggle_" + name);
    };
    const bool hasWords = !card->words.empty();

    Game().Audio.play(kSound);
    find("img_bg")->setPicture(PathUtil::getTaskToggleJpgPath("taskToggle_" + card->background));
    find("img_fog")->setPicture(cardPicture("fog"));
    show("img_bottom", cardPicture("bottom_" + card->pedestal));
    show("img_title", fmt::format("tasktoggle_title_{}_pictxt.png", card->title));
    show("img_titleName", cardPicture("titleName_" + card->title_name));
    // Uses the height that show() has just set, so a picture 300 high is placed at 150.
    find("img_bottom")->setPositionY(find("img_bottom")->getHeight() / 2);
    find("img_word")->setVisible(hasWords);
    if (hasWords) show("img_word", cardPicture("word_" + card->words.front()));

    const double stay = hasWords ? kStayWithWords : kStay;
    for (const Entrance& entrance : kEntrances) enter(*find(entrance.name), entrance);
    // With words the mask starts at 6.6, after img_word is done at 4 + 2 = 6, and the card closes
    // at 9.6; without them it closes at 7.6.
    enter(*find("img_mask"), {"img_mask", stay, kFadeOut});
    delayCallback(stay + kFadeOut, [this] {
        close();
        // The index moves first, so that the check starts from the step after this card.
        GuideController::get().updateStepIndex();
        GuideController::get().checkNextGuide();
    });
}
