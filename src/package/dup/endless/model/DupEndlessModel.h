#pragma once

#include "core/mvc/BaseModel.h"
#include "package/dup/endless/DupEndlessProtocol.h"

class EndlessVo;
struct EndlessBuffOffer;

/// The state and rules of the endless trial.
class DupEndlessModel : public BaseModel {
public:
    DupEndlessModel();
    void resetData();

    const Ref<EndlessVo>& getEndlessInfo() const { return _endlessVo; }
    void parseEndlessServerData(const SC_TRIAL_PANEL& panel);
    void parseEndlessFightInfo(const SC_TRIAL_FIGHT_INFO& info);
    void initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                const std::vector<ServerLentHero>& supports);
    /// Tells the player of each hero that was taken or given back.
    void updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed);
    void setEndlessDupBuff(int buffId);
    void saveEndlessBuffData(EndlessBuffOffer offer);

    /// The player has yet to lend a hero.
    bool checkDispatchState() const;
    /// Despite the name: no wave was passed today.
    bool checkAlreadyFight() const;
    bool isStart() const;
    bool isShowEndLessRedDoc() const;

    /// The scene has closed on a lost wave, whose award has not arrived yet.
    bool awaitsAward = false;

private:
    const Ref<EndlessVo> _endlessVo;
};
