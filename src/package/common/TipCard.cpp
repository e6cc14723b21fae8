/*
 * Builds a card from copies of template widgets inside a scroll view. The copies are remembered so
 * that clear() removes them and leaves the templates; fit() belongs after the last section, when
 * the content's height is settled.
 */
#include "package/common/TipCard.h"

#include "package/chat/ChatUtil.h"
#include "platform/qx/RichLabel.h"
#include "platform/qx/ScrollView.h"

void TipCard::clear() {
    for (const Ref<Widget>& section : std::exchange(_sections, {})) section->destroy();
    _column->jumpToTop();
}

Ref<Widget> TipCard::add(std::string_view section) {
    // The templates stand before their copies, which have the same name.
    const Ref<Widget> copy = _sections.emplace_back(_column->getContainer()->getChild(section)->clone());
    _column->getContainer()->addChild(copy);
    return copy;
}

Ref<RichLabel> TipCard::addText(std::string_view text) {
    const auto label = add("item_rlab").as<RichLabel>();
    label->setText(ChatUtil::forDarkGround(text));
    return label;
}

void TipCard::addLine() {
    add("item_line");
}

void TipCard::fit(double mostHeight) const {
    _column->setHeight(0);
    _column->restack();
    // By default, content 400 high gives a column of 400, and content of 1200 one of 900.
    _column->setHeight(std::min(_column->getInnerSize().height, mostHeight));
    _column->getParentWidget()->restack(Fit::Ancestors);
}
