/*
 * Plays a narration line by line. Each view collects its lines in active and hands them to
 * narrate, which hides them and starts the first. A timer or a tap then brings the next, and
 * _started, the number of lines begun, decides when the timer stops and what a tap does. Once all
 * have begun, a tap closes the view and runs the callback.
 */
#include "package/guide/view/AsideViews.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/guide/GuideTables.h"

namespace {

constexpr TextId kTapToGoOn{17653};
constexpr double kBreath = 1.2, kBlockFade = 0.3;
constexpr double kLineStep = 60, kBlockCenterX = 360, kBlockCenterY = 640, kBlockHeight = 1100;

}  // namespace

void AsideView::bindAllEvents() {
    onClick(getRoot(), [this] { isComplete() ? finish() : startNextLine(); });
}

// Expects at least one line, since the first is started at once.
void AsideView::narrate(std::vector<Ref<Widget>> lines, Pace pace, Callback<> onDone) {
    _lines = std::move(lines);
    _started = 0;
    _pace = pace;
    _onDone = std::move(onDone);
    for (const Ref<Widget>& line : _lines) line->setAlpha(0);
    _closeHint->setVisible(false);
    startNextLine();
}

void AsideView::startNextLine() {
    // A tap may come before the timer. Left running, the old timer would bring one more line too
    // early.
    stopDelayCallback(_nextLine);
    // The line before may still be fading in after a quick tap, so it is set to its full alpha at
    // once.
    if (_started > 0) {
        _lines[_started - 1]->stopAllActions();
        _lines[_started - 1]->setAlpha(1);
    }
    // Three lines leave _started at 1, 2 and 3. At 3 the aside is complete, no new timer is set,
    // and the closing hint appears.
    at(_lines, _started++)->runAction(act::fadeIn(_pace.fadeTime));
    onLineStarted(static_cast<int>(_started), isComplete());
    if (!isComplete()) {
        _nextLine = delayCallback(_pace.interval, &AsideView::startNextLine);
        return;
    }
    _closeHint->setVisible(true);
    UIUtil::playBreathScaleAction(_closeHint, 1, kBreath);
}

// The callback is taken out of the view, so a second call cannot run it again.
void AsideView::finish() {
    // Closed first, since what follows may be another aside.
    const Callback<> onDone = std::exchange(_onDone, nullptr);
    close();
    if (onDone) onDone();
}

void GameStartDramaView::setUp() {
    onClick(_closeHint, [this] { finish(); });
}

void GameStartDramaView::active(const GuideSceneArgs& args) {
    const bool isOpening = args.id == 1;
    find("wt1")->setVisible(isOpening);
    find("wt2")->setVisible(!isOpening);
    std::vector<Ref<Widget>> lines;
    for (int line = 1; line <= (isOpening ? 9 : 5); ++line)
        lines.push_back(find(isOpening ? "wt1" : "wt2")->find(fmt::format("img_txt{}", line)));
    // A line starts 1.6 seconds after the one before and needs 0.9 to fade in. Without a tap, the
    // last of nine starts after 12.8 seconds.
    narrate(std::move(lines), {1.6, 0.9}, args.onDone);
}

void GameStartDramaView::onLineStarted(int line, bool isLast) {
    if (line == 2) _closeHint->setVisible(true);
    if (isLast) _closeHint->setText(lang(kTapToGoOn));
}

void GameDramaAside::active(const GuideSceneArgs& args) {
    const auto cfg = ConfigManager::getAsideCfg(args.id);
    const Ref<Widget> block = find("wt_lines");
    block->destroyChildren();
    block->setAlpha(cfg->isFadeShow ? 0 : 1);
    block->runAction(act::fadeIn(kBlockFade));

    const std::vector<std::string> texts = cfg->getLines();
    const Ref<Widget> rowTemplate = findOptional("rlab_rowTemp");
    // One text with an ideograph is enough to put all the lines in columns, as does a layout
    // without the row template.
    const bool isInRows = rowTemplate && std::ranges::none_of(texts, utf8::hasIdeographs);
    std::vector<Ref<Widget>> lines;
    double tallest = 0;
    for (const auto& text : texts) {
        const auto line = (isInRows ? rowTemplate : find("rlab_txtTemp"))->clone().as<Label>();
        lines.push_back(line);
        line->setName(fmt::format("txt{}", lines.size()));
        line->setVisible(true);
        line->setText(text);
        block->addChild(line);
        tallest = std::max(tallest, line->getTextSize().height);
    }
    // Half the total span, so that the lines lie evenly about the centre. Three lines get 60, 0
    // and -60: as columns they stand at x 420, 360 and 300, as rows at y 700, 640 and 580.
    double offset = kLineStep * (std::ssize(lines) - 1) / 2;
    for (const Ref<Widget>& line : lines) {
        // All columns share one y, which depends on the tallest: a height of 500 gives 640 - 300 =
        // 340.
        line->setPosition(isInRows ? Vec2{kBlockCenterX, kBlockCenterY + offset}
                                   : Vec2{kBlockCenterX + offset, kBlockCenterY - (kBlockHeight - tallest) / 2});
        offset -= kLineStep;
    }
    narrate(std::move(lines), {cfg->interval, cfg->fadeTime}, args.onDone);
}
