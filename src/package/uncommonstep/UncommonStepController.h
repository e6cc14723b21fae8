#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

class UncommonStepModel;
struct BattleResult;
struct SC_CHAT_CFDWS_SEASON_NOTES_INFO;
struct VideoEntry;
struct VideoVsRecord;

/// The entry point of ranked seasons.
class UncommonStepController : public Controller<UncommonStepController, UncommonStepModel> {
public:
    void openUncommonStepView(std::optional<UncommonStepDefine::MATCH_TYPE> page = {});
    void openKingUncommonStep();
    void openUncommonStepExperienceView();
    /// The card of a season that a player has shared in the chat.
    void openUncommonStepSharePersonalView(const SC_CHAT_CFDWS_SEASON_NOTES_INFO& card);

    std::optional<FeatureState> getUncommonStepState() const;
    std::optional<FeatureState> getKingUncommonStepState() const;

    // Result screens.
    void openUncommonStepSuccView(const BattleResult& result);
    void openUncommonStepFailView(const BattleResult& result);

    bool isMatchingViewOpen() const;

    /// The recorded fights of the king tier: the player's own with 1, those of the best with 2.
    void reqGetZzdwsLog(int list);

    /// The player's bets in the king tier's knockout.
    void reqGetMyZzChampionGuessLog();

    /// The player's recorded matches.
    void onSCGetCfdwsVideo2(const std::vector<VideoVsRecord>& matches);
    /// The battles of one of them.
    void onSCGetCfdwsVideoDetails(const std::vector<VideoEntry>& battles);

private:
    void registerSocketHandler() override;
};
