#include "package/common/Ticks.h"

#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

void bindTicks(const std::vector<Ref<qx::Checkbox>>& boxes, std::set<int>& chosen, const TickRules& rules) {
    for (int value = rules.first; const Ref<qx::Checkbox>& box : boxes) {
        box->setChecked(chosen.contains(value));
        box->setClickHandler(box->whileAlive([&box = *box, &chosen, value, keepsOne = rules.keepsOne] {
            if (box.isChecked()) {
                chosen.insert(value);
            } else if (keepsOne && chosen.size() <= 1) {
                box.setChecked(true);
                TipsController::get().showTips(keepsOne);
            } else {
                chosen.erase(value);
            }
        }));
        ++value;
    }
}
