#pragma once

#include "core/mvc/BaseController.h"
#include "package/arena/model/ArenaDefine.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"

class ArenaModel;
struct ArenaPlayerInfoVo;

/// The entry point of the score arena, where the players of one server fight for their place.
class ArenaController : public Controller<ArenaController, ArenaModel> {
public:
    /// None before the arena has reported.
    std::optional<FeatureState> getArenaState() const;

    /// The podium, and beside it the championship.
    void openEnterView(ArenaDefine::EnterTabIndex tab = ArenaDefine::EnterTabIndex::Qualifying);
    void closeEnterView();
    /// The arena itself, or the player's fight while one runs.
    void openView();
    void openChallengePlayerView(const ArenaPlayerInfoVo& opponent);
    void openRecordView();
    /// Sells the item that a challenge costs once the free ones are spent.
    void openBuyItemView();

    void reqArenaPlayerHeroList(const PlayerId& playerId);
    /// Refuses politely when no likes are left.
    void reqArenaLike(const PlayerId& playerId);
    void reqArenaRefresh();
    void reqArenaGetAward(int index);
    void reqArenaBuyItem(int tid, Amount count);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
};
