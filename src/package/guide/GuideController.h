#pragma once

#include <span>

#include "base/Ids.h"
#include "core/mvc/BaseController.h"
#include "package/guide/GuidePointer.h"
#include "package/guide/model/GuideDefine.h"

class GuideModel;
struct UIChange;
struct DramaCfg;
struct SC_SEND_GUIDE_ID;

/// The entry point of the tutorial. A screen that takes part looks, when it opens, whether its step is current, and
/// points at its widget:
///
///     if (guide.isAtStep(GuideId::BagGuide, 2))
///         guide.pointAt(_tab, whileAlive([this] {
///             GuideController::get().updateStepIndex();
///             selectTab();
///         }));
class GuideController : public Controller<GuideController, GuideModel> {
public:
    /// Starts it, or resumes it at its cached step. Nothing while the tutorial is switched off.
    void doGuide(GuideId guide);
    void startGuideById(GuideId guide);

    /// Whether any guide runs, or that one.
    bool isGuiding(std::optional<GuideId> guide = {}) const;
    GuideId getGuideId() const;
    int getCurStep() const;
    bool isAtStep(GuideId guide, int step) const { return isGuiding(guide) && getCurStep() == step; }
    /// Whether the running guide is at one of its last two steps.
    bool isEnd() const;

    /// What comes with a victory, such as a level-up. The player reads it before the next lesson.
    static std::span<const UIName> getReadFirst();
    /// Those of them that are open, and the results of fights.
    std::vector<UIName> getReading() const;
    bool isReading() const { return !getReading().empty(); }
    /// After one of them closes, an answer to it may still open the next.
    static constexpr double kReadingPause = 0.2;

    /// Points the finger at a widget; without one, it only blocks touches.
    void openGuideView(const GuidePointer& pointer = {});
    /// The same at the widget's centre, without a mask.
    void pointAt(const Ref<Widget>& target, Callback<> onTap, bool closeOnTap = false);
    /// Points it at the main screen's challenge button.
    void clickFightGuide();
    void closeGuide();
    void updateStepIndex();
    void saveGuideFinish();
    void checkNextGuide();
    /// Reports that a step was reached.
    void reqSaveGuideDetail(GuideId guide, int step);
    /// Reports that a guide is finished.
    void reqSaveGuideInfo(GuideId guide);

    /// Both look for a due guide on the next frame.
    void delayToCheckNextGuide();
    void delayToCheckStroyGuide();

    // Scenes; `onDone` runs at their end.
    void openGuideTalkView(int talkId, const Callback<>& onDone = {});
    /// The same on the player's first visit to what it is about, and never again on this device.
    void openFirstVisitTalk(int talkId);
    void openGameStartDramaView(int asideId, const Callback<>& onDone);
    void openTaskToggleView(int cardId);
    void openGuideShowView(GuideId guide, TextId description, const Callback<void(Vec2)>& onDone);
    /// To the button that leads to the guide's feature.
    void flyGuideShowIcon(GuideId guide, Vec2 from, const Callback<>& onDone);

    /// Plays the opening drama, then starts the first guide.
    void startPlayDrama() { playOneDrama(1); }

    /// Leads from the main screen to the first widget of the current guide; see GuideEntries.cpp.
    void runEntry();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void backLogin() override;
    void onSCSendGuideId(const SC_SEND_GUIDE_ID& packet);
    void onEnterBackground();
    void onUIClose(const UIChange& closed);
    void switchOff();

    void playOneDrama(int dramaId);
    void doShowDrama(const DramaCfg& drama, const Callback<>& onDone);
    void playDramaBattle(const Callback<>& onDone);
    void allDramaComplete();
};
