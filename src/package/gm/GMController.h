#pragma once

#include "core/mvc/BaseController.h"

class GMModel;
struct SC_GM_COMMAND;
struct SC_GM_LIST;

/// The console for the server's game-master commands. With the setting `Debug`, F1 toggles it on a desktop.
class GMController : public Controller<GMController, GMModel> {
public:
    void init() override;
    void openGMView();
    void reqGMList();
    void reqGMCommand(const std::string& text);

private:
    void registerSocketHandler() override;
    void gameStartCallback() override { reqGMList(); }
    void onSCGmList(const SC_GM_LIST& packet);
    void onSCGmCommand(const SC_GM_COMMAND& packet);
    void toggleGMView();
};
