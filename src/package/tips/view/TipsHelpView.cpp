/*
 * Wraps the text at the layout's width, narrows the bubble to fit, then puts its upper right
 * corner at the given point.
 */
#include "package/tips/view/TipsHelpView.h"

#include "package/common/ScreenPlacement.h"

void TipsHelpView::active(const TipsHelpArgs& args) {
    // Back to full width first, or an earlier, narrower text would limit this one.
    _text->setWidth(_maxTextWidth);
    _text->setText(args.text);
    _text->setWidth(std::min(std::ceil(_text->getTextSize().width), _maxTextWidth));
    _bubble->restack(Fit::Self);

    const Size size = _bubble->getScreenSize();
    placeInsideScreen(*_bubble, args.position - Vec2(size.width, size.height));
}
