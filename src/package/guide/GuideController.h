#pragma once

#include "base/Geometry.h"
#include "core/mvc/BaseController.h"
#include "package/guide/model/GuideDefine.h"
#include "platform/qx/Fwd.h"

class GuideModel;

struct GuidePointer {
    Ref<Widget> target;
    /// In world coordinates.
    Vec2 position;
    Callback<> onTap;
    bool closeOnTap = false;
    /// Darkens all but the target.
    bool mask = false;
};

/// The entry point of the tutorial.
class GuideController : public Controller<GuideController, GuideModel> {
public:
    /// Plays the opening dramas that are left, then starts the first guide.
    void startPlayDrama();

    /// Whether any guide runs, or that one.
    bool isGuiding(std::optional<GuideId> guide = {}) const;
    /// 0 while none runs.
    int getGuideId() const;
    int getCurStep() const;
    /// Whether the running guide is at one of its last two steps.
    bool isEnd() const;

    /// Points the finger at a widget.
    void openGuideView(const GuidePointer& pointer);
    /// The same at the widget's centre, without a mask.
    void pointAt(const Ref<Widget>& target, Callback<> onTap, bool closeOnTap = false);
    /// Points it at the main screen's challenge button.
    void clickFightGuide();
    void doGuide(GuideId guide);
    void closeGuide();
    void updateStepIndex();
    void saveGuideFinish();
    void checkNextGuide();

    /// Both look for a due guide on the next frame.
    void delayToCheckNextGuide();
    void delayToCheckStroyGuide();

    // Story talk; `onDone` runs after the last line.
    void openGuideTalkView(int talkId, const Callback<>& onDone);
    void openGameStartDramaView(int asideId, const Callback<>& onDone);
};
