#pragma once

#include "core/mvc/BaseModel.h"
#include "package/funcopen/model/vo/FuncOpenVo.h"

/// The state of every feature that the server has named. One that it never named is closed.
class FuncOpenModel : public BaseModel {
public:
    /// The whole list. Features that it leaves out keep their state.
    void parseFuncOpenServerData(const std::vector<ModuleState>& list) { merge(list, true); }
    void updateFuncList(const std::vector<ModuleState>& list) { merge(list, false); }

    /// Null for a feature that the server never named.
    Ref<FuncOpenVo> getFuncVo(int funcId) const;
    bool getIsFuncOpen(int funcId) const;
    void logFuncOpen() const;

private:
    void merge(const std::vector<ModuleState>& list, bool isInit);

    std::map<int, Ref<FuncOpenVo>> _funcDic;
};
