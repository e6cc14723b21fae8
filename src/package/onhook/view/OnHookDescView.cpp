/*
 * Draws the chapters as nodes on a strip that moves beneath a fixed arrow, with the text of the
 * selected one. Opening, releasing a drag and the closing of the new-chapter dialog lead to
 * redraw(), which draws from _selected and scrolls the strip to it. While a drag runs only _scroll
 * changes; the release turns it back into a chapter.
 */
#include "package/onhook/view/OnHookDescView.h"

#include "base/Numbers.h"
#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "platform/engine/Action.h"

namespace {

constexpr int kNodeSpacing = 150, kArrowOffset = 70, kDragThreshold = 10;
/// The progress line reaches the last chapter this many stages before the end.
constexpr int kLastChapterStages = 40;
constexpr double kSlideSeconds = 0.2;

int chapterCount() {
    return static_cast<int>(ConfigManager::getOnHookChapterCfg().size());
}

// Chapter ids count from 1: chapter 1 lies at 0, chapter 3 at 300.
int nodeX(int chapterId) {
    return (chapterId - 1) * kNodeSpacing;
}

double touchX(const qx::WidgetEventArgs& touch) {
    return touch.point.x / ScreenAdapter::get().UIScale;
}

/// From 0 to 1.
double storyProgress() {
    const OnHookModel& model = OnHookController::get().getModel();
    // With 400 stages the line is full from stage 360, and stage 90 gives 0.25. The comparison
    // comes first, so a short table yields 1 and no division by zero.
    const int fullLevel = model.getMaxLevel() - kLastChapterStages;
    return model.getCurLevel() >= fullLevel ? 1 : fractionOf(model.getCurLevel(), fullLevel);
}

}  // namespace

void OnHookDescView::bindAllEvents() {
    using qx::WidgetEventArgs;
    onClick("btn_back", &OnHookDescView::close);
    const auto area = find("wt_touch");
    bindEvent(area, qx::WidgetEvent::TouchBegan, [this](const WidgetEventArgs& touch) {
        // This also puts moved back to 0, which onDragEnded() takes to mean that nothing was
        // dragged.
        _drag = {touchX(touch), touchX(touch)};
    });
    bindEvent(area, qx::WidgetEvent::TouchMoved, [this](const WidgetEventArgs& touch) { onDragMoved(touchX(touch)); });
    for (const auto end : {qx::WidgetEvent::TouchEnded, qx::WidgetEvent::TouchLeaved})
        bindEvent(area, end, [this](const WidgetEventArgs& touch) { onDragEnded(touchX(touch)); });
}

void OnHookDescView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        if (closed.name == UI::OnHookDialogView) slideToNewChapter();
    });
}

void OnHookDescView::active() {
    _selected = _curChapter = OnHookController::get().getModel().getCurChapterId();
    redraw();
}

void OnHookDescView::redraw() {
    for (const OnHookChapterCfg& chapter : ConfigManager::getOnHookChapterCfg().rows()) {
        drawChapter(chapter.chapter_id, chapter.chapter_name);
        if (chapter.chapter_id != _selected) continue;
        find<Label>("lab_chapter")->setText(chapter.chapter_name);
        find<RichLabel>("rlab_desc")->setText(lang(chapter.desc));
    }
    // Ten chapters give 1350, from the first node to the last. An empty table would give -150,
    // hence the lower limit.
    const double length = std::max(nodeX(chapterCount()), 0);
    find("img_track")->setWidth(length);
    find("img_line")->setWidth(length * storyProgress());
    setScroll(nodeX(_selected));
}

void OnHookDescView::drawChapter(int chapterId, const std::string& name) {
    const std::string nodeName = fmt::format("wt_chapter_{}", chapterId);
    // A node is cloned from the template once and then found by its name, so later redraws change
    // just its picture and text.
    Ref<Widget> node = _strip->getChild(nodeName);
    if (!node) {
        node = _strip->getChild("wt_chapter")->clone();
        node->setName(nodeName);
        node->setVisible(true);
        _strip->addChild(node);
        node->setPositionX(nodeX(chapterId));
    }
    const bool isReached = chapterId <= _curChapter, isLit = isReached && chapterId == _selected;
    node->find("img_node")
        ->setPicture(isLit       ? "battledrama_1049.png"
                     : isReached ? "battledrama_1048.png"
                                 : "battledrama_1047.png");
    const auto label = node->find<Label>("lab_name");
    label->setText(name);
    label->setTextColor(isLit ? ColorUtil::ORANGE : ColorUtil::GRAY);
}

double OnHookDescView::stripX(int scroll) const {
    // A larger scroll moves the strip left. The node whose x equals the scroll ends up
    // kArrowOffset to the left of the arrow.
    return _arrowX - kArrowOffset - scroll;
}

void OnHookDescView::setScroll(int scroll) {
    _scroll = clampTo(scroll, 0, std::max(nodeX(chapterCount()), 0));
    // A slide still running would move the strip away again. Stopping it also drops its arrival
    // callback.
    _strip->stopAllActions();
    _strip->setPositionX(stripX(_scroll));
}

void OnHookDescView::onDragMoved(double x) {
    const int step = floorToInt(x - _drag.lastX);
    // Small steps leave lastX alone, so a slow drag adds up until it passes the threshold.
    if (std::abs(step) <= kDragThreshold) return;
    _drag.moved += step;
    _drag.lastX = x;
    setScroll(_scroll - step);
}

void OnHookDescView::onDragEnded(double x) {
    if (_drag.moved == 0) return;
    // The strip goes on to the next node in the drag's direction. From chapter 3, at 300, a drag
    // of 40 to the left gives 340; the rest of 110 leads to 450, which is chapter 4.
    const int rest = kNodeSpacing - std::abs(_drag.moved) % kNodeSpacing;
    setScroll(x > _drag.startX ? _scroll - rest : _scroll + rest);
    // Off a node, the old selection stays and redraw() scrolls back to it.
    if (_scroll % kNodeSpacing == 0) _selected = _scroll / kNodeSpacing + 1;
    redraw();
}

void OnHookDescView::slideToNewChapter() {
    // Stepping back makes the advance visible: with chapter 5 selected, the map is redrawn at 4
    // and slides to 5.
    if (_selected > 1) --_selected;
    redraw();
    const int next = std::min(_selected + 1, chapterCount());
    const auto arrive = whileAlive([this, next] {
        _selected = next;
        redraw();
    });
    // The action moves the widget but not _scroll; the redraw on arrival brings the two together.
    _strip->runAction(
        act::sequence(act::moveTo(kSlideSeconds, {stripX(nodeX(next)), _strip->getPositionY()}), act::call(arrive)));
    OnHookController::get().reqOnHookChapterState();
}
