#pragma once

#include "core/mvc/BaseController.h"
#include "package/champion/model/ChampionDefine.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

class UncommonStepModel;
struct BattleResult;
struct SC_CFDWS_BUY_COUNT;
struct SC_CHAT_CFDWS_SEASON_NOTES_INFO;
struct SC_GET_BUY_ZZDWS_COUNT;
struct SC_GET_DAN_COURSE_INFO;
struct SC_GET_PLAYER_ZZDWS_INFO;
struct SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO;
struct SC_GET_ZZDWS_RANK_INFO;
struct SC_ZZDWS_GIVE_THUMBS;
struct SC_ZZDWS_RED;
struct SC_ZZDWS_REFRESH_CHALLENGE;
struct VideoEntry;
struct VideoVsRecord;

/// The entry point of ranked seasons.
class UncommonStepController : public Controller<UncommonStepController, UncommonStepModel> {
public:
    using RequestType = ChampionDefine::RequestType;

    /// A fight that is still running is shown instead.
    void openUncommonStepView(std::optional<UncommonStepDefine::MATCH_TYPE> page = {});
    void openKingUncommonStep();
    void openUncommonStepExperienceView();
    /// The card of a season that a player has shared in the chat.
    void openUncommonStepSharePersonalView(const SC_CHAT_CFDWS_SEASON_NOTES_INFO& card);
    /// The hall of honour, of the player's own zone if none is given.
    void openHistoryRecordView(std::optional<int> area = {});
    void openUncommonstepMatchingView();
    void closeUncommonstepMatchingView();
    bool isMatchingViewOpen() const;
    void openChampionView();
    void closeChampionView();

    std::optional<FeatureState> getUncommonStepState() const;
    std::optional<FeatureState> getKingUncommonStepState() const;

    // Result screens.
    void openUncommonStepSuccView(const BattleResult& result);
    void openUncommonStepFailView(const BattleResult& result);

    // The regular season.
    void reqGetCfdwsRegularSeasonInfo();
    /// Season 0 stands for all of them.
    void reqGetCfdwsSeasonNotesInfo(int season);
    /// Asks the player whether to pay for one more challenge, or tells why he cannot.
    void checkIsCanBuyTime(Callback<> onPaid);
    void reqCfdwsBuyCount();
    void reqCfdwsRegularSeasonMatch();
    /// The player's recorded matches, of one of two lists.
    void reqGetCfdwsVideo(int list);
    /// The answer opens the battles of that match.
    void reqGetCfdwsVideoDetails(const BattleId& battleNumber);
    void reqGetCfdwsReward();
    void reqGetCfdwsGroupList();
    void reqGetCfdwsGroupRankInfo(int area);
    void reqGetDanCourseInfo();
    void reqGetDanCourseAward();

    // The king tier.
    void reqGetZzdwsInfo();
    /// The answer opens the challenge.
    void reqGetZzdwsChallengePlayerInfo(const PlayerId& playerId, int rank);
    /// The recorded fights of the king tier: the player's own with 1, those of the best with 2.
    void reqGetZzdwsLog(int list);
    /// The answer opens the king tier's ranks, or brings those of the knockout to their page.
    void reqGetZzdwsRankInfo(UncommonRankType type = UncommonRankType::Uncommon,
                             UncommonRankType showType = UncommonRankType::Uncommon);
    void reqGetZzdwsSeasonLegendInfo();
    void reqBuyZzdwsCount();
    void reqZzdwsGivethumbs(const PlayerId& playerId);
    void reqZzdwsRefreshChallenge();

    // Its knockout.
    void reqMyZZChampionInfo(RequestType type);
    void reqGetMyZZGuessVsInfo(RequestType type);
    void reqGetZZTopGroupInfo(UncommonChampionGroupType type, int groupId);
    void reqGetZZchampionVsInfo(UncommonChampionGroupType type, int battleNumber);
    /// The player's bets.
    void reqGetMyZzChampionGuessLog();
    void reqZZChampionPlayerGuess(int battleNumber, Amount amount, const PlayerId& playerId);
    void reqZZChampionResult();
    void reqGetSelfGroup(UncommonChampionGroupType type);

    /// The player's recorded matches.
    void onSCGetCfdwsVideo2(const std::vector<VideoVsRecord>& matches);
    /// The battles of one of them.
    void onSCGetCfdwsVideoDetails(const std::vector<VideoEntry>& battles);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void registerKingHandlers();
    void registerKnockoutHandlers();
    void gameStartCallback() override;
    void disconnect() override;

    void onSCGetDanCourseInfo(const SC_GET_DAN_COURSE_INFO& packet);
    void onSCGetPlayerZzdwsInfo(const SC_GET_PLAYER_ZZDWS_INFO& packet);
    void onSCGetZzdwsChallengePlayerInfo(const SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO& packet);
    void onSCGetZzdwsRankInfo(const SC_GET_ZZDWS_RANK_INFO& packet);
    void onSCgetBuyZzdwsCount(const SC_GET_BUY_ZZDWS_COUNT& packet);
    void onSCZzdwsRed(const SC_ZZDWS_RED& packet);
    void onSCZzdwsGiveThumbs(const SC_ZZDWS_GIVE_THUMBS& packet);
    void onSCZzdwsRefreshChallenge(const SC_ZZDWS_REFRESH_CHALLENGE& packet);
};
