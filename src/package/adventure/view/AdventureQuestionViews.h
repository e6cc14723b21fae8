#pragma once

#include "core/mvc/BaseView.h"
#include "package/adventure/AdventureScreens.h"
#include "package/common/RequestMark.h"
#include "platform/qx/List.h"

struct AdventureOption;

/// The quiz that waits on a cell, before it begins.
class AdventureAnswerStartView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_answer_start.ui";
    using BaseView::BaseView;
    void active(const Ref<AdventureGridInfoVo>& grid);
};

/// The base of the screens that ask the player something: the question, and a list of answers. Once the server has
/// judged an answer, marks show the right one and the player's for a moment. A layout has "rlab_question", and a `List`
/// "pgv_option" of "ui/adventureOption.ui" around a "lab_option".
class AdventureQuestionView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void addFrameEventHandlers() override;
    void deactiveFrame() override { _isJudged = false; }

    void showQuestion(const Ref<AdventureGridInfoVo>& grid);
    /// The marks have been seen.
    virtual void onJudged() { close(); }

    const Ref<AdventureGridInfoVo>& getGrid() const { return _grid; }

private:
    void onGridUpdate(const Ref<AdventureGridInfoVo>& grid);
    void showOptions();
    void fillOption(Widget& row, const AdventureOption& option);
    void answer(const AdventureOption& option);

    Ref<AdventureGridInfoVo> _grid;
    /// The cell may have the next one already.
    int _questionId = 0;
    RequestMark _answering{*this};
    bool _isJudged = false;
};

/// A run of questions, for an award that grows with each right answer.
class AdventureAnswerView : public AdventureQuestionView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_answer.ui";
    using AdventureQuestionView::AdventureQuestionView;
    void active(const Ref<AdventureGridInfoVo>& grid);

private:
    void onJudged() override;
    void showAward();
};

/// Somebody on the way who has a question.
class AdventureDialogView : public AdventureQuestionView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_dialog.ui";
    using AdventureQuestionView::AdventureQuestionView;
    void active(const Ref<AdventureGridInfoVo>& grid) { showQuestion(grid); }
};

/// The same for the two kinds of mystery, each with its picture.
class AdventureMysteryEventView : public AdventureQuestionView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_mystery_event.ui";
    using AdventureQuestionView::AdventureQuestionView;
    void active(const Ref<AdventureGridInfoVo>& grid);
};
