#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class EleTempleModel;

namespace EleTempleDefine {
enum class EleTryUse;
}

/// The entry point of the element temple.
class EleTempleController : public Controller<EleTempleController, EleTempleModel> {
public:
    void openEleTempleView();
    void reqDupProgressInfo(int type);
    /// Without a try left, it offers one.
    void reqChallenge(int type, int dupId, bool isSweep);
    /// Buys a try.
    void reqBuy();
    void reqOnekey(int type);
    std::optional<FeatureState> getEleTempleState() const;

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void offerTry(EleTempleDefine::EleTryUse use, int dupId, bool isSweep);
};
