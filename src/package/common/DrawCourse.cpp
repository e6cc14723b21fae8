/*
 * Leads a draw from its request through the reveal to the awards. `begin` marks the request and
 * starts a timer for a missing answer; `reveal` ends both, keeps `show` and starts the run, whose
 * `finish` opens the awards. `_isRevealing` guards that last step, so a repeated `finish` does
 * nothing.
 */
#include "package/common/DrawCourse.h"

#include "core/mvc/BaseView.h"

Ref<DrawCourse> DrawCourse::create(const BaseView& page, DrawCourseOptions options) {
    return make<DrawCourse>(page, std::move(options));
}

void DrawCourse::begin(bool isAgain) {
    (void)_request.begin();
    _isAgain = isAgain;
    after(_patience, RequestMark::kPatience, _options.onUnanswered);
}

void DrawCourse::refuse() {
    _request.end();
    stop(_patience);
}

void DrawCourse::reveal(DrawResult result) {
    refuse();
    // The reveal in progress keeps its own `_show`; the newcomer's awards open past it.
    if (_isRevealing) return result.show();
    _isRevealing = true;
    _show = std::move(result.show);
    // The exchange stands first so that the mark is cleared whether or not there is a run.
    if (std::exchange(_isAgain, false) || !result.run) return finish();
    result.run();
}

void DrawCourse::finish(double delay) {
    if (delay > 0) return after(_finish, delay, whileAlive([this] { finish(); }));
    if (!std::exchange(_isRevealing, false)) return;
    _options.onRevealed();
    // The slot is emptied before the call, so `show` may start another draw without its result
    // being wiped.
    std::exchange(_show, nullptr)();
}

void DrawCourse::leave() {
    // Taken out before `drop`, which clears it.
    const Callback<> show = std::exchange(_show, nullptr);
    drop();
    show();
}

void DrawCourse::drop() {
    refuse();
    stop(_finish);
    _isRevealing = false;
    _show = nullptr;
}

// Each slot holds one timer: a new delay replaces the one still waiting there.
void DrawCourse::after(Ref<Action>& action, double delay, Callback<> next) {
    stop(action);
    action = performWithDelay(_page->getRoot(), std::move(next), delay);
}

void DrawCourse::stop(Ref<Action>& action) {
    if (action) _page->getRoot()->stopAction(std::exchange(action, nullptr));
}
