#pragma once

#include "base/Callback.h"
#include "base/Object.h"
#include "package/common/RequestMark.h"
#include "platform/qx/Fwd.h"

class BaseView;

struct DrawCourseOptions {
    /// At the end of each reveal, for what had to wait: a new board, say.
    Callback<> onRevealed;
    /// After a draw that got no answer, to ask the server how things stand.
    Callback<> onUnanswered;
};

/// What a draw has won, on its way to the player.
struct DrawResult {
    /// Opens the awards. The page may have closed by then, so it captures only values.
    Callback<> show;
    /// The page's own way there, such as a running light, which ends with `finish`.
    Callback<> run;
};

/// The course of a draw, from the request until the player sees what he has won. Meanwhile no other draw should go out,
/// and a new board waits.
///
///     _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { showBoard(); })});   // in `setUp`
///
///     if (_draw->isUnderWay()) return;                                                          // in the tap
///     _draw->begin();                                                                           // with the request
///     _draw->reveal({.show = ..., .run = ...});                                                 // with its answer
///     _draw->leave();                                                                           // in `deactive`
///
/// A page whose cards are drawn independently has one for each.
class DrawCourse : public Object {
public:
    static Ref<DrawCourse> create(const BaseView& page, DrawCourseOptions options = {});
    DrawCourse(const BaseView& page, DrawCourseOptions options)
        : _page(&page), _options(std::move(options)), _request(page) {}

    /// From the request on, so that a double tap pays once.
    bool isUnderWay() const { return _request.isUnderWay() || _isRevealing; }
    bool isRevealing() const { return _isRevealing; }

    /// A draw "again", from the popup of the last awards, has no run.
    void begin(bool isAgain = false);
    /// The server has refused it.
    void refuse();
    /// Without a run the awards show at once, and so does what comes while another draw is revealed.
    void reveal(DrawResult result);
    /// At the end of the run, or that many seconds later.
    void finish(double delay = 0);

    /// The page closes: awards that the player has not seen yet show at once.
    void leave();
    /// The same for a page that then keeps them to itself.
    void drop();

private:
    void after(Ref<Action>& action, double delay, Callback<> next);
    void stop(Ref<Action>& action);

    const BaseView* _page;
    DrawCourseOptions _options;
    RequestMark _request;
    Callback<> _show;
    Ref<Action> _finish, _patience;
    bool _isRevealing = false, _isAgain = false;
};
