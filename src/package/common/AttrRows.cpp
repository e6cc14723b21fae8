/*
 * Writes attributes into rows of widgets. `showAttrSlots` hands each attribute to the plain
 * `showAttrRow`, which the variant with a gain builds on too.
 */
#include "package/common/AttrRows.h"

#include "package/common/AttrTexts.h"
#include "package/common/KnownKeys.h"
#include "platform/qx/Label.h"

void showAttrRow(Widget& row, int attr, std::string_view value) {
    if (const auto icon = row.findOptional("img_icon")) icon->setPicture(getAttrIconPath(attr));
    if (const auto name = row.findOptional<Label>("lab_name")) name->setText(getAttrName(attr));
    row.find<Label>("lab_value")->setText(value);
}

void showAttrRow(Widget& row, int attr, std::string_view value, std::string_view gain) {
    showAttrRow(row, attr, value);
    row.find("wt_gain")->setVisible(!gain.empty());
    row.find<Label>("lab_gain")->setText(gain);
}

void showAttrSlots(Widget& panel, const AttrValues& attrs,
                   const std::function<std::string(const AttrValue&)>& valueText) {
    int index = 0;
    // Unknown attributes are dropped before the slots are counted, so they leave no gap: of a
    // known, an unknown and a known one, the two known ones fill slots 1 and 2. Attributes beyond
    // the last slot are not shown.
    const AttrValues known = knownAttrs(attrs);
    for (const Ref<Widget>& row : panel.findNumbered("wt_attr")) {
        const AttrValue* attr = tryAt(known, index++);
        row->setVisible(attr != nullptr);
        if (attr) showAttrRow(*row, attr->type, valueText(*attr));
    }
}
