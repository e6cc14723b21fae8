#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"
#include "package/skyladder/model/SkyladderDefine.h"
#include "package/video/model/VideoDefine.h"

class SkyladderModel;
struct SC_RANK_LIST;
struct SC_UPDATE_INFO;
struct VideoEntry;

/// The entry point of the sky ladder.
class SkyladderController : public Controller<SkyladderController, SkyladderModel> {
public:
    /// Nothing while the ladder is locked. A fight that runs is shown instead.
    void openUI();
    void openShopUI();

    std::optional<FeatureState> getSkyLadderState() const;

    void reqSkyladderInfo();
    /// The answer opens the list.
    void reqRankList();
    void reqHeroHallList();
    void reqRefresh();
    /// With no challenges left it offers to buy one, and then fights.
    void reqChallenge(const PlayerId& playerId, int rank);
    void reqOnekeyChallenge();
    /// Buys a challenge, if the player agrees.
    void reqBuy();
    /// For a place of the hall, from 1.
    void reqLike(int place);
    void reqVideoList(SkyladderDefine::ReportList list);

    /// Records of the ladder, or of the peak season. `list` is 1 for the player's own and 2 for the top players'.
    void onSCReportList2(int list, const std::vector<VideoEntry>& records, TeamVideoFunType funType);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void gameStartCallback() override;

    /// `next` runs once the new challenge has arrived; a plain purchase has none.
    void offerPurchase(const Callback<>& next);
    void challengeByOneKey();
    void onSCRankList(const SC_RANK_LIST& packet);
    void onSCUpdateInfo(const SC_UPDATE_INFO& packet);

    TryPurchase _purchase;
};
