/*
 * Fills a store row in two steps. The shared exchange code draws title, cost, reward and limits,
 * and then the reminder box gets its state and handler from the same record.
 */
#include "package/activity/exchange/view/StoreRow.h"

#include "core/config/Lang.h"
#include "platform/qx/Checkbox.h"

void showStoreRow(Widget& row, const ActivityExchangeVo& exchange, const StoreRowActions& actions,
                  const ExchangeTraits& traits) {
    showExchange(row,
                 {.title = lang(exchange.name, exchange.vip_limit),
                  .cost = exchange.need_list,
                  .reward = exchange.target_list,
                  .done = exchange.time,
                  .allowed = exchange.max_time,
                  .vipLevel = exchange.vip_limit,
                  .onExchange = actions.onExchange},
                 traits);
    const auto remind = row.find<Checkbox>("cb_remind");
    remind->setChecked(exchange.getIsRemind());
    // The callback is copied because actions is just borrowed for this call. The box is read at
    // the click, so onRemind gets its state at that moment and not the one set here.
    remind->setClickHandler(detached([&box = *remind, onRemind = actions.onRemind] { onRemind(box.isChecked()); }));
}
