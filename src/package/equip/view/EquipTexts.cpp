/*
 * Shows a template's first and second attribute in their rows and hides a row that has no
 * attribute.
 */
#include "package/equip/view/EquipTexts.h"

#include <fmt/format.h>

#include "base/Text.h"
#include "package/common/AttrRows.h"
#include "package/hero/HeroCalculate.h"
#include "platform/qx/Widget.h"

void showEquipAttrs(const Widget& panel, int tid) {
    const auto main = HeroCalculate::getEquipAttr(tid, 1), extra = HeroCalculate::getEquipAttr(tid, 2);
    panel.find("wt_attr1")->setVisible(main.has_value());
    panel.find("wt_attr2")->setVisible(extra.has_value());
    if (main) showAttrRow(*panel.find("wt_attr1"), main->type, toText(main->value));
    // The second attribute is kept in hundredths of a percent: 1500 shows as "15%".
    if (extra) showAttrRow(*panel.find("wt_attr2"), extra->type, fmt::format("{}%", extra->value / 100));
}
