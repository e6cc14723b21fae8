#pragma once

#include "package/artifact/ArtifactProtocol.h"

/// The tasks that unlock an artifact or a magic form, by id.
class UnlockTaskList {
public:
    void assign(std::vector<ServerUnlockTask> tasks);
    /// Leaves out what it does not hold.
    void update(const std::vector<ServerUnlockTask>& tasks);

    const std::vector<ServerUnlockTask>& list() const { return _tasks; }
    int getFinishNum() const;
    bool getIsCanReceive() const;

private:
    std::vector<ServerUnlockTask> _tasks;
};
