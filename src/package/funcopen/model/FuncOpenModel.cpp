/*
 * Keeps one record per feature id and answers lookups from it. The full list and the later updates
 * both pass through merge, which stores all records first and then fires one event with their ids,
 * so that listeners read the new states.
 */
#include "package/funcopen/model/FuncOpenModel.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "package/funcopen/FuncOpenEvents.h"

Ref<FuncOpenVo> FuncOpenModel::getFuncVo(int funcId) const {
    return getOr(_funcDic, funcId);
}

bool FuncOpenModel::getIsFuncOpen(int funcId) const {
    const Ref<FuncOpenVo> func = getFuncVo(funcId);
    return func && func->getIsOpen();
}

void FuncOpenModel::logFuncOpen() const {
    for (const auto& [id, func] : _funcDic) logInfo("{}-{}", id, func->getState());
}

void FuncOpenModel::merge(const std::vector<ModuleState>& list, bool isInit) {
    for (const ModuleState& record : list) {
        // Indexing inserts a null for an id not met before, which the next line fills.
        Ref<FuncOpenVo>& func = _funcDic[record.id];
        if (!func) func = make<FuncOpenVo>();
        func->parseServerData(record);
    }
    fireGlobalEvent(Event::Update_Func_Info, {isInit, mapped(list, &ModuleState::id)});
}
