/*
 * Keeps one EndlessVo for the life of the model; the parse, init and update calls change it, and
 * the getter hands it out.
 */
#pragma once

#include "core/mvc/BaseModel.h"
#include "package/dup/endless/DupEndlessProtocol.h"

class EndlessVo;

/// The state and rules of the endless trial.
class DupEndlessModel : public BaseModel {
public:
    DupEndlessModel();
    void resetData();

    const Ref<EndlessVo>& getEndlessInfo() const { return _endlessVo; }
    void parseEndlessServerData(const SC_TRIAL_PANEL& panel);
    void initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                const std::vector<ServerLentHero>& supports);
    void updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed);

    bool isShowEndLessRedDoc() const;

private:
    // The pointer is const but the object is not, so a Ref taken earlier stays current.
    const Ref<EndlessVo> _endlessVo;
};
