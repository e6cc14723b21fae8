#pragma once

#include "core/mvc/BaseModel.h"
#include "package/gm/GMProtocol.h"

/// The game-master commands that the server offers this player, in the server's order.
class GMModel : public BaseModel {
public:
    void parseGMServerData(std::vector<GMCommand> list) { _commands = std::move(list); }
    const std::vector<GMCommand>& getGmList() const { return _commands; }
    /// In the order of their first appearance.
    std::vector<std::string> getModuleList() const;
    std::vector<GMCommand> getCodeList(const std::string& module) const;

private:
    std::vector<GMCommand> _commands;
};
