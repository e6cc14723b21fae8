#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"

class SpineAnimationRo;

/// The adviser's talk: a figure beside a growing stack of lines, the newest on top.
class DaramView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guideHelper.ui";
    using BaseView::BaseView;
    void active(const GuideLinesArgs& args);

private:
    void bindAllEvents() override;
    void setUp() override;
    void deactive() override;
    /// Shows the figure, and gives the speaker's name.
    std::string showSpeaker();
    void showNextLine();
    void finish();

    Ref<Widget> _stack = find("img_Notice");
    Ref<Widget> _figure = find("wt_girlNode");
    Ref<SpineAnimationRo> _beauty;
    std::vector<Ref<Widget>> _boxes;
    GuideLinesArgs _args;
    std::string _speaker;
    Ref<Action> _autoAdvance;
};
