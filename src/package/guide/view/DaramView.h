#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/SpokenLines.h"
#include "package/guide/GuideScreens.h"

class SpineAnimationRo;

/// The adviser's talk: the lines of a step of the tutorial.
class DaramView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guideHelper.ui";
    using BaseView::BaseView;
    void active(const GuideLinesArgs& args);

private:
    void deactive() override;
    /// Shows the figure, and gives the speaker's name.
    std::string showSpeaker();
    void finish();

    Ref<SpokenLines> _lines = makePart<SpokenLines>(getRoot());
    Ref<SpineAnimationRo> _beauty;
    GuideLinesArgs _args;
};
