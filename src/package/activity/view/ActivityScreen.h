#pragma once

#include "core/mvc/BaseView.h"
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityEvents.h"

class ActivityVo;

/// How a line words the time that an activity has left.
struct TimeLeftLine {
    /// Around a colour and the time.
    TextId text{25235};
    /// In place of the time, once it is over.
    TextId ended{25399};
    /// By default the activity's own.
    std::string color;
    /// At the end, but not for an activity that was over already.
    Callback<> onEnd;
};

/// A screen about one activity. It asks the server for what it shows, and hears only what is said about its activity.
/// The pages of a hall derive from `ActivityPage`; a screen or a popup of its own begins with `showActivity`:
///
///     void ActivityMagicBoxView::active() { showActivity(ActivityDefine::ACTIVITY_ID_MagicBox); }
class ActivityScreen : public BaseView {
public:
    using BaseView::BaseView;

    int getActivityId() const { return _activityId; }
    /// Null once it has been deleted.
    Ref<ActivityVo> getActivity() const;
    /// Not above 0 once it is over.
    Seconds getTimeLeft() const;

    /// Claims a goal or a target of the activity.
    void claim(int itemId) const;
    /// Leads to where the goal is worked on, if it says where. A screen that is no page comes back afterwards.
    void follow(const ActivityProgressVo& goal) const;

protected:
    /// Asks for the data of that activity.
    void showActivity(int activityId);
    /// Before that, for what depends on the activity already while the screen is built.
    void setActivityId(int activityId) { _activityId = activityId; }
    /// Asks for the data, at every opening. Override it for a family with a request of its own.
    virtual void requestData();
    /// Tells the server of the first visit, which clears the red dot. See `hearVisit`.
    virtual void reportVisit();

    /// For `addAllGlobalEventHandler`: `hear(Event::UpdateWeekCardInfo, &ActivityWeekCardView::redraw)`. The handler
    /// may take the payload or nothing. What is about another activity is left out; a payload without an `activityId`
    /// is taken as the screen's own.
    template <class Payload, class Handler>
    void hear(const EventKey<Payload>& event, Handler handler) {
        addGlobalEventHandler(event, [this, handler](const Payload& payload) mutable {
            if constexpr (requires { payload.activityId; })
                if (payload.activityId != _activityId) return;
            onAnswer();
            callHandler(*this, handler, payload);
        });
    }
    /// The same for the answer that counts as the first visit: a `hitState` of 0 reports it.
    template <class Payload, class Handler>
    void hearVisit(const EventKey<Payload>& event, Handler handler) {
        hear(event, [this, handler](const Payload& payload) mutable {
            if (payload.hitState == 0) reportVisit();
            callHandler(*this, handler, payload);
        });
    }
    /// Hears the goals, be they a first list or an update that replaces it: `void redraw(const ActivityGoals& goals)`.
    template <class Handler>
    void hearGoals(Handler handler) {
        const auto pass = [this, handler](const auto& packet) mutable { callHandler(*this, handler, packet.list); };
        hear(Event::InitActivityProgressList, pass);
        hear(Event::UpdateActivityProgressList, pass);
    }

    /// For `setUp`: a button that makes no sense without the data. It is disabled until the first answer.
    void needsData(const Ref<Widget>& button) { _needData.push_back(button); }

    /// For `bindAllEvents`: a help button of its own, which shows the activity's text.
    void bindHelp(std::string_view button);

    /// Has a label count down to the end of the activity: runs `count` now, and again when the server has moved that
    /// end. A later call for the same label takes its place.
    void countToEnd(const Ref<Label>& label, Callback<> count);
    /// The same for a label that only words the time left.
    void countDown(const Ref<Label>& label, Callback<std::string(Seconds)> format);
    /// A count in the usual form.
    void showTimeLeft(const Ref<Label>& label, const TimeLeftLine& line = {}) const;

private:
    void onAnswer();
    void followEnd();

    int _activityId = 0;
    bool _hasData = false;
    std::map<const Label*, Callback<>> _counts;
    Timestamp _countedEnd = 0;
    std::vector<Ref<Widget>> _needData;
};
