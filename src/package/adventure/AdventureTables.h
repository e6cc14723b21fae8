#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/CommonRows.h"
#include "package/global/GameDefine.h"

TABLE(getExploreCfg, "explore_config", HubEntryCfg)

struct AdventureFloorCfg {
    /// The quiz reward in full.
    Amount brains_coin = 0, brains_hero_exp = 0;
    /// The picture set of the grids.
    int map = 1;
    FIELDS(brains_coin, brains_hero_exp, map)
};
TABLE(getAdventureFloorCfg, "adventure_config", AdventureFloorCfg)

struct AdventureOptionCfg {
    std::string content;
    Amount cost_coin = 0;
    /// For the server, which reports the right option.
    bool is_right = false;
    std::string tips;
    FIELDS(content, cost_coin, is_right, tips)
};

struct AdventureAnswerCfg {
    int event = 0;
    std::string question;
    int rate = 0;
    /// An option's number is its position, from 1.
    std::vector<AdventureOptionCfg> answer_list;
    FIELDS(event, question, rate, answer_list)
};
TABLE(getAdventureAnswerCfg, "adventure_answer_config", AdventureAnswerCfg)

struct AdventureChanceCfg {
    ItemTid tid;
    Amount num = 0;
    int rate = 0;
    FIELDS(tid, num, rate)
};

/// What an event may give; keyed by its kind.
struct AdventureEventAwardCfg {
    std::vector<AdventureChanceCfg> award_list;
    FIELDS(award_list)
};
TABLE(getAdventureEventAwardCfg, "adventure_event_award_config", AdventureEventAwardCfg)

/// Keyed by a count of kills.
struct AdventureTargetAwardCfg {
    ItemCounts awards;
    FIELDS(awards)
};
TABLE(getAdventureTargetAwardCfg, "adventure_target_award_config", AdventureTargetAwardCfg)

struct AdventurePrice {
    MoneyType type{};
    Amount amount = 0;
    FIELDS(type, amount)
};

namespace AdventureParam {
/// The stakes of a game of morra.
inline constexpr ParamId<std::vector<AdventurePrice>> kStakes{200};
/// What a stake is multiplied with, by the cup that is uncovered; in ten-thousandths.
inline constexpr ParamId<std::vector<int>> kMorraRates{201};
inline constexpr ParamId<AdventurePrice> kPoisonPrice{270};
/// In one purchase.
inline constexpr ParamId<int> kMostPoisons{271};
}  // namespace AdventureParam

namespace AdventureRules {

int getMap(int floor);
std::string getGridPicture(int floor, int picture);
/// The options' numbers in display order; on the low floors two are swapped at random. Draw it once for a question and
/// keep it.
std::vector<int> drawOptionOrder(const AdventureAnswerCfg& question, int floor);

struct QuizProgress {
    int question = 0, rightAnswers = 0, questionCount = 0;
};
/// The part of a full reward that the quiz shows.
Amount getQuizReward(Amount full, QuizProgress progress);

}  // namespace AdventureRules
