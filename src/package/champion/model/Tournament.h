#pragma once

#include <string>

#include "core/utils/ServerClock.h"
#include "package/champion/model/ChampionDefine.h"
#include "package/common/GameTypes.h"

/// What the hall of a tournament and its pages ask of its model. The ranked seasons play the same screens with a
/// tournament of their own.
class Tournament {
public:
    using State = ChampionDefine::Champion_State;
    using Stage = ChampionDefine::Champion_Battle_Stage;

    virtual ~Tournament() = default;

    virtual State getState() const = 0;
    /// When the state ends; before the first match that is its beginning.
    virtual Timestamp getTimeStamp() const = 0;
    virtual Stage getStage() const = 0;
    virtual Timestamp getStageTimestamp() const = 0;
    virtual int getRound() const = 0;

    virtual std::string getRoundName(int round) const = 0;
    virtual std::string getMatchTitle() const = 0;
    /// Counts down.
    virtual std::string getStageTitle() const = 0;

    virtual Amount getGuessCoin() const = 0;
    /// On whom the player has bet in this round. "0" says nobody, and only that lets him bet.
    virtual const PlayerId& getGuessPlayerId() const = 0;

    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;
    bool getIsBattleState() const { return getState() == State::Doing; }

protected:
    /// What the stage under way is, and how long it lasts; empty for none.
    std::string getStageCountdown() const;
    /// The time until the state ends, in hours at most.
    std::string getStateCountdown() const;
    /// Bets may open again without a new round; the update then has neither round nor time.
    template <class Update>
    static bool hasNewRound(const Update& update) {
        return update.stage != Stage::GUESS || update.round != 0 || update.stage_timestamp != 0;
    }
};
