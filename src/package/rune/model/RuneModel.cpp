/*
 * Groups the refining table by base rune on first use and answers from that cache afterwards. The
 * public getters go through load(), which returns at once when the groups are filled.
 */
#include "package/rune/model/RuneModel.h"

#include "base/Ranges.h"

void RuneModel::load() const {
    if (!_runeRefineData.empty()) return;
    for (const ConfigRow<RunePlusCfg> row : ConfigManager::getRunePlusConfig()) {
        if (row->rune_base == 0 || row->plus_item_tid == 0) continue;
        // A rune has one row for each step but must be listed once.
        insertUnique(_refinable, row->rune_base);
        _runeRefineData[row->rune_base].push_back(row);
    }
    for (auto& [base, steps] : _runeRefineData)
        sortBy(steps, [](const ConfigRow<RunePlusCfg>& row) { return row->lvl; });
}

const RuneModel::Steps& RuneModel::getDefaultRuneRefine() const {
    const auto rows = ConfigManager::getRunePlusConfig().rows();
    // With an empty table the key is 0, which load() never stores, so the result is the empty
    // list.
    return getRuneRefine(rows.empty() ? 0 : rows.front().rune_base.value);
}

const RuneModel::Steps& RuneModel::getRuneRefine(int runeTid) const {
    static const Steps kNone;
    load();
    const Steps* steps = findValue(_runeRefineData, runeTid);
    return steps ? *steps : kNone;
}

const std::vector<int>& RuneModel::getRefinableRunes() const {
    load();
    return _refinable;
}
