#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"

struct DramaTalkCfg;

/// A conversation, a line to a tap, with the speaker's bust on the left or the right.
class GuideTalkView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guideTalk.ui";
    using BaseView::BaseView;
    void active(const GuideSceneArgs& args);

    static std::string getLordBust();

private:
    void bindAllEvents() override;
    void deactive() override { _args = {}; }
    void showNextLine();

    GuideSceneArgs _args;
    int _nextLine = 0;
};
