#pragma once

#include <deque>
#include <set>

#include "core/utils/ServerClock.h"
#include "package/global/GameDefine.h"

/// What belongs to the run and not to a player: the connection, the server's clock and age, and the game speed. It
/// survives a return to the login screen.
class GameData : public LazyService<GameData> {
public:
    Timestamp getServerTime() const { return deviceTime() + serverTimeOffset; }
    /// For a packet that has just told the server's time.
    void setServerTime(Timestamp now) { serverTimeOffset = now - deviceTime(); }
    Timestamp getOpenTime() const { return openTime; }
    /// The server's age; its opening day is 1. Days turn at the device's midnight.
    int getOpenDays() const;

    bool getIsCreatePlayer() const { return isCreatePlayer; }
    void setIsCreatePlayer(bool isCreating) { isCreatePlayer = isCreating; }

    /// Restores the speed that this player chose.
    void initTimeScale();
    void setGameTimeScale(int speed);
    void refreshTimeScale2View() const;

    /// Finds `provinceTrue` and `cityTrue` in the device's location. Without a match they stay.
    void decodeIPAddress(std::string_view location);
    void addRuntimeLog(std::string_view text);

    LoginStatus loginStatus = LOGIN_STATUS_OFFLINE;
    Seconds serverTimeOffset = 0;
    Timestamp openTime = 0;
    /// This login has created the character.
    bool isCreatePlayer = false;
    /// The game speed, from 1 (normal) to 10.
    int timeScale = 1;
    int provinceTrue = 1, cityTrue = 101;
    /// Oldest first.
    std::deque<std::string> runtimeLogs;
    /// Words that the word filter blocks besides its own.
    std::set<std::string> shieldedFontLibrary;

    /// The opening drama of a new character has begun.
    bool hasDrama = false;
    /// A battle is darkening the field behind a skill.
    bool hasBattleLayerMask = false;
    /// The player skips the animation of a hero's sacrifice.
    bool isSacrificeChoosed = false;
    bool isSmallgameCheckSelected = false;
};
