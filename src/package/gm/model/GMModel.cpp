/*
 * Answers both queries by scanning the whole list, so commands of one module need not stand next
 * to each other.
 */
#include "package/gm/model/GMModel.h"

#include "base/Ranges.h"

std::vector<std::string> GMModel::getModuleList() const {
    std::vector<std::string> modules;
    for (const GMCommand& command : _commands) insertUnique(modules, command.module);
    return modules;
}

std::vector<GMCommand> GMModel::getCodeList(const std::string& module) const {
    return filtered(_commands, [&](const GMCommand& command) { return command.module == module; });
}
