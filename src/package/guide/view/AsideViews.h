#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"
#include "platform/qx/Label.h"

/// A narration whose lines fade in one by one. A tap brings the next line, and after the last one ends it.
class AsideView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    struct Pace {
        double interval, fadeTime;
    };

    void bindAllEvents() override;
    void narrate(std::vector<Ref<Widget>> lines, Pace pace, Callback<> onDone);
    /// The first line is 1.
    virtual void onLineStarted(int /*line*/, bool /*isLast*/) {}
    void finish();

    Ref<Label> _closeHint = find<Label>("lab_close");

private:
    void startNextLine();
    bool isComplete() const { return _started == _lines.size(); }

    std::vector<Ref<Widget>> _lines;
    std::size_t _started = 0;
    Pace _pace{};
    Ref<Action> _nextLine;
    Callback<> _onDone;
};

/// One of the two asides whose lines are pictures. From its second line on it can be skipped.
class GameStartDramaView : public AsideView {
public:
    static constexpr auto UI_FILENAME = "ui/start_drama.ui";
    using AsideView::AsideView;
    void active(const GuideSceneArgs& args);

private:
    void setUp() override;
    void onLineStarted(int line, bool isLast) override;
};

/// An aside of the table, in columns that are read from right to left. A text in an alphabet is set in rows.
class GameDramaAside : public AsideView {
public:
    static constexpr auto UI_FILENAME = "ui/drama_aside.ui";
    using AsideView::AsideView;
    void active(const GuideSceneArgs& args);
};
