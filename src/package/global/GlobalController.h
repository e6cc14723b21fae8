#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/RequestMark.h"

class GlobalModel;
struct SC_CHANGE_CITY;
struct SC_CHANGE_NAME;
struct SC_PLAYER_UPGRADE;

/// Keeps `KingData` and `GameData` current, and starts the game once the player's data is complete.
class GlobalController : public Controller<GlobalController, GlobalModel> {
public:
    void init() override;

    void reqRequestKingAttr();
    void reqChangeName(const std::string& name);
    void reqChangeNamePrice();
    void reqCoinExchange(int offerId);
    /// The first naming.
    void reqSetName(int sex, const std::string& name, const std::string& referralCode = {});
    /// Asks for a random name.
    void reqFirstChangeName();
    void reqChangeCity(int province, int city);
    void reqGameFcm();
    void reqGetFcmAward();
    void reqSaveClientVersion(int version);

    /// A level-up that arrives in the middle of a tutorial is held until this call.
    void openCacheLevelup();
    bool hasCache() const;
    void clearLvupCache();

    /// Reports the installed package's version, and blocks the game when it is too old.
    void checkIsOldApp();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void backLogin() override;

    void onSCPlayerEndData();
    void onSCPlayerUpgrade(const SC_PLAYER_UPGRADE& packet);
    void onSCChangeName(const SC_CHANGE_NAME& packet);
    void onSCChangeCity(const SC_CHANGE_CITY& packet);

    void onGameStart();
    void onRealNameChanged();
    void showFcmMessage(const std::string& message);

    RequestMark _exchange;
};
