/*
 * Writes both counts, the first like "3/5", then restacks the row around the new texts.
 */
#include "package/common/TriesRow.h"

#include "platform/qx/Label.h"

void showTries(Widget& row, int left, int ofDay, int purchasesLeft) {
    row.find<Label>("lab_count")->setText(fmt::format("{}/{}", left, ofDay));
    row.find<Label>("lab_buyCount")->setText(purchasesLeft);
    row.restack();
}
