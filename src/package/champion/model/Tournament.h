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
};
