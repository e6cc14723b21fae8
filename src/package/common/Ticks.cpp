/*
 * Keeps a group of checkboxes and a container of numbers in step. The same template serves the set
 * and the vector, and the handlers hold a reference to the caller's container.
 */
#include "package/common/Ticks.h"

#include "base/Ranges.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

template <class Chosen>
void bindTicksTo(Chosen& chosen, const std::vector<Ref<qx::Checkbox>>& boxes, const TickRules& rules) {
    for (int value = rules.first; const Ref<qx::Checkbox>& box : boxes) {
        box->setChecked(contains(chosen, value));
        box->setClickHandler(box->whileAlive([&box = *box, &chosen, value, keepsOne = rules.keepsOne] {
            if (box.isChecked()) {
                // For a set the end is only a hint; a vector appends, which keeps the order of
                // choosing.
                if (!contains(chosen, value)) chosen.insert(chosen.end(), value);
            } else if (keepsOne && chosen.size() <= 1) {
                // The box has already lost its tick when the handler runs, so it is put back; the
                // container was not touched.
                box.setChecked(true);
                TipsController::get().showTips(keepsOne);
            } else {
                std::erase_if(chosen, [value](int other) { return other == value; });
            }
        }));
        ++value;
    }
}

}  // namespace

void bindTicks(const std::vector<Ref<qx::Checkbox>>& boxes, std::set<int>& chosen, const TickRules& rules) {
    bindTicksTo(chosen, boxes, rules);
}

void bindTicks(const std::vector<Ref<qx::Checkbox>>& boxes, std::vector<int>& chosen, const TickRules& rules) {
    bindTicksTo(chosen, boxes, rules);
}
