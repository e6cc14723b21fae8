#pragma once

#include "base/Ids.h"
#include "package/common/ViewPart.h"
#include "platform/qx/Fwd.h"

class Action;

struct SpokenLinesContent {
    std::string speaker;
    /// Their placeholder takes the colour of what they stress.
    std::vector<TextId> lines;
    std::string highlight;
    /// In place of `highlight` while the first line stands alone.
    std::string firstHighlight;
    /// After so many seconds the next line comes by itself.
    double lineTime = 12;
    /// Once, on the first touch after the last line, or when that has stood for two line times.
    Callback<> onEnd;
};

/// A figure beside a growing stack of what it says, the newest on top; a touch anywhere brings the next line. It drives
/// a screen with the layout "ui/guideHelper.ui".
class SpokenLines : public ViewPart {
public:
    using ViewPart::ViewPart;

    void setUp() override;
    void show(SpokenLinesContent content);
    /// A picture; what else stands there is up to the screen.
    const Ref<Widget>& getFigure() const { return _figure; }

private:
    void showNextLine();
    void goOn();
    bool isComplete() const { return _boxes.size() >= _content.lines.size(); }

    Ref<Widget> _stack = find("img_Notice");
    Ref<Widget> _figure = find("wt_girlNode");
    SpokenLinesContent _content;
    std::vector<Ref<Widget>> _boxes;
    Ref<Action> _autoAdvance;
};
