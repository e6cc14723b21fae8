#pragma once

#include "core/mvc/BaseView.h"
#include "package/swornhall/SwornHallScreens.h"

/// Binds a hero to a leader, or releases him.
class PeachSwornTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/peach_sworn_tips.ui";
    using BaseView::BaseView;
    void active(const PeachSwornTipsArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;

    bool isRelease() const { return _args.type == PeachSwornType::UnSworn; }
    PeachSeat getSeat() const { return {_args.leaderId, _args.heroId, _args.pos}; }
    void showRules();
    void confirm();
    void cancel();
    void look();
    /// At the end of its effect, or when the dialog closes before.
    void sendRelease();

    PeachSwornTipsArgs _args;
    bool _isReleasing = false;
};

/// What a binding or a release has changed.
class PeachSwornResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/peachSwornResult.ui";
    using BaseView::BaseView;
    void active(const PeachSwornResultArgs& args);
};
