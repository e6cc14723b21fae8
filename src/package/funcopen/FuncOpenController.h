#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/funcopen/FuncOpenDefine.h"

class FuncOpenModel;
struct SC_SEND_MODULE_LIST;
struct SC_UPDATE_MODULE_LIST;

/// Answers whether the server has opened a feature for the player, and tells the player why not.
class FuncOpenController : public Controller<FuncOpenController, FuncOpenModel> {
public:
    /// With `showTip`, a closed feature toasts `tip` or, without one, its unlock condition.
    bool isFuncOpen(int funcId, bool showTip = false, std::string_view tip = {}) const;
    /// As `isFuncOpen`, but the requirements of the feature's row must hold too, for this hero.
    bool isFuncOpen2(int funcId, const HeroVo* hero, bool showTip = false, std::string_view tip = {}) const;
    bool getConditionState(Func_Open_Type type, int value, const HeroVo* hero) const;
    /// Empty for a feature without a row.
    std::string getFuncOpenCondition(int funcId) const;

private:
    void registerSocketHandler() override;
    void onSCSendModuleList(const SC_SEND_MODULE_LIST& packet);
    void onSCUpdateModuleList(const SC_UPDATE_MODULE_LIST& packet);
    bool meetsRequirements(int funcId, const HeroVo* hero) const;
    void explainLock(int funcId, std::string_view tip) const;
};
