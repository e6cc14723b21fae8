/*
 * Fills the rules screen from its arguments, with a general title when none is given. Each section
 * becomes one list row, the list starts again from its reset position, and the panel then slides
 * in.
 */
#include "package/tips/view/TipsRuleView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "platform/qx/ListBox.h"

void TipsRuleView::active(const TipsRuleArgs& args) {
    find<Label>("lab_title")->setText(args.title.empty() ? lang(CommonText::kRules) : args.title);
    const auto fill = [](Widget& row, const RuleSection& section) {
        row.find<Label>("lab_ruleTitle")->setText(lang(section.heading));
        row.find<RichLabel>("rlab_ruleInfo")->setText(lang(section.text));
    };
    find<ListBox>("lv_ruleList")->setItems(args.sections, fill, qx::ScrollPosition::Reset);
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}
