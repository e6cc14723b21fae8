#pragma once

#include "core/mvc/BaseView.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/beauty/BeautyScreens.h"
#include "package/common/Barrage.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/RichLabel.h"

struct BeautyDialogCfg;

/// Plays a chapter of the story line by line, with a choice at its heart. What other players write meanwhile flies over
/// it.
class BeautyDialogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_dialog.ui";
    using BaseView::BaseView;
    void active(const BeautyDialogArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    /// Null when the chapter is over, or unknown.
    const BeautyDialogCfg* getLine() const;
    void showLine();
    void showSpeaker(const BeautyDialogCfg& line);
    void clearFigure();
    void onTyped();
    /// Completes the line while it is typed, and otherwise goes on to the next.
    void advance();
    void setAutoPlaying(bool isOn);
    void toggleAutoPlay();

    void choose(int option);
    void flyLights(const Widget& button, int option);
    void endChoice();
    void showIntimacy();

    void showBarrage();
    void send();

    BeautyDialogArgs _args;
    /// From 0.
    int _line = 0;
    bool _isAutoPlaying = false;
    /// The steps of the answer's animation that are still to end.
    int _choiceSteps = 0;
    Ref<SpineAnimationRo> _figure;
    Ref<RichLabel> _text = find<RichLabel>("rlab_text");
    Ref<EditBox> _input = find<EditBox>("edit_barrage");
};

/// The lines that have been played.
class BeautyReviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_review.ui";
    using BaseView::BaseView;
    void active(const BeautyReviewArgs& args);
};

/// The messages of the beauties' chat channel, over the story.
class BeautyBarrageView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_barrage.ui";
    using BaseView::BaseView;
    void active() { _barrage->start(); }

private:
    void deactive() override { _barrage->stop(); }

    Ref<Barrage> _barrage = Barrage::create(find("wt_all"), ChatDefine::channelID::Beauty);
};
